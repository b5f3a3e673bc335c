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
}
