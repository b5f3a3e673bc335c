namespace Qelmarch.Game;

// A suit is worth more than its pieces, so one looks at whole outfits.
public static partial class Wardrobe
{
    /// <summary>What he should put on to wear the best of all that he could have. Empty: he does.</summary>
    public static List<BagItem> BestFor(HeroOneCS hero) => Missed(hero) is { Count: > 0 } own ? own : new Fitting(hero).Best();

    /// <summary>Something that he could wear, how it would be on him, and after the next visit to the smith.</summary>
    sealed record Choice(BagItem Piece, ItemOneCs Now, ItemOneCs Soon, TabSuitParamData? Suit)
    {
        public int Slot => Piece.Slot;
    }

    /// <summary>Tries on him what there is. An outfit has a choice for each place, or none.</summary>
    sealed class Fitting
    {
        /// <summary>So many single pieces of a place are tried with the others.</summary>
        const int SinglesTried = 2;
        /// <summary>Nobody leaves two pieces of a suit in the bag for a little more of something.</summary>
        const double WorthOfWhole = .13;
        /// <summary>No gain makes up for it.</summary>
        const double Never = 100;

        readonly HeroOneCS hero;
        readonly Choice?[] now = new Choice?[Enum.GetValues<ItemSlot>().Length];
        readonly int[] order;
        readonly HeroAttrSheet today, before;
        /// <summary>Those of which he could wear enough, and all that is worth a try.</summary>
        readonly TabSuitParamData[] suits;
        readonly Choice[] choices;

        public Fitting(HeroOneCS hero)
        {
            this.hero = hero;
            Choice[] worn = [.. CNetSys.Getarmlist(hero).Select(piece => ChoiceOf(new(piece))).Where(static choice => choice.Slot >= 0)];
            foreach (Choice choice in worn) now[choice.Slot] = choice;
            order = [.. worn.Select(static choice => choice.Slot).Union(Enumerable.Range(0, now.Length))];
            (today, before) = (HeroAttrSheet.Compute(hero), SheetOf(now));
            Choice[] all = [.. Enum.GetValues<ItemSlot>().SelectMany(slot => Within(hero, slot)).Select(ChoiceOf)];
            suits = [.. all.Select(static choice => choice.Suit).OfType<TabSuitParamData>().Distinct()
                .Where(suit => Works(suit, worn.Concat(all).Where(choice => choice.Suit == suit).DistinctBy(static choice => choice.Slot)))];
            choices = [.. all.Where(choice => suits.Contains(choice.Suit) || !Weakens(choice)).GroupBy(static choice => choice.Slot).SelectMany(BestOf)];
        }

        public List<BagItem> Best()
        {
            if (choices.Length == 0) return [];
            List<Choice?[]> starts = [With([]), .. suits.Select(suit => With(choices.Where(choice => choice.Suit == suit)))];
            if (Array.Exists(now, static choice => choice?.Suit != null)) starts.Add(With(choices.Reverse()));   // a worn suit is left all at once
            Choice?[] best = starts.Select(Improved).MaxBy(WorthOf)!;
            return IsFelt(best) ? [.. Changed(best).Select(static choice => choice.Piece)] : [];
        }

        /// <summary>Nobody changes clothes for nothing; whatever was bare is worth it.</summary>
        bool IsFelt(Choice?[] outfit) =>
            Changed(outfit).Any(choice => now[choice.Slot] == null) || Strength(hero, SheetOf(outfit)) - Strength(hero, before) > Felt;

        Choice ChoiceOf(BagItem piece)
        {
            ItemOneCs hammered = Hammered(piece.ItemRecord!, WornIn(hero, (ItemSlot)piece.Slot));
            return new(piece, hammered, Usual(hammered), SuitOf(piece.TableId));
        }

        /// <summary>The best ones of a place come first.</summary>
        IEnumerable<Choice> BestOf(IEnumerable<Choice> place)
        {
            Choice[] ranked = [.. place.OrderByDescending(choice => Strength(hero, SheetOf(With([choice]))))];
            return ranked.Take(SinglesTried).Union(ranked.Where(choice => suits.Contains(choice.Suit)).DistinctBy(static choice => choice.Suit));
        }

        Choice?[] With(IEnumerable<Choice> others)
        {
            Choice?[] outfit = [.. now];
            foreach (Choice other in others) outfit[other.Slot] = other;
            return outfit;
        }

        /// <summary>Piece by piece, until no other would do better.</summary>
        Choice?[] Improved(Choice?[] outfit)
        {
            double worth = WorthOf(outfit);
            for (bool isBetter = true; isBetter;)
            {
                isBetter = false;
                foreach (Choice choice in choices.Concat(now.OfType<Choice>()))
                {
                    Choice? old = outfit[choice.Slot];
                    if (ReferenceEquals(old, choice)) continue;
                    outfit[choice.Slot] = choice;
                    if (WorthOf(outfit) is var other && other > worth) (worth, isBetter) = (other, true);
                    else outfit[choice.Slot] = old;
                }
            }
            return outfit;
        }

        double WorthOf(Choice?[] outfit)
        {
            HeroAttrSheet then = SheetOf(outfit);
            Choice[] changed = [.. Changed(outfit)];
            int wrongs = HeroAttrTexts.Losses(before, then).Count(loss => loss.Points > GreatLoss * before[loss.Attr]);
            int habits = changed.Count(choice => GivesUp(hero, choice.Piece) != null);
            bool isWhole = outfit[(int)ItemSlot.E_Head]?.Suit is { } suit && outfit.Count(choice => choice?.Suit == suit) == suit.suitList.Count;
            double bother = changed.Sum(choice => now[choice.Slot] == null ? LeastGain : LeastChange);
            return Strength(hero, then) + (isWhole ? WorthOfWhole : 0) - bother - WorthOfHabit * habits - Never * wrongs;
        }

        /// <summary>
        /// He would stand there weaker than before, and couldn't do anything for it that he can't now. What the smith may make of it later doesn't count.
        /// </summary>
        bool Weakens(Choice choice)
        {
            HeroAttrSheet then = SheetOf(With([choice]), static one => one.Now);
            return Basics(hero, then) < Basics(hero, today) && then.suitList.Count(IsArt) <= today.suitList.Count(IsArt);
        }

        IEnumerable<Choice> Changed(Choice?[] outfit) => outfit.OfType<Choice>().Where(choice => choice != now[choice.Slot]);

        HeroAttrSheet SheetOf(Choice?[] outfit) => SheetOf(outfit, static choice => choice.Soon);

        HeroAttrSheet SheetOf(Choice?[] outfit, Func<Choice, ItemOneCs> when) =>
            HeroAttrSheet.Compute(hero, [.. order.Select(slot => outfit[slot]).OfType<Choice>().Select(when)]);

        /// <summary>Enough of it to do something.</summary>
        static bool Works(TabSuitParamData? suit, IEnumerable<Choice?> among) =>
            suit != null && among.Count(choice => choice?.Suit == suit) >= suit.suitParam.Min(static effect => effect.needNum);
    }

    static List<BagItem> Within(HeroOneCS hero, ItemSlot slot)
    {
        // Martial arts have a page of their own; and what the player has chosen or locked stays on him.
        if (slot == ItemSlot.E_Wrist || WornIn(hero, slot) is { } worn && IsChosen(hero, worn)) return [];
        List<BagItem> pieces = [.. BagSys.Instance.GetEquipWithSlot(slot, hero.level, hero.id), .. Lent(hero, slot)];
        // A Duskfang doesn't serve the weaker.
        pieces.RemoveAll(piece => !Suits(hero, piece) || piece.SubType == ItemType.E_Duskfang && piece.EnhanceLevel > hero.level);
        return pieces;
    }
}
