using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Fighter of a running fight. Its parts are updated in each step.</summary>
public sealed partial class RoleBase
{
    public readonly BattleSys battle;
    public readonly uint resId;
    public readonly ulong longId;
    public readonly int station;
    public readonly CampType camp;
    public readonly SexEnum sex;
    /// <summary>Factor of the figure's size.</summary>
    public readonly int scale;
    public readonly ResHeroData row;
    /// <summary>Force of the fighter's hits.</summary>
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

    /// <summary>Sets up the fighter with attributes, skills and worn effects.</summary>
    public RoleBase(BattleSys battle, CampType camp, CSTeamOne entry)
    {
        (this.battle, this.camp) = (battle, camp);
        (resId, longId, station, scale) = (entry.id, entry.longId, entry.station, Math.Max(entry.scale, 1));
        row = TableResMgr.GetRecordById<ResHeroData>(resId) ?? throw new ArgumentException($"There is no hero {resId}.");
        sex = row.data.sex;
        FighterStart start = entry.start ?? throw new ArgumentException($"{resId} comes without strength.");
        feature = start.feature;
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
        data = new(this, entry.hero, start);
        skills.LoadSkill(start.artSkill);
    }

    /// <summary>Position of the fighter's station, in units of the field.</summary>
    public Vector2 StandPosition { get; }
    /// <summary>Present position of the feet, in units of the field.</summary>
    public Vector2 Position { get; set; }
    /// <summary>Height of the ground below the fighter, where the shadow lies.</summary>
    public float GroundY => Math.Min(Position.Y, state.GroundY);

    /// <summary>Draw order at the station: lower rows and rear columns are drawn later.</summary>
    public int StandingOrder => BattleField.Column(station) + BattleField.Row(station) * 10 + 10;
    /// <summary>Present draw order; attackers are drawn before their targets.</summary>
    public int SortingOrder { get; set; }
    /// <summary>True while a confused fighter attacks the own side and looks the other way.</summary>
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
