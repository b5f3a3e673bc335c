/*
 * Checks that the player id and the two keys of AccountMag stay the same once made, and that an
 * unusable stored key does not stop saves from loading. The constructor swaps the static
 * Preferences.Player for the test's own object, and Dispose puts the earlier one back.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class AccountMagTests : IDisposable
{
    readonly Preferences before = Preferences.Player;

    public AccountMagTests() => Preferences.Player = new("");

    public void Dispose() => Preferences.Player = before;

    [Fact]
    public void Player_ids_are_made_once()
    {
        (string player, string entry, string backup) = (AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode);
        Assert.Matches("^[12][0-9]+$", player);
        Assert.Equal((8, 17), (entry.Length, backup.Length));
        AccountMag.EntryKey = "";
        Assert.Equal((player, entry, backup), (AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode));
    }

    [Theory]
    [InlineData("seven77"), InlineData("阿欠阿欠阿欠阿欠")]
    public void Invalid_entry_key_is_replaced(string key)
    {
        Preferences.Player.Set("DBKey", key);
        // There is no assertion: the test passes when reading the key and loading with it do not
        // throw.
        new SaveFiles(new MemoryDisk(), AccountMag.EntryKey).Load<ItemCs>();
    }
}
