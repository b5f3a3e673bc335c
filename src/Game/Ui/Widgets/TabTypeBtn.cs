namespace Qelmarch.Game;

/// <summary>Tabs of all pages. Pages share one event, so each value belongs to one page only.</summary>
public enum ETabType
{
    None,
    LevelUp, StarUp, SkillUp,
    Bag_Equip = 11, Bag_Consume, Bag_Material, Bag_Task, Bag_Kunfu, Bag_Book, Bag_JadeGem,
    Skill_SetOne = 21, Skill_SetTwo,
    Hero_Enhance = 31, Hero_Team,
    Cook_Scattered = 41, Cook_Suit,
    Equip_Tunshi = 51, Equip_Xilian, Equip_Yaodao, Equip_RongZhu, Equip_Inherit, Equip_Seal, Equip_OpenSeal, Equip_CloseSeal, Equip_Jade,
    Jed_Gem = 70, Jed_LevelUp, Jed_QualityUp, Jed_Wash,
    Gem_One = 101, Gem_Two, Gem_Three, Gem_Four, Gem_Five,
}

/// <summary>A toggle that chooses a tab and fires the event for it.</summary>
public sealed class TabTypeBtn : Component
{
    Toggle? toggle;

    [Setting] public ETabType Type;
    /// <summary>Parts that are shown while the tab is on, and while it is off.</summary>
    [Setting] public SceneObject? OnObj, OffObj;
    /// <summary>The red dot: the child "Red" unless the page names another.</summary>
    [Setting] public SceneObject? Red;

    public void SetRed(bool on) { if (Red.Exists()) Red.Active = on; }
    public void SetState(bool on) { if (toggle != null) toggle.IsOn = on; }

    public void OnValueChanged(bool on)
    {
        Show(on);
        if (on) Notify.Event.Fire(GameMsgID.E_GroupTab, new GameNotify { intContent = (int)Type });
    }

    protected override void OnCreated()
    {
        toggle = Get<Toggle>();
        Red ??= Object.Find("Red");
        SetRed(false);
    }

    protected override void OnStart()
    {
        if (toggle == null) return;
        toggle.Changed += OnValueChanged;
        Show(toggle.IsOn);   // the page may have chosen it before
    }

    protected override void OnDestroyed() { if (toggle != null) toggle.Changed -= OnValueChanged; }

    void Show(bool on)
    {
        if (OnObj.Exists()) OnObj.Active = on;
        if (OffObj.Exists()) OffObj.Active = !on;
    }
}
