/*
 * Checks which medicines are taken, how many, and how long they last. The constructor starts the
 * game, sets the player to level 10 and adds a companion, who eats the meals. Timed medicines
 * stand in medicine_lst and run out while Game.Run passes time. Where a medicine needs a question
 * first, UseMedicine returns false and the answer to ConfirmWinSys decides whether it is used up.
 * Weakness from deaths is kept in the same list.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class MedicineTests : AccountFixture
{
    const uint Porridge = 150001, RichPorridge = 150002, Strength = 150021, Calm = 180001, Sharp = 180004;

    public MedicineTests()
    {
        Game.Begin();
        Account.accountCS.level = 10;
        Account.AddHeroOne(Companion);
    }

    static ResGoodsMedicineData Row(uint id) => TableResMgr.GetRecordById<ResGoodsMedicineData>(id)!;

    /// <summary>Medicines that a hero refuses stay in the bag.</summary>
    [Theory]
    [InlineData(Porridge, 5, 6, Companion, 10, false, 5)]
    [InlineData(Porridge, 5, 2, CNetSys.MainHero, 10, false, 5)]
    [InlineData(Porridge, 5, 5, Companion, 1, true, 0)]
    [InlineData(Porridge, 5, 1, Companion, 10, false, 5)]
    [InlineData(Strength, 30, 25, Companion, 10, true, 10)]   // at most twice the level
    [InlineData(Strength, 3, 1, 20999u, 10, false, 3)]
    public void Heroes_refuse_medicines_that_do_nothing(uint medicine, uint held, uint count, uint hero, uint level, bool used, uint left)
    {
        // The rows ask for 6 of 5 held, feed the main hero, or feed a companion already at the
        // player's level 10: all are refused whole. Of 25 Strength only 20 are used, twice level
        // 10, so 10 of 30 stay.
        Account.AddItemOne(medicine, held);
        Account.GetHero(Companion)!.level = level;
        Assert.Equal(used, Account.UseMedicine(Row(medicine), count, hero));
        Assert.Equal(left, Have(medicine));
    }

    [Fact]
    public void Many_meals_stop_just_below_the_level_of_the_player()
    {
        Account.AddItemOne(Porridge, 9000);
        uint missing = GameUtil.SumLevelExp(1, 10, 0, false);
        Assert.True(Account.UseMoreExpMed(Row(Porridge), Companion));
        // Whole-number division, at 100 experience a meal: if 950 were missing, 9 meals would be
        // eaten and not 10, so the hero doesn't pass the limit.
        Assert.Equal(9000 - missing / 100, Have(Porridge));
        Assert.Equal(10u, Account.GetHero(Companion)!.level);
        Assert.False(Account.UseMoreExpMed(Row(Porridge), CNetSys.MainHero));

        (Account.accountCS.level, Account.GetHero(Companion)!.level, uint left) = (100, 100, Have(Porridge));
        // Both stand at level 100 here. The next step raises the player to 101, and the hero still
        // refuses, so 100 is a limit of its own.
        Assert.False(Account.UseMoreExpMed(Row(Porridge), Companion));
        Account.accountCS.level = 101;
        Assert.False(Account.UseMedicine(Row(Porridge), 1, Companion));
        Assert.Equal(left, Have(Porridge));
    }

    [Fact]
    public void Single_rich_meal_is_eaten_when_less_is_missing()
    {
        Account.AddItemOne(RichPorridge, 3);
        (Account.accountCS.level, Account.GetHero(Companion)!.level) = (2, 1);
        // One meal of the three brings the hero from level 1 to the player's level 2. The call
        // stops there, and the next one is refused.
        Assert.True(Account.UseMoreExpMed(Row(RichPorridge), Companion));
        Assert.Equal((2u, 2u), (Account.GetHero(Companion)!.level, Have(RichPorridge)));
        Assert.False(Account.UseMoreExpMed(Row(RichPorridge), Companion));
    }

    [Fact]
    public void Medicine_of_the_same_type_is_replaced_after_a_question()
    {
        Account.AddItemOne(Calm, 3);
        Account.AddItemOne(Sharp, 1);
        Assert.True(Account.UseMedicine(Row(Calm), 1));
        Assert.True(Account.UseMedicine(Row(Calm), 2));
        // The same medicine adds its time without a question: 1 and then 2 pieces of 3600 seconds
        // make three hours in one entry.
        Assert.Equal((Calm, 3 * 3600u), (Account.accountCS.medicine_lst[0].id, Account.accountCS.medicine_lst[0].spawn_interval));

        // Another medicine of this type would replace the running one, so false means only that
        // the question is open. After a no, both the running medicine and the bag are unchanged.
        Assert.False(Account.UseMedicine(Row(Sharp), 1));
        ConfirmWinSys.Instance.Answer(false);
        Assert.Equal((Calm, 1u), (Assert.Single(Account.accountCS.medicine_lst).id, Have(Sharp)));

        Account.UseMedicine(Row(Sharp), 1);
        // A minute passes before the answer. The hour must count from the answer: counted from the
        // question, it would be over after 60 + 3590 seconds, where the entry is still expected.
        Game.Run(60, .5);
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal((Sharp, 0u), (Assert.Single(Account.accountCS.medicine_lst).id, Have(Sharp)));
        Game.Run(3590, .5);
        Assert.Single(Account.accountCS.medicine_lst);
        Game.Run(11, .5);
        Assert.Empty(Account.accountCS.medicine_lst);
    }

    [Fact]
    public void Medicine_can_be_prolonged_after_the_account_was_loaded_again()
    {
        Account.AddItemOne(Calm, 2);
        Account.UseMedicine(Row(Calm), 1);
        Game.Run(1);
        // The time left must outlive the loading: about 3599 seconds remain and 3600 are added,
        // which the tolerance of 5 accepts as 7200.
        Account.UnLockAccount();
        Account.UseMedicine(Row(Calm), 1);
        Assert.Equal(7200, GameTimeGlobal.Instance.GetMedicineLeftTime(Calm), 5f);
    }

    [Fact]
    public void Weakness_grows_with_each_death_up_to_ten_minutes()
    {
        Account.AddItemOne(CNetSys.UnWeakDebuffId, 1);
        Assert.False(Account.UseMedicine(Row(CNetSys.UnWeakDebuffId), 1));   // there is nothing to cure yet
        foreach ((int deaths, uint seconds) in new[] { (1, 30u), (2, 90u), (17, 600u), (18, 600u) })
        {
            // The count is set directly, so each step stands alone. The list keeps a single entry
            // because the new weakness replaces the former, and from 17 deaths to 18 it grows no
            // more.
            Account.accountCS.dead_count = deaths;
            Account.UseWeakMedicine();
            Assert.Equal(seconds, Assert.Single(Account.accountCS.medicine_lst).spawn_interval);
        }
        Account.UseMedicine(Row(CNetSys.UnWeakDebuffId), 1);
        ConfirmWinSys.Instance.Answer(true);
        // The weakness had 600 seconds to run, so only the cure can end it within 3.
        Game.Run(3);
        Assert.Empty(Account.accountCS.medicine_lst);
    }

    [Fact]
    public void Weakness_ends_with_the_day_of_its_deaths()
    {
        // Five seconds before midnight, so that the 6 seconds below cross into the next day while
        // the weakness would still have time left.
        PlatformTime.Set(PlatformTime.Now.Date.AddDays(1).AddSeconds(-5));
        Account.BookDefeat();
        Game.Run(6, .5);
        Assert.Empty(Account.accountCS.medicine_lst);
        Account.BookDefeat();
        // The death count began again with the day: this second defeat brings the time of a first
        // one, not the 90 seconds of two deaths.
        Assert.Equal(CNetSys.WeakAddTime, GameTimeGlobal.Instance.GetMedicineLeftTime(CNetSys.WeakDebuffId));
    }

    [Fact]
    public void Cure_stays_in_the_bag_when_the_weakness_ends_before_the_answer()
    {
        Account.AddItemOne(CNetSys.UnWeakDebuffId, 1);
        Account.BookDefeat();
        Account.UseMedicine(Row(CNetSys.UnWeakDebuffId), 1);
        // The weakness runs out while the question is open, so a yes has nothing to cure and must
        // not use up the item.
        Game.Run(CNetSys.WeakAddTime + 1, .5);
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal(1u, Have(CNetSys.UnWeakDebuffId));
    }
}
