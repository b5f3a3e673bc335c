namespace Qelmarch.Game.Tests;

public class TableResMgrTests
{
    [Fact]
    public void Real_rows_are_found_by_id_and_in_the_order_of_their_file()
    {
        Assert.Equal("铜钱", TableResMgr.GetRecordById<TabPageValueData>(TableIdx.cIdxPageValue, 101)!.content);
        Assert.Equal(101u, TableResMgr.GetRecordByIndex<TabPageValueData>(TableIdx.cIdxPageValue, 0)!.tab_data.id);
        Assert.Null(TableResMgr.GetTable((TableIdx)3));
    }
}
