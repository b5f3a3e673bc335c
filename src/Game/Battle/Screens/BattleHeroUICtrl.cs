using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One of our heroes below the fight. Lit, he can be told to use his ultimate.</summary>
public sealed class BattleHeroUICtrl : BaseUIView, IHoverHandler
{
    [Ref(typeof(ResGameResInfo))] const uint Used = 11000003;
    /// <summary>
    /// So long the pointer rests on him, or a finger, before he is described: whoever only tells him to act watches the fight, and may be slow to let go.
    /// </summary>
    const double RestSeconds = .5, HoldSeconds = .7;

    [Bind] public readonly Button heroUIRoot = null!;
    [Bind] public readonly SceneObject headRoot = null!, ready = null!, lit = null!, seal = null!, deadMask = null!, deadObj = null!;
    [Bind] public readonly SceneObject hint = null!, about = null!, offer = null!;
    [Bind("offer/End")] public readonly Button offerButton = null!;
    [Bind("headRoot/Ground")] public readonly Image ground = null!;
    [Bind] public readonly Image icon = null!;
    [Bind] public readonly Label txtCD = null!, number = null!, price = null!, aboutText = null!, hintText = null!;
    [Bind] public readonly StarLayoutHelper grid = null!;

    bool canUse, isDead;
    int cd = -1;
    SkillInstance? ultimate;
    uint cost;
    double restsSince, tappedAt;
    /// <summary>The pointer is on him; it hasn't left him since he was tapped; he is described to a finger that still holds him.</summary>
    bool isMeant, isTapped, isHeld;

    public uint actor_id { get; private set; }

    /// <summary>Somebody has an offer to make: only who is held is described across it.</summary>
    public bool IsHushed { get; set; }

    /// <summary>The latest press began on him.</summary>
    public bool IsTouched { get; private set; }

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

    /// <summary>The first five can be told from the keyboard.</summary>
    public void SetNumber(int index)
    {
        bool hasKey = index < Key.Five - Key.One + 1;
        heroUIRoot.Key = hasKey ? Key.One + index : Key.Other;
        number.Text = hasKey ? $"{index + 1}" : "";
    }

    /// <summary>Nobody stands here when there is no role.</summary>
    public void Begin(RoleBase? role, Action<BattleHeroUICtrl> pressed)
    {
        Object.Active = role != null;
        if (role == null) return;
        (actor_id, isDead, cd, ultimate) = (role.resId, false, -1, role.skills.GetEsoSkill());
        ShowPrice(role.skills.GetSkillEnergy());
        ready.Active = lit.Active = seal.Active = deadMask.Active = deadObj.Active = hint.Active = about.Active = offer.Active = canUse = false;
        headRoot.GetOrAdd<Group>().Tone = Tone.Colour;
        ResItemData? who = CNetSys.GetItemData(role.resId);
        icon.Sprite = who == null ? null : Assets.Sprite(who.head_icon);
        ground.Sprite = Assets.Sprite($"head/{Math.Clamp(who?.quality ?? 1, 1, 6)}");
        grid.BindDataSource((int)role.data.hero.star, HeroCellPresenter.StarsShown);
        AddListeners(heroUIRoot, () =>
        {
            (bool hasRead, isHeld, isTapped, about.Active, tappedAt) = (isHeld, false, true, false, Clock.SinceStart);
            if (!hasRead) pressed(this);
        }, onlyOne: true);
        AddListeners(offerButton, () => pressed(this), onlyOne: true);
    }

    /// <summary>Why he doesn't do what he is told.</summary>
    public string Excuse(RoleBase role) =>
        isDead ? "躺下了，叫不应。"
        : ultimate == null ? "还不会奥义。"
        : role.buffs.Silence is { } buff ? $"“{buff.ToldName}”，叫不应。"
        : ultimate.IsEsoReady ? "听见了，这就来。"
        : ultimate.IsInCD ? $"没缓过劲，再等{ultimate.RoundsToRest}回合。"
        : ultimate.SkillUsing ? "正使着呢，别催。"
        : cost > role.Team.TotalEnergy ? $"精神不够，还差{cost - role.Team.TotalEnergy}。"
        : role.skills.RoundsToUltimate is > 0 and var rounds ? $"没缓过劲，再等{rounds}回合。"
        : "这一下还没收住，马上就好。";

    /// <summary>Rounds until he can use it again.</summary>
    public void OnSetCD(int rounds)
    {
        if (isDead || cd == rounds) return;
        cd = rounds;
        txtCD.Text = rounds is > 0 and < 100 ? rounds.ToString() : "";
        Darken(rounds > 0);
    }

    /// <summary>What his ultimate takes from the energy of his side: buffs may change it.</summary>
    public void ShowPrice(uint energy)
    {
        if (cost == energy) return;
        cost = energy;
        price.Text = energy > 0 ? $"{energy}" : "";
    }

    /// <summary>On his head, or on what he offers.</summary>
    public bool IsAt(Vector2 place) => Object.Rect!.Contains(place) || offer.Active && offerButton.Object.Rect!.Contains(place);

    public void OnEnter() => (isMeant, restsSince) = (true, Clock.SinceStart);

    public void OnExit() => isMeant = isHeld = about.Active = false;

    protected override void OnUpdate()
    {
        if (Input.Pressed(0)) IsTouched = isMeant;
        // A picture of the ultimate may pass between: he is still the one who was tapped.
        if (isTapped && !Object.Rect!.Contains(Camera.Interface!.ToWorld(Input.Pointer))) isTapped = false;
        // A tap that came through such a picture counts as it goes down.
        if (isMeant && Input.Pressed(0) && Input.Held(0) && tappedAt < Clock.SinceStart) (isTapped, restsSince) = (false, Clock.SinceStart);
        bool isPressed = Input.Held(0);
        if (IsHushed && !isPressed) about.Active = false;
        else if (isMeant && !isTapped && !about.Active && Clock.SinceStart - restsSince > (isPressed ? HoldSeconds : RestSeconds)) Describe();
    }

    /// <summary>Somebody wants to know what he would do.</summary>
    void Describe()
    {
        if (ultimate is not { } skill) return;
        string what = SkillCellPresenter.BuildSkillDesc(skill.row, (uint)skill.level).Trim('　');
        aboutText.Text = $"<color=#F0D79A>{skill.row.skill_name}</color>　精神{cost}\n{what}";
        (about.Active, isHeld) = (true, Input.Held(0));
    }

    public void OnRoleDie()
    {
        CanUse = false;
        OnSetCD(0);
        isDead = deadObj.Active = true;
        Darken(true);
    }

    /// <summary>Over his head. Null: nothing.</summary>
    public void Say(string? what)
    {
        hintText.Text = what ?? "";
        hint.Active = what != null;
    }

    public void ShowUse() => UICommonSys.PlayEffectAt(Used, Object, 0, 75);

    void Darken(bool dark)
    {
        deadMask.Active = dark;
        headRoot.Get<Group>()!.Tone = dark ? Tone.Grey : Tone.Colour;
    }
}
