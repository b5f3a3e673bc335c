/*
 * Tests how equipment is worn, made of chips, broken up and kept in step with its records. A piece
 * moves between the bag and the hero's worn list, while its EquipOneCs in equipCS is found by the
 * same guid. The last test damages these records on purpose and runs the two repairs one after the
 * other.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class EquipTests : AccountFixture
{
    const uint Hood = 43040, OtherHood = 43020, Fang = 300001, FangChip = 300011, Jade = 510001, JadeChip = 520001;

    [Fact]
    public void New_piece_replaces_the_worn_one()
    {
        Main.level = 20;
        ItemOneCs first = Add(Hood), second = Add(OtherHood);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, first));
        Told();
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, second));
        Assert.Equal("#3, #3, #5, save HeroDataCS, save ItemCs", Told());
        Assert.Equal([second], Main.arm_lst);
        // The replaced piece goes back to the bag, which never holds the worn one.
        Assert.Equal([first], Account.bagCS.array);

        // only equipment of the worn set can be taken off
        Assert.False(Account.TakeOffEquip(CNetSys.MainHero, first));
        // Switches the hero to the other set. The second call switches back, after which the piece
        // can be taken off.
        Account.MainPlayerChange(CNetSys.MainHero);
        Assert.False(Account.TakeOffEquip(CNetSys.MainHero, second));
        Account.MainPlayerChange(CNetSys.MainHero);
        Assert.True(Account.TakeOffEquip(CNetSys.MainHero, second));
        Assert.False(Account.TakeOffEquip(CNetSys.MainHero, second));
        Assert.Empty(Main.arm_lst);
        Assert.Equal([first, second], Account.bagCS.array);
    }

    /// <summary>
    /// The hood needs level 20. The blade also needs a hero of at least its own enhance_lv, so 40
    /// fails against 41. Chips can't be worn even at level 85.
    /// </summary>
    [Theory]
    [InlineData(Hood, 19, 0, false)]
    [InlineData(Hood, 20, 0, true)]
    [InlineData(Fang, 40, 41, false)]
    [InlineData(Fang, 41, 41, true)]
    [InlineData(FangChip, 85, 0, false)]
    public void Equipment_is_refused_below_its_level(uint item, uint level, uint strength, bool worn)
    {
        ItemOneCs piece = Add(item);
        (Main.level, piece.enhance_lv) = (level, strength);
        Assert.Equal(worn, Account.PutOnEquip(CNetSys.MainHero, piece));
        Assert.Equal(worn ? 0 : 1, Account.bagCS.array.Count);
    }

    [Theory]
    [InlineData(FangChip, Fang, 100)]
    [InlineData(JadeChip, Jade, 100)]
    public void Equipment_is_made_of_chips_and_broken_into_them(uint chip, uint piece, uint count)
    {
        Account.AddItemOne(chip, count - 1);
        Assert.False(Account.CompoundEquip(chip));
        Account.AddItemOne(chip, 1);
        Assert.True(Account.CompoundEquip(chip));
        Assert.Equal((0u, 1u), (Have(chip), Have(piece)));

        // a worn piece would stay, and give chips again and again
        ItemOneCs made = Account.bagCS.array.Single();
        Main.level = 85;
        Account.PutOnEquip(CNetSys.MainHero, made);
        Assert.False(Account.ComposeEquip(new BagItem(made)));
        Account.TakeOffEquip(CNetSys.MainHero, made);
        // Where the piece can be locked, the lock must also keep it from being broken up.
        if (Account.LockEquip(made.guid))
        {
            Assert.False(Account.ComposeEquip(new BagItem(made)));
            Account.UnLockEquip(made.guid);
        }
        Assert.True(Account.ComposeEquip(new BagItem(made)));
        // The piece is gone, so a second try must not give chips again.
        Assert.False(Account.ComposeEquip(new BagItem(made)));
        Assert.Equal((100u, 0u, 0), (Have(chip), Have(piece), Account.equipCS.array.Count));
    }

    [Fact]
    public void Repairs_keep_the_records_of_owned_equipment()
    {
        Main.level = 85;
        ItemOneCs worn = Add(Hood), jade = Add(Jade), lost = Add(Hood);
        Account.PutOnEquip(CNetSys.MainHero, worn);
        // The worn hood now belongs to the set not in use, where the repair must still find it.
        Account.MainPlayerChange(CNetSys.MainHero);
        EquipOneCs[] sound = [Account.GetEquipOneCs(worn.guid)!, Account.GetEquipOneCs(jade.guid)!];
        Account.equipCS.array.RemoveAll(equip => equip.guid == lost.guid);
        // One record without an item, and a second one for a guid that already has its own.
        Account.equipCS.array.AddRange([new() { guid = 5 }, new() { guid = worn.guid }]);

        Account.CheckUseLessEquip();
        // Both added records are gone, and of the two with one guid the earlier stays.
        Assert.Equal(sound, Account.equipCS.array);
        // This repair works the other way round and makes a record for the item that has none.
        Account.CheckOldEquip();
        Assert.Equal([.. sound, Account.GetEquipOneCs(lost.guid)!], Account.equipCS.array);
        Assert.InRange(Account.equipCS.array[^1].qualityList.Count, 1, 5);
    }
}
