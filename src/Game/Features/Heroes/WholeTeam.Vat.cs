/*
 * Tempers heroes level by level while supplies last. Bath.For checks qi, pills and herbs for one
 * level, and Take spends them; Temper asks For anew after each Take, since the supplies have
 * shrunk.
 */
namespace Qelmarch.Game;

// Tempering takes many taps. Here it takes none, as long as nothing is left to luck.
public static partial class WholeTeam
{
    public static bool CanTemper => People.Exists(static hero => Bath.For(hero) != null);

    static void Temper()
    {
        // True sorts above false, so the own hero is served first. A failed Take ends his loop,
        // which could otherwise repeat forever.
        foreach (HeroOneCS hero in People.OrderByDescending(static hero => hero.is_player))
            while (Bath.For(hero) is { } bath && bath.Take()) { }
    }

    /// <param name="Extra">So much true qi beyond the price makes it certain.</param>
    sealed record Bath(HeroOneCS Hero, uint Price, int Extra, List<KeyPairVal> Herbs)
    {
        /// <summary>Null: something is missing, or he has only the breakthrough before him.</summary>
        public static Bath? For(HeroOneCS hero)
        {
            if (Account.QiForNextRiseOf(hero) is not (> 0 and var price)
                || HeroRiseSys.RowOf(hero.rise.level + 1) is not { data: { rise_mat_max: > 0 } step, up_mats: var pills }) return null;
            // With up_okrate 70 and gas_2_okrate 2, (100 - 70) / 2 = 15 extra qi.
            int extra = (int)MathF.Ceiling((100 - step.up_okrate) / step.gas_2_okrate);
            bool canPay = Account.CanPayQi(hero, price + extra) && Account.HasItems(pills.Select(static pill => new KeyPairVal(pill.id, (uint)pill.count)));
            return canPay && HerbsFor(hero, step) is { } herbs ? new(hero, price, extra, herbs) : null;
        }

        static List<KeyPairVal>? HerbsFor(HeroOneCS hero, ResHeroRiseInfo step)
        {
            long missing = step.rise_mat_max - hero.rise.eat_num;
            List<KeyPairVal> herbs = [];
            foreach (BagItem herb in HeroRiseSys.FoodFor(step))
            {
                if (missing <= 0) break;
                // Rounds up: 25 missing at 10 each takes 3 herbs; if only 2 are there, 5 remain
                // for the next kind.
                long each = herb.ItemData!.data.rise_num, count = Math.Min(herb.Num, (missing + each - 1) / each);
                herbs.Add(new(herb.TableId, (uint)count));
                missing -= count * each;
            }
            return missing <= 0 ? herbs : null;
        }

        public bool Take()
        {
            // Herbs is empty when he has already eaten enough.
            if (Herbs.Count > 0 && !Account.FeedHeroRise(Hero.id, Herbs)) return false;
            Account.EatEggsFor(Hero, Price + Extra);
            return Account.SetHeroRise_LevelUp(Hero.id, Extra);
        }
    }
}
