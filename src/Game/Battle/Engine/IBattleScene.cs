using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// What the rules tell whoever shows the fight. Nothing comes back: a fight runs the same whether anybody looks or not. Where
/// somebody stands, how high he flies, his draw order and whether he is frozen change with every step; the scene reads them from
/// <see cref="RoleBase"/> in each frame.
/// </summary>
public interface IBattleScene
{
    /// <summary>Starts a movement from its beginning, whatever he does.</summary>
    void PlayClip(RoleBase role, string clip);
    /// <summary>An effect of the table GameRes.</summary>
    /// <param name="at">Null: at the point of his body that the effect names.</param>
    /// <param name="follow">Stays with him while he moves.</param>
    /// <param name="holdFlip">Never mirrored.</param>
    void ShowEffect(RoleBase role, uint effectId, Vector2? at = null, bool follow = false, bool holdFlip = false);
    /// <summary>An effect that stays until it is taken away again.</summary>
    void KeepEffect(RoleBase role, uint effectId);
    void DropEffect(RoleBase role, uint effectId);
    void PlaySound(uint soundId);
    void ShakeCamera();

    /// <summary>A number or a word over him.</summary>
    /// <param name="raise">Rises; otherwise it sinks.</param>
    void ShowText(RoleBase role, E_RolePos from, ETextType kind, string text, bool raise);
    /// <summary>Life or shield have changed.</summary>
    void ShowHealth(RoleBase role);
    /// <summary>His ultimate is ready, or no longer.</summary>
    void ShowSkillIcon(RoleBase role, bool show);
    void ShowDeath(RoleBase role);

    void ShowRound(int round);
    /// <summary>Hits of one side in this round; 0 hides them.</summary>
    void ShowCombo(CampType camp, int hits);
    void ShowEnergy(CampType camp, int energy);
    /// <summary>Somebody begins a skill.</summary>
    void ShowSkillBanner(SkillInstance skill);
    /// <summary>The large portrait with the name of a ward.</summary>
    void ShowSplash(SkillInstance skill);
    /// <summary>It begins to hold; null: no longer.</summary>
    void ShowWard(CampType camp, SkillInstance? skill);
    /// <summary>An ultimate begins.</summary>
    void ShowUltimate(SkillInstance skill);
    /// <summary>Whom the player has picked, or nobody.</summary>
    void ShowTarget(RoleBase? role);
    /// <summary>The fight is over, and its last pictures have been seen.</summary>
    void OnBattleOver(bool isWin, bool quit);
}

/// <summary>Nobody looks.</summary>
public sealed class NoScene : IBattleScene
{
    public void PlayClip(RoleBase role, string clip) { }
    public void ShowEffect(RoleBase role, uint effectId, Vector2? at, bool follow, bool holdFlip) { }
    public void KeepEffect(RoleBase role, uint effectId) { }
    public void DropEffect(RoleBase role, uint effectId) { }
    public void PlaySound(uint soundId) { }
    public void ShakeCamera() { }
    public void ShowText(RoleBase role, E_RolePos from, ETextType kind, string text, bool raise) { }
    public void ShowHealth(RoleBase role) { }
    public void ShowSkillIcon(RoleBase role, bool show) { }
    public void ShowDeath(RoleBase role) { }
    public void ShowRound(int round) { }
    public void ShowCombo(CampType camp, int hits) { }
    public void ShowEnergy(CampType camp, int energy) { }
    public void ShowSkillBanner(SkillInstance skill) { }
    public void ShowSplash(SkillInstance skill) { }
    public void ShowWard(CampType camp, SkillInstance? skill) { }
    public void ShowUltimate(SkillInstance skill) { }
    public void ShowTarget(RoleBase? role) { }
    public void OnBattleOver(bool isWin, bool quit) { }
}
