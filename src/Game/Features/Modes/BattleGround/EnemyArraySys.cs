/*
 * Shows who waits on the battleground floor that the run has reached, before the player picks
 * heroes. AddFunction finds the floor's row and its monster row, fills the texts, a list of heads
 * and the board, and Introduce then shows one enemy at a time. Health comes from the wounds stored
 * in the account or, without any, from the attributes that BattleGroundFight uses, so that page
 * and fight agree. SysLeave clears the board.
 */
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
    /// <summary>
    /// Both buttons get their actions before the rows are looked up, so the player can still go
    /// back when a row is missing and the rest is skipped.
    /// </summary>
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
        string exp = GameUtil.FormatBigNumber(floor.data.exp, 10000);
        string gold = GameUtil.FormatBigNumber(floor.data.gold, 10000);
        View.Floor_Text.Text = $"{floor.desc}\n{GameUtil.GetText(ModeTexts.FloorPays, exp, gold)}";
        uint leader = monster.data.model_id;
        // A leader without item data counts as quality 1, and the clamp keeps the folder between 1
        // and 6: quality 8 uses 6.
        View.IconImage.Sprite = Assets.Sprite($"banner/{Math.Clamp(CNetSys.GetItemData(leader)?.quality ?? 1, 1, 6)}/{leader}");
        View.Board.ShowGround(MapSceneSys.Instance.mapid);
        uint level = floor.data.battle_level;
        View.PickHeroGroup.BindDataSource(monster.battle_list.Count, (cell, i) =>
        {
            BattleList enemy = monster.battle_list[i];
            int fullHealth = FullHealthOf(enemy, floor);
            // Only null falls back to full health; a stored 0 stays 0. Such a beaten enemy keeps
            // its head in the list but isn't put on the board.
            int health = HealthLeftOf(enemy) ?? fullHealth;
            cell.Find("Head")!.Get<PickHeroHeadView>()!.Show(enemy.id, health, fullHealth, hasFought: health < fullHealth);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => Introduce(enemy, level));
            if (health > 0) View.Board.Put(enemy.id, enemy.pos, copy: i);
        });
        View.Board.Tapped = station => Introduce(monster.battle_list.Find(enemy => enemy.pos == station), level);
        // Null, for an unhurt enemy, passes this test just as 300 does; only 0 is skipped. When
        // all are beaten, Find gives null and the details are hidden.
        Introduce(monster.battle_list.Find(static enemy => HealthLeftOf(enemy) is not 0), level);
    }

    /// <summary>Shows an enemy's level and skills; null hides them.</summary>
    void Introduce(BattleList? enemy, uint level)
    {
        ResHeroData? row = enemy == null ? null : TableResMgr.GetRecordById<ResHeroData>(enemy.id);
        View.Foe.Active = row != null;
        View.Board.Chosen = row == null ? -1 : enemy!.pos;
        if (row == null) return;
        View.Foe_Text.Text = $"{row.hero_name}\n{GameUtil.GetText(Words.Level, level)}";
        // OfType drops ids without a row, so the cells match the skills found: 4 ids with one
        // missing give 3 cells.
        ResSkillData[] skills = [.. row.skillList.Select(static id => TableResMgr.GetRecordById<ResSkillData>(id)).OfType<ResSkillData>()];
        View.Moves.BindDataSource(skills.Length, (cell, i) =>
        {
            SkillCellPresenter.FillSkillCell(cell.Get<SkillLittleItemView>(), skills[i]);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(null, skills[i], row.hero_name));
        });
    }

    protected override void SysLeave()
    {
        if (View.Exists()) View.Board.Clear();
        base.SysLeave();
    }

    /// <summary>Health that an enemy has left after lost fights on this floor; null when it wasn't hurt.</summary>
    static int? HealthLeftOf(BattleList enemy) => Account.GetBattleGroundEnemy(CSTeamOne.LongIdOf(true, 0, enemy.pos))?.challenge_hp;

    /// <summary>The enemy's health at the start of its first fight.</summary>
    static int FullHealthOf(BattleList enemy, TabBattleGroundData floor)
    {
        // A star of 0 in the monster's row stands for the star in the hero's own data.
        uint star = enemy.star != 0 ? (uint)enemy.star : HeroAttrSheet.FindHero(enemy.id).data.star;
        return BattleGroundFight.AttributesOf(new() { id = enemy.id, level = floor.data.battle_level, star = star }, floor).hp;
    }
}
