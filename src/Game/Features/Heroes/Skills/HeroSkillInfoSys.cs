using System.Numerics;

namespace Qelmarch.Game;

public sealed class UISkillInfoPageView : BaseUIView
{
    [Bind] public readonly SceneObject MainTweener = null!;
    [Bind] public readonly Button Close_Button = null!, SkillGoBtn_Button = null!;
    [Bind] public readonly SkillBreakCellView Top = null!;
    [Bind] public readonly SkillDetailView SkillDetail = null!;
}

/// <summary>What a skill does: as a hero has it, or as it stands in the book.</summary>
public sealed class HeroSkillInfoSys() : PageSys<HeroSkillInfoSys, UISkillInfoPageView>("uiskill/uiskillinfopage")
{
    /// <summary>Now and next need two columns, and a button below them.</summary>
    static readonly Vector2 Wide = new(900, 640), Narrow = new(640, 520);

    ResSkillData? skill;
    HeroEntry? hero;
    string foe = "";

    /// <param name="hero">Whose it is. One who isn't here, or hasn't learnt it, can't raise it either.</param>
    /// <param name="foe">The name of an enemy: he needs nobody to open it for him.</param>
    public static void Open(HeroEntry? hero, ResSkillData? skill, string foe = "")
    {
        if (skill == null) return;
        (Instance.hero, Instance.skill, Instance.foe) = (hero, skill, foe);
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
        SkillDataCS? entry = hero?.Record?.skill_lst.Find(one => one.id == skill!.data.id);
        View.SkillGoBtn_Button.Object.Active = entry != null;
        View.MainTweener.Rect!.SizeDelta = entry != null ? Wide : Narrow;
        if (entry == null)
        {
            SkillCellPresenter.FillSkillCell(View.Top, skill, foe);
            SkillCellPresenter.FillSkillCell(View.SkillDetail, skill);
            if (foe != "") View.SkillDetail.Now.Desc_Text.Text = SkillCellPresenter.BuildSkillDesc(skill!, 1);   // whether he could raise it is his affair
            return;
        }
        SkillCellPresenter.FillSkillCell(View.Top, entry, hero!.Record!.star);
        if (!entry.islock) View.Top.SkillName_Text.Text += SkillCellPresenter.LevelSuffix(entry.level);
        SkillCellPresenter.FillSkillCell(View.SkillDetail, skill, entry.islock ? 0 : entry.level, hero.SkillLimit);
    }
}
