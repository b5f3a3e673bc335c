/*
 * Checks what the account remembers of maps: when taken objects return, what a random place holds,
 * where the role stood, and which entries and clear marks a map has. The tests of returning
 * objects start the game and move its clock with Turn. The others store values and read them back,
 * with a second map or a second call to show what must stay untouched.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Account;

public sealed class MapTests : AccountFixture
{
    const uint Town = 111001, Cellar = 112001, SecretMap = 111119, EndlessTowerRoom = 1110401;
    const uint Weak = 120301, Elite = 30006;
    /// <summary>
    /// Negative values mark rows without a wait in minutes. Both take the branch that goes to
    /// midnight, and only Never expects the object to be still gone then.
    /// </summary>
    const int Tomorrow = -1, Never = -2;

    /// <summary>
    /// Map and kind decide together: a box returns after 120 minutes in Town, the next day in
    /// Cellar, and not at all in EndlessTowerRoom. The plant counts too, as Weak needs 3 minutes
    /// and Elite 9.
    /// </summary>
    [Theory]
    [InlineData(Town, Weak, PlantKind.Monster, 3)]
    [InlineData(Town, Elite, PlantKind.Monster, 9)]
    [InlineData(Town, 10001u, PlantKind.AdventureNpc, 9)]
    [InlineData(Town, 70001u, PlantKind.Drop, 30)]
    [InlineData(Town, 1u, PlantKind.Box, 120)]
    [InlineData(Cellar, 1u, PlantKind.Box, Tomorrow)]
    [InlineData(Town, 1u, PlantKind.BossMonster, Tomorrow)]
    [InlineData(Town, Weak, PlantKind.TaskMonster, Never)]
    [InlineData(SecretMap, Weak, PlantKind.Monster, Never)]
    [InlineData(EndlessTowerRoom, 1u, PlantKind.Box, Never)]
    public void Map_objects_return_by_their_own_rules(uint map, uint plant, PlantKind kind, int minutes)
    {
        Game.Begin();
        Account.SetPlantSpawn(map, plant, 5, kind);
        DateTime taken = PlatformTime.Now;
        Assert.False(Account.IsCanSpawn(map, 5));
        if (minutes > 0)
        {
            // Tests both sides of the limit: with 3 minutes, the object is gone at 2:58 and back
            // at 3:00.
            Turn(taken.AddMinutes(minutes).AddSeconds(-2));
            Assert.False(Account.IsCanSpawn(map, 5));
            Turn(taken.AddMinutes(minutes));
        }
        else
        {
            // The day counts here, not 24 hours, so the wait ends at midnight however late the
            // object was taken.
            Turn(taken.Date.AddDays(1).AddSeconds(-5));
            Assert.False(Account.IsCanSpawn(map, 5));
            Turn(taken.Date.AddDays(1));
        }
        Assert.Equal(minutes != Never, Account.IsCanSpawn(map, 5));
    }

    void Turn(DateTime time)
    {
        // The frame after the change lets the running game see the new time before anything is
        // asked.
        PlatformTime.Set(time);
        Game.Run(1 / 60.0);
    }

    [Fact]
    public void Map_object_that_is_taken_again_waits_from_then()
    {
        Game.Begin();
        DateTime first = PlatformTime.Now;
        Account.SetPlantSpawn(Town, Weak, 5, PlantKind.Monster);
        // Cell 5 was taken in Town only; the same number in another map is a different place.
        Assert.True(Account.IsCanSpawn(Cellar, 5));
        Account.SetPlantSpawn(Cellar, Weak, 5, PlantKind.TaskMonster);
        Turn(first.AddMinutes(2));
        // Taken again at minute 2, the three minutes end at 5 and not at 3, so minute 4 must still
        // be refused.
        Account.SetPlantSpawn(Town, Weak, 5, PlantKind.Monster);
        Turn(first.AddMinutes(4));
        Assert.False(Account.IsCanSpawn(Town, 5));
        Turn(first.AddMinutes(5));
        Assert.Equal((true, false), (Account.IsCanSpawn(Town, 5), Account.IsCanSpawn(Cellar, 5)));
    }

    [Fact]
    public void Random_place_keeps_its_first_object()
    {
        Account.SetDynamicPlantSpawn(Town, 1, 190001);
        // The place is filled already, so this second object is ignored and 190001 stays.
        Account.SetDynamicPlantSpawn(Town, 1, 190002);
        Account.SetDynamicPlantSpawn(EndlessTowerRoom, 1, 190003);
        uint[] maps = [Town, EndlessTowerRoom, Cellar];
        Assert.Equal([190001u, 190003u, null], maps.Select(map => Account.GetDynamicPlantId(map, 1)));
        Account.ClearDynamicPlantEndlessTower();
        Assert.Equal([190001u, null, null], maps.Select(map => Account.GetDynamicPlantId(map, 1)));
    }

    [Fact]
    public void Role_stands_where_it_was_saved()
    {
        Assert.Null(Account.GetMapCellPosition(0));
        Account.SetRoleSpawnData(Town, new(1.239f, -29.7f, 0));
        // A save for map 0 must not disturb the position kept for Town.
        Account.SetRoleSpawnData(0, Vector3.One);
        Account.SetLastSpawnData(Cellar, Vector3.Zero);
        // Coordinates are cut to two decimals, not rounded: 1.239 comes back as 1.23. The small
        // distance allows for float error.
        Assert.InRange(Vector3.Distance(new(1.23f, -29.7f, 0), Account.GetMapCellPosition(Town)!.Value), 0, .0001f);
        // The role's position and the last position are kept apart, so neither answers for the
        // other.
        Assert.Null(Account.GetMapCellPosition(Cellar));
        Assert.Equal(Vector3.Zero, Account.GetLastMapPos(Cellar));
        Assert.Null(Account.GetLastMapPos(Town));
    }

    [Fact]
    public void Cleared_map_stays_cleared_when_its_entries_change()
    {
        Account.SetMapEntry(SecretMap, [3001, 3002]);
        Account.SetMapEntry_BossClear(SecretMap);
        // The new list replaces the old one, so 3001 is gone, while the mark for the boss must
        // survive this and the cleaning below.
        Account.SetMapEntry(SecretMap, [3003]);
        Assert.True(Account.IsContainMapEntry(SecretMap, 3003) && !Account.IsContainMapEntry(SecretMap, 3001));
        Account.CleanMapEntry(SecretMap);
        Assert.Empty(Account.GetMapEntry(SecretMap));
        Assert.Equal((true, false), (Account.GetMapEntry_BossClear(SecretMap), Account.GetMapEntry_Clear(SecretMap)));
    }
}
