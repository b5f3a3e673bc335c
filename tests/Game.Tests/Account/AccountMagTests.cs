namespace Qelmarch.Game.Tests.Account;

public sealed class AccountMagTests : IDisposable
{
    readonly Preferences before = Preferences.Player;

    public AccountMagTests() => Preferences.Player = new("");

    public void Dispose() => Preferences.Player = before;

    [Fact]
    public void A_player_is_given_his_ids_once()
    {
        (string player, string entry, string backup) = (AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode);
        Assert.Matches("^[12][0-9]+$", player);
        Assert.Equal((8, 17), (entry.Length, backup.Length));
        AccountMag.EntryKey = "";
        Assert.Equal((player, entry, backup), (AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode));
    }

    [Theory]
    [InlineData("seven77"), InlineData("阿欠阿欠阿欠阿欠")]
    public void A_key_that_names_no_files_gives_way_to_one_that_does(string key)
    {
        Preferences.Player.Set("DBKey", key);
        new SaveFiles(new MemoryDisk(), AccountMag.EntryKey).Load<ItemCs>();
    }
}
