using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Head of a hero below the fight. A tap uses the hero's ultimate.</summary>
public sealed class BattleHeroUICtrl : BaseUIView, IHoverHandler
{
    [Ref(typeof(ResGameResInfo))] const uint UsedEffect = 11000003;
    /// <summary>Seconds for which the pointer rests on the head before the ultimate is described.</summary>
    const double HoverSeconds = .5;

    [Bind] public readonly Button heroUIRoot = null!;
    [Bind] public readonly SceneObject headRoot = null!, ready = null!, lit = null!, seal = null!, deadMask = null!, deadObj = null!;
    [Bind] public readonly SceneObject hint = null!, about = null!;
    [Bind("headRoot/Ground")] public readonly Image ground = null!;
    [Bind] public readonly Image icon = null!;
    [Bind] public readonly Label txtCD = null!, number = null!, price = null!, aboutText = null!, hintText = null!;
    [Bind] public readonly StarLayoutHelper grid = null!;

    bool canUse, isDead;
    /// <summary>Shown cool-down; -1 before the first one.</summary>
    int cd = -1;
    SkillInstance? ultimate;
    /// <summary>Shown price of the ultimate.</summary>
    uint cost;
    /// <summary>When the pointer came onto the head; null when it isn't there or has tapped it.</summary>
    double? hoveredSince;
    /// <summary>Where the pointer was when the fight began. Until it moves, nothing is described, or fighters would be covered.</summary>
    Vector2 pointerAtBegin;

    public uint actor_id { get; private set; }

    /// <summary>True while the ultimate can be used. The head is lit then.</summary>
    public bool CanUse
    {
        get => canUse;
        set
        {
            if (canUse == value) return;
            ready.Active = lit.Active = seal.Active = canUse = value;
            if (value) AudioManager.Instance.PlaySound(Sounds.UltimateReady);
        }
    }

    /// <summary>Gives the first five heads the keys 1 to 5.</summary>
    public void SetNumber(int index)
    {
        bool hasKey = index < Key.Five - Key.One + 1;
        heroUIRoot.Key = hasKey ? Key.One + index : Key.Other;
        number.Text = hasKey ? $"{index + 1}" : "";
    }

    /// <param name="role">Null: the place stays empty.</param>
    public void Begin(RoleBase? role, Action<BattleHeroUICtrl> pressed)
    {
        Object.Active = role != null;
        if (role == null) return;
        actor_id = role.resId;
        isDead = false;
        cd = -1;
        pointerAtBegin = Input.Pointer;
        ultimate = role.skills.GetEsoSkill();
        ShowPrice(role.skills.GetSkillEnergy());
        ready.Active = lit.Active = seal.Active = deadMask.Active = deadObj.Active = hint.Active = about.Active = canUse = false;
        headRoot.GetOrAdd<Group>().Tone = Tone.Colour;
        ResItemData? item = CNetSys.GetItemData(role.resId);
        icon.Sprite = item == null ? null : Assets.Sprite(item.head_icon);
        ground.Sprite = Assets.Sprite($"head/{Math.Clamp(item?.quality ?? 1, 1, 6)}");
        grid.BindDataSource((int)role.data.hero.star, HeroCellPresenter.StarsShown);
        AddListeners(heroUIRoot, () =>
        {
            about.Active = false;
            hoveredSince = null;
            pressed(this);
        }, onlyOne: true);
    }

    /// <summary>Says why the ultimate can't be used now.</summary>
    public string Excuse(RoleBase role)
    {
        if (isDead) return GameUtil.GetText(FightTexts.IsDown);
        if (ultimate == null) return GameUtil.GetText(FightTexts.HasNoUltimate);
        if (role.buffs.Silence is { } buff) return GameUtil.GetText(FightTexts.IsSilenced, buff.ShownName);
        if (ultimate.IsEsoReady) return GameUtil.GetText(FightTexts.ComesSoon);
        if (ultimate.IsInCD) return GameUtil.GetText(FightTexts.NeedsRest, ultimate.RoundsToRest);
        if (ultimate.SkillUsing) return GameUtil.GetText(FightTexts.IsAtIt);
        int missing = (int)cost - role.Team.TotalEnergy;
        return missing > 0 ? GameUtil.GetText(FightTexts.NeedsEnergy, missing) : GameUtil.GetText(FightTexts.IsBusy);
    }

    /// <param name="rounds">Rounds until the ultimate can be used again.</param>
    public void OnSetCD(int rounds)
    {
        if (isDead || cd == rounds) return;
        cd = rounds;
        txtCD.Text = rounds is > 0 and < 100 ? rounds.ToString() : "";
        Darken(rounds > 0);
    }

    public void ShowPrice(uint energy)
    {
        if (cost == energy) return;
        cost = energy;
        price.Text = energy > 0 ? $"{energy}" : "";
    }

    public void OnEnter() => hoveredSince = Clock.SinceStart;

    public void OnExit()
    {
        hoveredSince = null;
        about.Active = false;
    }

    protected override void OnUpdate()
    {
        if (!about.Active && Input.Pointer != pointerAtBegin && Clock.SinceStart - hoveredSince > HoverSeconds) Describe();
    }

    void Describe()
    {
        if (ultimate is not { } skill) return;
        string effect = SkillCellPresenter.BuildSkillDesc(skill.row, (uint)skill.level).Trim('　');
        aboutText.Text = $"<color=#F0D79A>{skill.row.skill_name}</color>　{GameUtil.GetText(HeroTexts.Energy, cost)}\n{effect}";
        about.Active = true;
    }

    public void OnRoleDie()
    {
        CanUse = false;
        OnSetCD(0);
        isDead = deadObj.Active = true;
        Darken(true);
    }

    /// <summary>Shows words over the head; null hides them.</summary>
    public void Say(string? words)
    {
        hintText.Text = words ?? "";
        hint.Active = words != null;
    }

    public void ShowUse() => UICommonSys.PlayEffectAt(UsedEffect, Object, 0, 75);

    void Darken(bool dark)
    {
        deadMask.Active = dark;
        headRoot.Get<Group>()!.Tone = dark ? Tone.Grey : Tone.Colour;
    }
}
