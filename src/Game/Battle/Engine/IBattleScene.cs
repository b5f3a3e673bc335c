using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Reports of the rules to the scene. They return nothing, so a fight runs the same without a scene. Positions, draw order and frozen
/// fighters change with every step; the scene reads them from <see cref="RoleBase"/> in each frame.
/// </summary>
public interface IBattleScene
{
    /// <summary>Plays a movement from its beginning.</summary>
    void PlayClip(RoleBase role, string clip);
    /// <summary>Plays an effect of the table GameRes.</summary>
    /// <param name="at">Null: at the point of the body that the effect names.</param>
    /// <param name="follow">True when the effect moves with the fighter.</param>
    /// <param name="holdFlip">True when the effect is never mirrored.</param>
    void ShowEffect(RoleBase role, uint effectId, Vector2? at = null, bool follow = false, bool holdFlip = false);
    /// <summary>Shows an effect until <see cref="DropEffect"/> removes it.</summary>
    void KeepEffect(RoleBase role, uint effectId);
    void DropEffect(RoleBase role, uint effectId);
    void PlaySound(uint soundId);
    void ShakeCamera();

    /// <summary>Shows a number or a word over a fighter.</summary>
    /// <param name="raise">True when the text rises, false when it sinks.</param>
    void ShowText(RoleBase role, E_RolePos from, ETextType kind, string text, bool raise);
    /// <summary>Shows that health or shield have changed.</summary>
    void ShowHealth(RoleBase role);
    /// <summary>Shows or hides the sign of an ultimate that is ready.</summary>
    void ShowSkillIcon(RoleBase role, bool show);
    void ShowDeath(RoleBase role);

    void ShowRound(int round);
    /// <summary>Shows the hits of a side in this round; 0 hides them.</summary>
    void ShowCombo(CampType camp, int hits);
    void ShowEnergy(CampType camp, int energy);
    /// <summary>Shows that a fighter begins a skill.</summary>
    void ShowSkillBanner(SkillInstance skill);
    /// <summary>Shows the large portrait of a fighter who casts a team skill.</summary>
    void ShowSplash(SkillInstance skill);
    /// <summary>Shows the team skill in effect on a side; null hides it.</summary>
    void ShowWard(CampType camp, SkillInstance? skill);
    /// <summary>Shows that a fighter begins an ultimate.</summary>
    void ShowUltimate(SkillInstance skill);
    /// <summary>Marks the target that the player has picked; null removes the mark.</summary>
    void ShowTarget(RoleBase? role);

    /// <summary>Tells the rest of the game of a moment of the fight.</summary>
    /// <param name="moment">Value of <see cref="GameMsgID"/> or <see cref="EBuffTriggerEnum"/>.</param>
    /// <param name="who">Fighter to whom it has happened; null when it concerns all.</param>
    void Announce(EventId moment, RoleBase? who = null);
    /// <summary>Tells the rest of the game that a side has got its energy for the round.</summary>
    void AnnounceEnergy(CampType camp);
    /// <summary>Ends the fight after the winners have cheered.</summary>
    void OnBattleOver(bool isWin, bool quit);
}

/// <summary>Scene of a fight that isn't shown.</summary>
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
    public void Announce(EventId moment, RoleBase? who) { }
    public void AnnounceEnergy(CampType camp) { }
    public void OnBattleOver(bool isWin, bool quit) { }
}
