using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Shows a fight: the rules say what happens, the scene what it looks and sounds like.</summary>
public sealed partial class BattleScene
{
    /// <summary>Real seconds from the last hit until the winners cheer.</summary>
    const float CheerDelay = .45f;
    /// <summary>Real seconds for which only the beaten boss and the hero who felled it are seen.</summary>
    const float CloseUpSeconds = .45f;
    /// <summary>How dark the rest of the field is during that, from 0 to 1.</summary>
    const float CloseUpDarkness = .8f;
    /// <summary>How dark the field is behind a portrait, from 0 to 1.</summary>
    const float PortraitDarkness = .5f;

    readonly BattlePlace ground;
    readonly BattleEffects effects;
    readonly FlyingTexts texts;
    readonly Afterimages afterimages;
    readonly TurnMark turn;
    readonly BrushStroke stroke;
    readonly BattleSounds sounds = new();
    readonly BattlePace pace;
    readonly List<BattleFigure> figures = [];
    readonly Dictionary<RoleBase, BattleFigure> byRole = [];
    /// <summary>Fighter who began the latest skill.</summary>
    BattleFigure? striker;
    /// <summary>Fighter who fell last; null when none has fallen.</summary>
    BattleFigure? lastDead;
    /// <summary>True once the last hit is shown.</summary>
    bool hasEnded;
    double cheerAt, closeUpEnds;

    public BattleScene(uint mapId, BattlePace pace)
    {
        this.pace = pace;
        ground = BattlePlace.Create(mapId);
        effects = new(ground.Object);
        texts = new(ground.Object, Eye, figures);
        afterimages = new(ground.Object);
        turn = new SceneObject("Turn", ground.Object).Add<TurnMark>();
        stroke = new SceneObject("Stroke", ground.Object).Add<BrushStroke>();
    }

    /// <summary>Set while the page of the fight is open.</summary>
    public BattleHud? Hud { get; set; }
    public IReadOnlyList<BattleFigure> Figures => figures;
    public BattleCamera Eye => ground.Eye;
    /// <summary>Called at the end of the fight. Says whether it was won, and whether it was broken off.</summary>
    public Action<bool, bool>? Over { get; set; }

    /// <summary>How close the fight is to its end, from 0 to 1.</summary>
    public float Seriousness => 1 - Math.Min(HealthOf(isEnemy: false), HealthOf(isEnemy: true));

    /// <summary>True when all fighters are painted.</summary>
    public bool IsReady => figures.TrueForAll(static figure => figure.Movements.IsReady);

    bool IsCloseUp => Clock.SinceStart < closeUpEnds;

    /// <summary>The shown fight; null until the first fighter is added.</summary>
    BattleSys? Battle => figures.FirstOrDefault()?.Role.battle;

    public void Add(RoleBase role)
    {
        var figure = new BattleFigure(role, ground.Object, afterimages, Eye);
        figures.Add(figure);
        byRole.Add(role, figure);
        effects.Keep(role.row.data.own_fx, figure);
        if (!role.IsEnemy) effects.Keep(BattleUISys.ShownGongEffect(role.resId), figure);
        // Team skills are cast first, and with a portrait.
        foreach (SkillInstance skill in role.skills.mSkillList) if (skill.ward != 0) BattleHud.ExpectSplash(skill);
        Frame();
    }

    /// <summary>Points the camera at all fighters. Their size is known once they are painted.</summary>
    public void Frame()
    {
        (Vector2 Low, Vector2 High)[] rooms = [.. figures.Select(static figure => figure.Room)];
        Eye.Frame(rooms.Select(static room => room.Low).Aggregate(Vector2.Min), rooms.Select(static room => room.High).Aggregate(Vector2.Max), rooms.Length);
    }

    /// <summary>Called once a frame, after the rules.</summary>
    public void Follow()
    {
        foreach (BattleFigure figure in figures)
        {
            figure.Follow();
            if (Hud != null) figure.Movements.Keep();
            // A target that leaves its station doesn't leave the ultimate's effect behind.
            RoleBase role = figure.Role;
            bool isAway = role.attack.IsAttack && role.Position != role.StandPosition;
            if (isAway && ultimate?.skillTargets.Contains(role) == true) MakeWay();
        }
        if (Battle?.batState == BattleState.E_Result) End();
        turn.Follow(FindActor());
        effects.Follow();
        texts.Fly();
        afterimages.Fade();
        float darkness = pace.IsPresenting ? PortraitDarkness : 0;
        ground.Darkness = IsCloseUp ? CloseUpDarkness : darkness;
        Hud?.Follow();
    }

    /// <summary>Fighter who attacks or is next; null when no turn is to come.</summary>
    BattleFigure? FindActor()
    {
        if (IsCloseUp) return null;
        if (striker?.Role.attack.IsAttack == true) return striker;
        RoleBase? next = Battle?.batState == BattleState.E_Update ? Battle.UpNext : null;
        return next == null ? null : byRole.GetValueOrDefault(next);
    }

    public void Leave() => ground.Object.Destroy();

    /// <summary>Enemy under a point of the screen, or the one nearest to it; null when none is near.</summary>
    public RoleBase? EnemyAt(Vector2 pixel)
    {
        const float Near = 1.3f;
        Vector2 at = ground.Eye.Camera.ToWorld(pixel);
        BattleFigure? nearest = null;
        float least = Near;
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role is { IsEnemy: false } or { IsDead: true }) continue;
            float distance = figure.DistanceTo(at);
            if (distance > least) continue;
            // Of two figures under the point, the one in front is meant.
            if (distance == least && nearest != null && figure.Order <= nearest.Order) continue;
            nearest = figure;
            least = distance;
        }
        return nearest?.Role;
    }

    /// <summary>Shows the last fighter fall, then lets the winners cheer once they are back at their stations.</summary>
    void End()
    {
        if (!hasEnded)
        {
            hasEnded = true;
            cheerAt = Clock.SinceStart + CheerDelay;
            Hud?.ClearHints();
            if (lastDead is { Role: { IsDead: true, battle: var battle } })
            {
                if (battle.IsWin && battle.setup is BattlePlan { HasChief: true }) ShowLastHit(lastDead);
                else Eye.LeanTo(lastDead.Point(E_RolePos.E_Body));
            }
        }
        if (Clock.SinceStart < cheerAt) return;
        foreach (BattleFigure figure in figures)
        {
            figure.StandsOut = false;
            if (figure.Role is { IsDead: false, IsIdle: true } role && role.IsEnemy != role.battle.IsWin) figure.Cheer();
        }
    }

    /// <summary>Shows the beaten boss and the hero who felled it before everything else.</summary>
    void ShowLastHit(BattleFigure boss)
    {
        closeUpEnds = Clock.SinceStart + CloseUpSeconds;
        cheerAt += CloseUpSeconds;
        boss.StandsOut = true;
        if (boss.Role.target.attacker is { IsEnemy: false } hero && byRole.TryGetValue(hero, out BattleFigure? victor)) victor.StandsOut = true;
        Vector2 at = boss.Point(E_RolePos.E_Body);
        Eye.LeanTo(at, CloseUpSeconds);
        stroke.Draw(at, BattleField.Back(CampType.E_RED));
        sounds.Play(Sounds.LastBlow);
        Hud?.Veil(CloseUpSeconds);
    }

    /// <summary>Share of its health that a side has left.</summary>
    float HealthOf(bool isEnemy)
    {
        long health = 0, full = 1;
        foreach (BattleFigure figure in figures)
        {
            if (figure.Role.IsEnemy != isEnemy) continue;
            health += figure.Role.data.mHp;
            full += figure.Role.data.CurrentMaxhp;
        }
        return Math.Min(health / (float)full, 1);
    }
}
