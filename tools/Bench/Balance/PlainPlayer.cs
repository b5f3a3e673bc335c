using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>
/// A player who only follows the main story. A careful one dresses his heroes by hand, enhances what they wear and reads books with them.
/// A careless one only presses the buttons that feed and dress them, and does so every five levels, until an enemy beats him.
/// </summary>
sealed class PlainPlayer
{
    const int TeamSize = 5;
    /// <summary>Levels of enhancement by which the careful player compares two pieces.</summary>
    const double UsualEnhancement = 6;
    /// <summary>Points of health that count as much as one point of another attribute.</summary>
    const double HealthPoints = 8;
    /// <summary>Levels that a hero of the team may be below the player when there is no food.</summary>
    const uint LevelsBehind = 5;
    /// <summary>Levels after which a plain piece of equipment is too weak to be kept.</summary>
    const uint OldAfter = 15;
    /// <summary>Stations of the five heroes, from the one who belongs to the front.</summary>
    static readonly int[][] LineUps = [[1, 0, 2, 4, 3], [4, 5, 3, 7, 6], [1, 4, 7, 0, 2], [7, 6, 8, 4, 3], [0, 1, 4, 3, 5]];

    readonly bool isCareful;
    readonly Purse purse = new();

    /// <param name="seed">Decides which heroes and items the player draws.</param>
    /// <param name="isCareful">False for a player who neglects the team.</param>
    public PlainPlayer(ulong seed = 1, bool isCareful = true)
    {
        this.isCareful = isCareful;
        World.Reset();
        NewGame.Begin().GameBegin();
        Chance.Seed(seed);
    }

    static CNetSys Account => CNetSys.Instance;

    public static IEnumerable<HeroOneCS> Team => Account.heroDataCS.heros.Where(static hero => hero.is_battle);
    /// <summary>Level and stars of each hero of the team.</summary>
    public static string Levels => string.Join(' ', Team.Select(static hero => $"{hero.level}*{hero.star}"));

    /// <summary>All tasks of the main story, each at the time at which the player comes to it.</summary>
    public IEnumerable<ResTaskData> FollowTheLine()
    {
        Settle();
        for (ResTaskData? task = TaskSys.GetTaskByType(TaskType.E_Main); task != null;
            task = TableResMgr.GetRecordById<ResTaskData>(task.tab_data.next_task_id))
        {
            Account.SetCurrentTask(TaskType.E_Main, task.tab_data.id);   // TeamChoice asks who has joined by now
            yield return task;
            foreach (Condition goal in Fights(task)) TakeDrops(goal);
            BattleResultSys.SetTaskRewards(task, EBattleResultType.MainTask);
            Settle();
        }
    }

    /// <summary>Enemies that a task asks for.</summary>
    public static IEnumerable<Condition> Fights(ResTaskData task) =>
        task.task_type is not (TaskTgtType.E_NpcBattle or TaskTgtType.E_Hunt) ? []
        : task.condition.Where(static goal => TableResMgr.GetRecordById<ResMonsterData>(goal.id) != null);

    static void TakeDrops(Condition goal)
    {
        for (uint i = 0; i < goal.count; i++)
        {
            BattleResultSys.Instance.SetBattleDrops(goal.scene, goal.id, EBattleResultType.WorldNormalMonster);
            BattleResultSys.Instance.OpenSys(true);
            BattleResultSys.Instance.Close();
        }
    }

    /// <summary>Uses what the last task has brought.</summary>
    void Settle()
    {
        NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);   // no frame passes that would send it
        bool hasTime = purse.HasTime();
        if (!isCareful && !hasTime) return;
        OpenBoxes();
        if (hasTime) Purse.AskIn();
        Invite();
        if (isCareful)
        {
            Improve();
            return;
        }
        WholeTeam.Grow();
        foreach (HeroOneCS hero in Team) Wardrobe.Dress(hero);
    }

    /// <summary>Brings the team to what the player's items and coins allow.</summary>
    public static void Improve()
    {
        WholeTeam.Grow();
        foreach (HeroOneCS hero in Team) DressByHand(hero);
        // A merchant pays what the levels of a piece have cost.
        foreach (ItemOneCs piece in Account.bagCS.array.Where(static item => item.enhance_lv > 0).ToArray()) Account.SellItem(piece.guid, piece.num);
        Purse.Enhance();
        UseOldEquipment();
        foreach (HeroOneCS hero in Team)
            while (hero.skill_lst.Where(CanLearn).OrderBy(static skill => skill.level).Any(skill => Account.ImproveSkill(hero.id, skill.id))) { }
    }

    /// <summary>Lets a good piece of the team devour plain equipment that has become too weak.</summary>
    static void UseOldEquipment()
    {
        if (MainPlayerSys.Instance.GetBestWornList().Find(static piece => !DevourGrowth.IsFull(piece.Item.EquipRecord!)) is not { } eater) return;
        BagItem[] old = [.. BagSys.Instance.GetEatMaterial()
            .Where(static piece => piece.Quality <= (int)ItemQuality.E_Blue && piece.EquipData!.data.need_level + OldAfter < Account.accountCS.level)];
        Account.TunshiEquip(eater, old);
    }

    static bool CanLearn(SkillDataCS skill) =>
        skill is { islock: false, used: true } && TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data.can_lvup == true;

    static void DressByHand(HeroOneCS hero)
    {
        foreach (ItemSlot place in Enum.GetValues<ItemSlot>())
        {
            ItemOneCs? worn = CNetSys.Getarmlist(hero).Find(piece => CNetSys.GetItemData(piece.itemId)?.slots == place);
            ItemOneCs? best = MainPlayerSys.ChoicesFor(hero, place).MaxBy(static piece => Strength(piece.ItemRecord!))?.ItemRecord;
            if (best != null && (worn == null || Strength(best) > Strength(worn))) Account.PutOnEquip(hero.id, best);
        }
    }

    /// <summary>Sum of a piece's attributes at a level that the player can afford.</summary>
    static double Strength(ItemOneCs piece) => CNetSys.GetEquiAttrData(piece.itemId)?.attr.Sum(static attr =>
        (attr.value + attr.enhance * UsualEnhancement) / (attr.type == HeroAttrEnum.E_Hp ? HealthPoints : 1)) ?? 0;

    static void OpenBoxes()
    {
        foreach (ItemOneCs box in Account.bagCS.array.Where(static item => CNetSys.ChoicesIn(item.itemId).Count > 0).ToArray())
            Account.ChooseFromBox(box.itemId, Chance.Of([.. CNetSys.ChoicesIn(box.itemId)]));
        foreach (ItemOneCs box in Account.bagCS.array.Where(static item => CNetSys.GetItemData(item.itemId)?.sub_type == ItemType.E_Box).ToArray())
            Account.UseBox(box.itemId, box.num);
    }

    /// <summary>
    /// Calls all heroes whose chips are complete. The team takes those with most stars who have food for the player's level. A careless player
    /// keeps his companions as long as they can be fed.
    /// </summary>
    void Invite()
    {
        foreach (ResHeroData hero in GameUtil.GetHeroList())
            if (CNetSys.GetItemData(hero.data.id) is { } item && Account.GetItemCount(item.data.chip_id) >= GameUtil.GetLevelLimitByKind((int)hero.data.star))
                Account.CompoundHero(hero.data.id);

        long food = GameUtil.GetMedicinesByAttr(HeroAttrEnum.E_Exp)
            .Sum(static meal => (long)MedicineRules.ExperienceIn(meal) * Account.GetItemCount(meal.data.id));
        List<HeroOneCS> best = [], hungry = [];
        foreach (HeroOneCS hero in Account.heroDataCS.heros
            .OrderByDescending(hero => (hero.is_player, !isCareful && hero.is_battle, StarsWithChips(hero), hero.level)))
        {
            bool keepsUp = hero.is_player || hero.level + LevelsBehind >= Account.accountCS.level;
            uint missing = keepsUp ? 0 : GameUtil.SumLevelExp(hero.level, Account.accountCS.level, hero.exp, player: false);
            if (missing > food)
            {
                hungry.Add(hero);
                continue;
            }
            best.Add(hero);
            food -= missing;
        }
        best = [.. best.Concat(hungry).Take(TeamSize)];
        foreach (HeroOneCS hero in Account.heroDataCS.heros)
        {
            hero.is_battle = best.Contains(hero);
            if (!hero.is_battle) foreach (ItemOneCs piece in CNetSys.Getarmlist(hero).ToArray()) Account.TakeOffEquip(hero.id, piece);
        }
        LineUp(0);
    }

    /// <summary>Stars that a hero can have with the chips in the bag.</summary>
    public static uint StarsWithChips(HeroOneCS hero)
    {
        uint stars = hero.star, chips = Account.GetItemCount(CNetSys.GetItemData(hero.id)!.data.chip_id);
        for (uint price = NextPrice(); stars < CNetSys.UsualStars && chips >= price; price = NextPrice())
        {
            chips -= price;
            stars++;
        }
        return stars;

        uint NextPrice() => (uint)GameUtil.GetLevelLimitByKind((int)stars + 1);
    }

    /// <summary>Places the team in one of the five line-ups.</summary>
    public static void LineUp(int number)
    {
        int[] places = LineUps[number % LineUps.Length];
        HeroOneCS[] team = [.. Team.OrderBy(static hero => TableResMgr.GetRecordById<ResHeroData>(hero.id)!.data.station)];
        foreach ((int index, HeroOneCS hero) in team.Index()) hero.station = places[index];
    }
}
