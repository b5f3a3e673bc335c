using System.Numerics;

namespace Qelmarch.Game;

public sealed class UISkillInfoPageView : BaseUIView
{
    [Bind] public readonly SceneObject MainTweener = null!;
    [Bind] public readonly Button Close_Button = null!, SkillGoBtn_Button = null!;
    [Bind] public readonly SkillBreakCellView Top = null!;
    [Bind] public readonly SkillDetailView SkillDetail = null!;
}

/// <summary>Describes a skill, with its present and next level when the hero has learnt it.</summary>
public sealed class HeroSkillInfoSys() : PageSys<HeroSkillInfoSys, UISkillInfoPageView>("uiskill/uiskillinfopage")
{
    /// <summary>Size of the window in pixels when it shows the next level, too.</summary>
    static readonly Vector2 WideSize = new(900, 640);
    /// <summary>Size of the window in pixels when it shows one level.</summary>
    static readonly Vector2 NarrowSize = new(640, 520);

    ResSkillData? skill;
    HeroEntry? hero;
    string enemyName = "";

    /// <param name="hero">Null for a skill that belongs to none of the player's heroes.</param>
    /// <param name="enemyName">Name of the enemy whose skill it is; empty for heroes.</param>
    public static void Open(HeroEntry? hero, ResSkillData? skill, string enemyName = "")
    {
        if (skill == null) return;
        Instance.hero = hero;
        Instance.skill = skill;
        Instance.enemyName = enemyName;
        CGameRoot.OverlapState(SystemEnum.SkillInfo);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.SkillGoBtn_Button, Sounds.Tap, () =>
        {
            Close();
            HeroGrowSys.Open(ETabType.SkillUp, hero!.HeroId, skill!.data.id);
        });
        SkillDataCS? entry = hero?.Record?.skill_lst.Find(known => known.id == skill!.data.id);
        View.SkillGoBtn_Button.Object.Active = entry != null;
        View.MainTweener.Rect!.SizeDelta = entry != null ? WideSize : NarrowSize;
        if (entry == null)
        {
            SkillCellPresenter.FillSkillCell(View.Top, skill, enemyName);
            SkillCellPresenter.FillSkillCell(View.SkillDetail, skill);
            if (enemyName != "") View.SkillDetail.Now.Desc_Text.Text = SkillCellPresenter.BuildSkillDesc(skill!, 1);
            return;
        }
        SkillCellPresenter.FillSkillCell(View.Top, entry, hero!.Record!.star);
        if (!entry.islock) View.Top.SkillName_Text.Text += SkillCellPresenter.LevelSuffix(entry.level);
        SkillCellPresenter.FillSkillCell(View.SkillDetail, skill, entry.islock ? 0 : entry.level, hero.SkillLimit);
    }
}
