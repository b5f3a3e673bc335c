using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One of our heroes below the fight. Lit, he can be told to use his ultimate.</summary>
public sealed class BattleHeroUICtrl : BaseUIView, IHoverHandler
{
    [Ref(typeof(ResGameResInfo))] const uint Used = 11000003;
    const int MostStars = 5;

    [Bind] public readonly Button heroUIRoot = null!;
    [Bind] public readonly SceneObject headRoot = null!, ready = null!, lit = null!, seal = null!, deadMask = null!, deadObj = null!;
    [Bind] public readonly SceneObject hint = null!, about = null!;
    [Bind("headRoot/Ground")] public readonly Image ground = null!;
    [Bind] public readonly Image icon = null!;
    [Bind] public readonly Label txtCD = null!, number = null!, price = null!, aboutText = null!;
    [Bind] public readonly StarLayoutHelper grid = null!;

    bool canUse, isDead;
    int cd = -1;
    SkillInstance? ultimate;
    uint cost;
    /// <summary>Where the pointer stood when he was told.</summary>
    Vector2 tapped;

    public uint actor_id { get; private set; }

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
        ready.Active = lit.Active = seal.Active = deadMask.Active = deadObj.Active = hint.Active = about.Active = canUse = false;
        headRoot.GetOrAdd<Group>().Tone = Tone.Colour;
        ResItemData? who = CNetSys.GetItemData(role.resId);
        icon.Sprite = who == null ? null : Assets.Sprite(who.head_icon);
        ground.Sprite = Assets.Sprite($"head/{Math.Clamp(who?.quality ?? 1, 1, 6)}");
        grid.BindDataSource((int)role.data.hero.star, MostStars);
        AddListeners(heroUIRoot, () =>
        {
            if (CanUse)
            {
                // He knows what it does, and wants to see it.
                (about.Active, tapped) = (false, Input.Pointer);
                pressed(this);
            }
            else if (!isDead) AudioManager.Instance.PlaySound(Sounds.NotYet);
        }, onlyOne: true);
    }

    /// <summary>Rounds until he can use it again.</summary>
    public void OnSetCD(int rounds)
    {
        if (isDead || cd == rounds) return;
        cd = rounds;
        txtCD.Text = rounds is > 0 and < 100 ? rounds.ToString() : "";
        Darken(rounds > 0);
    }

    /// <summary>What his ultimate takes from the energy of his side: states may change it.</summary>
    public void ShowPrice(uint energy)
    {
        if (cost == energy) return;
        cost = energy;
        price.Text = energy > 0 ? $"{energy}" : "";
    }

    /// <summary>Somebody wants to know what he would do.</summary>
    public void OnEnter()
    {
        if (ultimate is not { } skill || Input.Pointer == tapped) return;   // it hasn't moved: only the picture of the ultimate has gone from over it
        string what = SkillCellPresenter.BuildSkillDesc(skill.row, (uint)skill.level).Trim('　');
        aboutText.Text = $"<color=#F0D79A>{skill.row.skill_name}</color>　精神{cost}\n{what}";
        about.Active = true;
    }

    public void OnExit() => about.Active = false;

    public void OnRoleDie()
    {
        CanUse = false;
        OnSetCD(0);
        isDead = deadObj.Active = true;
        Darken(true);
    }

    /// <summary>What a lit head is for.</summary>
    public void Explain(bool so) => hint.Active = so;

    public void ShowUse() => UICommonSys.PlayEffectAt(Used, Object, 0, 75);

    void Darken(bool dark)
    {
        deadMask.Active = dark;
        headRoot.Get<Group>()!.Tone = dark ? Tone.Grey : Tone.Colour;
    }
}
