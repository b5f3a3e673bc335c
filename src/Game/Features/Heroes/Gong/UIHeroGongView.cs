namespace Qelmarch.Game;

public sealed class UIHeroGongView : BaseUIView
{
    [Bind] public readonly Button BtnClose = null!, GoTravelBtn = null!, EatBtn = null!;
    [Bind] public readonly ScrollViewLooper HeroLooper = null!;
    [Bind] public readonly HelpBtn Question = null!;
    [Bind] public readonly Label GongExpText = null!, PlayerID_Text = null!, ChipName = null!;

    // List of martial arts, and the attributes of the chosen one
    [Bind] public readonly GridLayoutHelper GongGrid = null!, GongAttrText = null!;
    [Bind] public readonly SceneObject GongPanel = null!, NoGong = null!;
    [Bind] public readonly Label GongNameText = null!, GongTypeText = null!, GongQualityText = null!;
    [Bind] public readonly Button GongGiveUpBtn = null!, GongSureBtn = null!;

    // Chart of the chosen martial art, and the attempt at its next level
    [Bind] public readonly Image GongBgImage = null!;
    [Bind] public readonly GridLayoutHelper Points = null!, Relics = null!;
    [Bind] public readonly SceneObject Attempt = null!, Unlearnt = null!;
    [Bind] public readonly Label GongLevelText = null!, GongBaseRateText = null!;
    [Bind] public readonly Gauge GongProgress = null!;
    [Bind] public readonly Button GongMGo = null!, GongLevelUp = null!, LearnBtn = null!;
    [Bind] public readonly MaterialPickerView GongChipPage = null!;

    // Details of a point on the chart
    [Bind] public readonly SceneObject PointPanel = null!, XueweiGo = null!;
    [Bind] public readonly Label XueweiText = null!, PointHint = null!, LessonText = null!;
    [Bind] public readonly Image XueweiLvImg = null!;
    [Bind] public readonly GridLayoutHelper XueweiAttrText = null!;
    [Bind] public readonly Gauge XueweiProgress = null!;
    [Bind] public readonly UIBagItemView XueweiMaterial = null!, YixiangMaterial = null!;
    [Bind] public readonly Button XueweiOpenBtn = null!, XueweiLevelUpBtn = null!, YixiangOpenBtn = null!;
    [Bind] public readonly SceneObject YixiangImageGo = null!, YixiangOpened = null!, YixiangGo = null!;
    [Bind] public readonly Label YixiangAttrText = null!;

    // Window with the books
    [Bind] public readonly SceneObject GongFaPage = null!, BookDetail = null!;
    [Bind] public readonly ScrollViewLooper GongBookScrollRect = null!;
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label EquipName_Text = null!, EquipType_Text = null!, EquipQuality_Text = null!, EquipLevel_Text = null!, DescContentText = null!;
    [Bind] public readonly GridLayoutHelper BookAttrs = null!;
    [Bind] public readonly Button PageCloseBtn = null!, GongBookUseBtn = null!;
}

/// <summary>One of the three places for martial arts.</summary>
public sealed class UIGongItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView Book = null!;
    [Bind] public readonly SceneObject QualityImg = null!, Main_Image = null!, SelectedImg = null!, Add = null!;
    [Bind] public readonly Label NodeText = null!, LevelText = null!;
}

/// <summary>A point on the chart of a martial art.</summary>
public sealed class UIAcupointItemView : BaseUIView
{
    [Bind] public readonly Group Mark = null!;
    [Bind] public readonly Image Level = null!;
    [Bind] public readonly SceneObject SelectedImage = null!, FxRoot = null!;

    /// <summary>Effect for level 1; those for the higher levels follow it in the table.</summary>
    [Ref(typeof(ResGameResInfo), Last = 2)] const uint FirstLight = 11000025;

    SceneObject? light;
    /// <summary>Level for which the point glows.</summary>
    uint shown;

    /// <summary>Lets the point glow, the stronger the higher its level; 0 puts the light out.</summary>
    public void Glow(uint level)
    {
        level = Math.Min(level, GongLevels.MaxPointLevel);
        if (level == shown) return;
        shown = level;
        light?.Destroy();
        light = level == 0 ? null : UICommonSys.Show(FirstLight + level - 1, FxRoot);
    }
}
