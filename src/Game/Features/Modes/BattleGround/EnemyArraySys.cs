namespace Qelmarch.Game;

public sealed class UIEnemyArrayView : BaseUIView
{
    [Bind] public readonly Button Back_Obj = null!, Btn_Next = null!;
    [Bind] public readonly Image IconImage = null!;
    [Bind] public readonly Label Floor_Title = null!, Floor_Text = null!;
    [Bind] public readonly FormationBoard Board = null!;
    [Bind] public readonly GridLayoutHelper PickHeroGroup = null!, Moves = null!;
    [Bind] public readonly SceneObject Foe = null!;
    [Bind] public readonly Label Foe_Text = null!;
}

/// <summary>The enemies on the next floor of the battleground. Enemies that were beaten before are gone, and wounds stay.</summary>
public sealed class EnemyArraySys() : PageSys<EnemyArraySys, UIEnemyArrayView>("uibattleground/uienemyarray")
{
    protected override void AddFunction()
    {
        View.AddListeners(View.Back_Obj, Sounds.Close, () => CGameRoot.SwitchState(SystemEnum.Main));
        View.AddListeners(View.Btn_Next, Sounds.Tap, () =>
        {
            CGameRoot.SwitchStateSingleton(SystemEnum.BattleGroundHeroPick);
            CGameRoot.OverlapState(SystemEnum.BattleArray);
        });
        if (TableResMgr.GetRecordById<TabBattleGroundData>(Account.battleGroundCS.level) is not { } floor
            || TableResMgr.GetRecordById<ResMonsterData>(floor.data.battle_id) is not { } monster) return;

        View.Floor_Title.Text = GameUtil.GetText(ModeTexts.FloorTitle, floor.data.id, floor.name);
        (string exp, string gold) = (GameUtil.FormatBigNumber(floor.data.exp, 10000), GameUtil.FormatBigNumber(floor.data.gold, 10000));
        View.Floor_Text.Text = $"{floor.desc}\n{GameUtil.GetText(ModeTexts.FloorPays, exp, gold)}";
        uint leader = monster.data.model_id;
        View.IconImage.Sprite = Assets.Sprite($"banner/{Math.Clamp(CNetSys.GetItemData(leader)?.quality ?? 1, 1, 6)}/{leader}");
        View.Board.ShowGround(MapSceneSys.Instance.mapid);
        View.PickHeroGroup.BindDataSource(monster.battle_list.Count, (cell, i) =>
        {
            BattleList enemy = monster.battle_list[i];
            int most = FullLife(enemy, floor.data.battle_level), life = WoundedLife(enemy) ?? most;
            cell.Find("Head")!.Get<PickHeroHeadView>()!.Show(enemy.id, life, most, hasFought: life < most);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => Introduce(enemy, floor.data.battle_level));
            if (life > 0) View.Board.Put(enemy.id, enemy.pos, copy: i);
        });
        View.Board.Tapped = station => Introduce(monster.battle_list.Find(enemy => enemy.pos == station), floor.data.battle_level);
        Introduce(monster.battle_list.Find(static enemy => WoundedLife(enemy) is not 0), floor.data.battle_level);
    }

    /// <summary>Shows an enemy's level and skills; null hides them.</summary>
    void Introduce(BattleList? enemy, uint level)
    {
        ResHeroData? who = enemy == null ? null : TableResMgr.GetRecordById<ResHeroData>(enemy.id);
        View.Foe.Active = who != null;
        View.Board.Chosen = who == null ? -1 : enemy!.pos;
        if (who == null) return;
        View.Foe_Text.Text = $"{who.hero_name}\n{GameUtil.GetText(Words.Level, level)}";
        ResSkillData[] moves = [.. who.skillList.Select(static id => TableResMgr.GetRecordById<ResSkillData>(id)).OfType<ResSkillData>()];
        View.Moves.BindDataSource(moves.Length, (cell, i) =>
        {
            SkillCellPresenter.FillSkillCell(cell.Get<SkillLittleItemView>(), moves[i]);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(null, moves[i], who.hero_name));
        });
    }

    protected override void SysLeave()
    {
        if (View.Exists()) View.Board.Clear();
        base.SysLeave();
    }

    static int? WoundedLife(BattleList enemy) => Account.GetBattleGroundEnemy(CSTeamOne.LongIdOf(true, 0, enemy.pos))?.challenge_hp;

    /// <summary>The enemy's health at the start of its first fight.</summary>
    static int FullLife(BattleList enemy, uint level)
    {
        uint star = enemy.star != 0 ? (uint)enemy.star : HeroAttrSheet.FindHero(enemy.id).data.star;
        var sheet = HeroAttrSheet.OfMonster(new() { id = enemy.id, level = level, star = star }, BattleType.E_BattleGround);
        sheet.ApplyBattleGround();
        return sheet.hp;
    }
}
