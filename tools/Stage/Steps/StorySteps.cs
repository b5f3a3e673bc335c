using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>The main line, by nothing but a player's taps.</summary>
static class StorySteps
{
    /// <summary>Nobody needs longer for one task.</summary>
    const double Longest = 1200;
    const double Breath = .4;
    const int Blows = 12;

    [Step("quest [TASK]", "plays the main line by taps, one task or up to that one: goes where the arrow leads, talks and fights")]
    static void Quest(Session game, uint last = 0)
    {
        game.EnsureRunning();
        do
        {
            uint task = Current;
            for (double began = Clock.SinceStart; Current == task && !CNetSys.Instance.IsMainLineOver;)
            {
                if (Clock.SinceStart - began > Longest) throw new StepException($"Task {task} takes for ever");
                GoOn(game);
            }
            Console.WriteLine($"  task {task} done after {Clock.SinceStart:0} s, level {CNetSys.Instance.accountCS.level}");
        }
        while (last != 0 && Current != 0 && !CNetSys.Instance.IsMainTaskUnLock(last));
    }

    /// <summary>In front first, the middle row before the others.</summary>
    static readonly int[] Stations = [1, 0, 2, 4, 3];

    [Step("ready", "what a player does before a fight: everybody in line, the best things worn, money spent on them")]
    static void Ready(Session game) => game.Do(Ready);

    static void Ready()
    {
        CNetSys account = CNetSys.Instance;
        if (CNetSys.IsFreeDraw(ECoinType.Gold)) account.Draw(ECoinType.Gold, 1);
        foreach (ItemOneCs box in account.bagCS.array.Where(static thing => CNetSys.GetItemData(thing.itemId)?.type == ItemType.E_Box).ToArray()) account.UseBox(box.itemId, box.num);
        foreach (ResHeroData hero in GameUtil.GetHeroList())
            if (!account.IsContainHero(hero.data.id)) account.CompoundHero(hero.data.id);
        HeroOneCS[] team = [.. account.heroDataCS.heros.OrderByDescending(static hero => hero.is_player).ThenByDescending(static hero => hero.level).Take(Stations.Length)];
        foreach (HeroOneCS hero in account.heroDataCS.heros) account.ChangeHeroStation(hero.id, -1, false);
        team = [.. team.OrderBy(static hero => TableResMgr.GetRecordById<ResHeroData>(hero.id)!.data.station)];
        for (int i = 0; i < team.Length; i++) account.ChangeHeroStation(team[i].id, Stations[i], true);
        foreach (HeroOneCS hero in team)
        {
            foreach (ResGoodsMedicineData food in TableResMgr.All<ResGoodsMedicineData>().Where(food => account.GetItemCount(food.data.id) > 0)) account.UseMoreExpMed(food, hero.id);
            foreach (ItemOneCs piece in account.bagCS.array.Where(static piece => CNetSys.GetItemData(piece.itemId)?.type == ItemType.E_Equip).ToArray())
                if (IsBetter(piece, account.Getarmlist(hero.id), hero.level)) account.PutOnEquip(hero.id, piece);
            foreach (ItemOneCs piece in account.Getarmlist(hero.id).ToArray())
                for (int blow = 0; blow < Blows && piece.enhance_lv <= hero.level; blow++) account.EnhanceEquip(piece.guid, hero.id);
            foreach (SkillDataCS skill in hero.skill_lst.Where(static skill => TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data.can_lvup == true).ToArray())
                while (account.ImproveSkill(hero.id, skill.id)) { }
            while (account.ImproveHeroStar(hero.id)) { }
        }
    }

    static bool IsBetter(ItemOneCs piece, List<ItemOneCs> worn, uint level)
    {
        (ItemSlot slot, uint need, int quality) = Worth(piece);
        if (need > level) return false;
        if (worn.Find(other => Worth(other).Slot == slot) is not { } old) return true;
        (_, uint oldNeed, int oldQuality) = Worth(old);
        return (need, quality).CompareTo((oldNeed, oldQuality)) > 0;
    }

    static (ItemSlot Slot, uint Need, int Quality) Worth(ItemOneCs piece) =>
        (CNetSys.GetItemData(piece.itemId)!.slots, TableResMgr.GetRecordById<ResEquipData>(piece.itemId)?.data.need_level ?? uint.MaxValue, CNetSys.GetItemData(piece.itemId)!.quality);

    static uint Current => CNetSys.Instance.GetTaskId(TaskType.E_Main);

    static void GoOn(Session game)
    {
        if (!Answer(game) && CGameRoot.mCurState == SystemEnum.Main && !CGameRoot.HasSystemOn2() && TaskSigns.Goal is { HadPlant: true } goal)
            MapSteps.Meet(game, goal);
        game.Pass(Breath);
    }

    /// <summary>Deals with whatever has come between the player and the map: a talk, a fight and its end. False when the way is free.</summary>
    public static bool Answer(Session game)
    {
        if (MaskTransfer.Instance.IsTransferring || CGameRoot.SystemIsOn(SystemEnum.Progress)) game.Pass(Breath);
        else if (CGameRoot.SystemIsOn(SystemEnum.Guide)) Tap("NextClick_Btn");
        else if (CGameRoot.SystemIsOn(SystemEnum.Story)) Tap("bgMaskImg");
        else if (CGameRoot.SystemIsOn(SystemEnum.BattleResult))
        {
            if (!BattleResultSys.Instance.isWin) Ready();
            Tap("667,700");
        }
        else if (CGameRoot.mCurState == SystemEnum.Battle) Fight(game);
        else if (CGameRoot.mCurState == SystemEnum.Main && CGameRoot.HasSystemOn2()) game.Press(Key.Escape);   // the notice of the day, a page that a guide has opened
        else return false;
        return true;

        void Tap(string name) => game.Tap(Target.Read(name).Reach());
    }

    static void Fight(Session game)
    {
        if (BattleUISys.Instance.Battle is { IsAuto: false }) game.Tap(Target.Read("BtnAuto").Reach());
        game.PassUntil(() => CGameRoot.SystemIsOn(SystemEnum.BattleResult) || CGameRoot.mCurState != SystemEnum.Battle, 300);
    }
}
