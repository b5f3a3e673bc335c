namespace Qelmarch.Game;

public sealed class UIHeroInfoPageView : BaseUIView
{
    [Bind] public readonly Button Back = null!;
    [Bind] public readonly SceneObject Ours = null!;
    [Bind] public readonly HeroCardView LeftPanel = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly TabTypeBtn ImproveModuleToggle = null!, TeamModuleToggle = null!;
}

public sealed class UIHeroInfoCell : BaseUIViewCell<UIHeroInfoCellView, HeroEntry>
{
    /// <summary>Shows a hero with the number of chips, and a red dot when the hero can get a star or a skill level on the open tab.</summary>
    protected override void Fill(UIHeroInfoCellView view, HeroEntry entry)
    {
        HeroCellPresenter.FillPlayerHeroCell(view, entry);
        (uint have, uint need) = entry.ChipsForStar;
        view.Hander_Image.Fill = need == 0 ? 1 : Math.Min(1, (float)have / need);
        view.Zhao_Image.Active = entry.CanBeCalled;
        view.Mark_Image.Active = entry.Record is { } hero && HeroGrowSys.Instance.mNowType switch
        {
            ETabType.StarUp => HeroInfoSys.HasStarUpgrade(entry),
            ETabType.SkillUp => hero.is_battle && HeroInfoSys.HasSkillUpgrade(entry.HeroId),   // others don't light the tab's dot either
            _ => false,
        };
    }

    public override void ChooseBlockData(bool selected)
    {
        HeroCellPresenter.SetPlayerCellChecked(View, selected);
        if (selected) Notify.Event.Fire(GameMsgID.E_HeroInfoCheck, new GameNotify { objContent = this });
    }
}
