using Qelmarch.Content.Tables;

namespace Qelmarch.Content.Tests;

public class CsvTests
{
    [Fact]
    public void Csv_reads_commas_quotes_and_new_lines_in_cells()
    {
        List<CsvRow> read = Csv.Read("id,text\n1,\"a,b\"\n2,\"say \"\"yes\"\"\nor no\"\n3,\n");
        Assert.Equal([["id", "text"], ["1", "a,b"], ["2", "say \"yes\"\nor no"], ["3", ""]], read.Select(row => row.Cells));
        Assert.Equal([1, 2, 3, 5], read.Select(row => row.Line));
    }
}
