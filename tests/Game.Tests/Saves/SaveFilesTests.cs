/*
 * Saves an account in a temporary folder and opens the folder again with a different key, to show
 * that the files alone bring back the right entry key.
 */
namespace Qelmarch.Game.Tests.Saves;

public sealed class SaveFilesTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void The_account_comes_back_though_the_preferences_are_lost()
    {
        var before = new SaveFiles(root, Sample.EntryKey);
        // Loading before the first save gives a fresh record and no failure.
        Assert.Equal("", before.Load<MainDBKeyCS>().main_key);
        Assert.True(before.Save(Sample.Account(1)));
        before.Close();

        var after = new SaveFiles(root, "otherKey");
        Assert.Equal(Sample.EntryKey, after.Load<MainDBKeyCS>().main_key);
        Assert.Equal(Sample.EntryKey, after.EntryKey);
        Assert.Equal(((ItemCs)Sample.Of(typeof(ItemCs))).array.Count, after.Load<ItemCs>().array.Count);
        Assert.Empty(after.Faults);
    }

    public void Dispose() => Directory.Delete(root, recursive: true);
}
