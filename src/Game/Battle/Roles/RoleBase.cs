using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One fighter as the rules know him. He does nothing by himself: each step of the fight moves him on.</summary>
public sealed partial class RoleBase
{
    public readonly BattleSys battle;
    public readonly uint resId;
    public readonly ulong longId;
    public readonly int station;
    public readonly CampType camp;
    public readonly SexEnum sex;
    /// <summary>Size of the figure.</summary>
    public readonly int scale;
    public readonly ResHeroData row;
    /// <summary>The force by which he strikes.</summary>
    public readonly FeatureEnum feature;

    public readonly RoleData data;
    public readonly RoleHurt hurt;
    public readonly RoleState state;
    public readonly RoleSkill skills;
    public readonly RoleTarget target;
    public readonly RoleAttack attack;
    public readonly RoleTrigger trigger;
    public readonly BuffManager buffs;

    readonly BundleClips clips;

    /// <summary>Comes onto the field with whatever he has learned and put on.</summary>
    public RoleBase(BattleSys battle, CampType camp, CSTeamOne entry)
    {
        (this.battle, this.camp) = (battle, camp);
        (resId, longId, station, scale) = (entry.id, entry.longId, entry.station, Math.Max(entry.scale, 1));
        row = TableResMgr.GetRecordById<ResHeroData>(resId) ?? throw new ArgumentException($"There is no hero {resId}.");
        sex = row.data.sex;
        feature = MainPlayerSys.GetHeroFeature(resId);
        clips = new($"animations/{row.source_name}");
        Position = StandPosition = BattleField.Place(camp, (BattlePosEnum)station);
        SortingOrder = StandingOrder;

        buffs = new(this);
        state = new(this);
        hurt = new(this);
        skills = new(this);
        trigger = new(this);
        target = new(this);
        attack = new(this);
        data = RoleData.Build(this, entry);
        skills.LoadSkill();
    }

    /// <summary>His place on the field, and where he is now; his feet, in units.</summary>
    public Vector2 StandPosition { get; }
    public Vector2 Position { get; set; }
    /// <summary>Where his shadow lies: below him while he flies.</summary>
    public float GroundY => Math.Min(Position.Y, state.GroundY);

    /// <summary>Whoever stands lower and farther back is drawn later.</summary>
    public int StandingOrder => BattleField.Column(station) + BattleField.Row(station) * 10 + 10;
    /// <summary>While he strikes he may stand before others.</summary>
    public int SortingOrder { get; set => field = value > 0 ? value : field; }
    /// <summary>Looks the other way: he has lost his bearings.</summary>
    public bool IsFlipped { get; set; }

    public bool IsMainRole => row.is_main;
    public bool IsEnemy => camp == CampType.E_RED;
    public CampType OtherCamp => BattleField.Opposite(camp);
    public BattleTeam Team => battle.GetTeam(camp);

    public float ClipSeconds(string clip) => clips.SecondsOf(clip);

    public bool IsIdle => IsDead || state.One == ERoleOneState.Normal && !attack.IsAttack;
    public bool IsBurning => buffs.FindBuffById(BuffIds.Burning) != null;
    public bool IsPoisoned => buffs.FindBuffById(BuffIds.Poison) != null;
    public bool IsBleeding => buffs.FindBuffById(BuffIds.Bleeding) != null;
}
