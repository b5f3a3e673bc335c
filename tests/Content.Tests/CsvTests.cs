using Qelmarch.Content.Tables;

namespace Qelmarch.Content.Tests;

public class CsvTests
{
    [Fact]
    public void Quotes_commas_and_new_lines_come_back_as_they_were()
    {
        string[][] rows = [["id", "text"], ["1", "a,b"], ["2", "say \"yes\"\nor no"], ["3", ""]];
        List<CsvRow> read = Csv.Read(Csv.Write(rows));
        Assert.Equal(rows, read.Select(row => row.Cells));
        Assert.Equal([1, 2, 3, 5], read.Select(row => row.Line));
    }
}
