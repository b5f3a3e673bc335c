namespace Qelmarch.Game;

// States that buffs put a fighter into, and their effects on the screen.
public sealed partial class BuffManager
{
    delegate ref int Counter(ERoleState states);

    const uint Silenced = 12010011, Taunted = 13010011;

    static readonly Dictionary<uint, Counter> States = new()
    {
        [Silenced] = static states => ref states.noskill,
        [12010012] = static states => ref states.noattack,
        [12010013] = static states => ref states.nophase,
        [Taunted] = static states => ref states.joked,
        [13010012] = static states => ref states.mess,
        [13010013] = static states => ref states.immuneneg,
        [13010014] = static states => ref states.immunefly,
        [13010015] = static states => ref states.immunedown,
        [13010016] = static states => ref states.immuneback,
        [13010017] = static states => ref states.immunecontrol,
        [14010001] = static states => ref states.bouncehurt,
        [14010002] = static states => ref states.bouncecontrol,
        [14010003] = static states => ref states.bounceneg,
        [14010004] = static states => ref states.immunemagic,
        [14010005] = static states => ref states.immuneattack,
        [14010006] = static states => ref states.immunebreak,
        [14010007] = static states => ref states.forbidcure,
        [14010008] = static states => ref states.forbid2hp,
    };

    /// <summary>Number of buffs that show each effect, by the effect's id.</summary>
    readonly Dictionary<uint, int> effects = [];

    /// <summary>Buff that forbids ultimates; null when there is none.</summary>
    public BuffBase? Silence => bufflist.Find(static buff => HasEffect(buff, Silenced));

    /// <param name="by">1 when the buff begins, -1 when it ends.</param>
    void ChangeStates(BuffBase buff, int by)
    {
        foreach (BuffEffect effect in buff.row.data.effect)
        {
            if (States.TryGetValue(effect.id, out Counter? counter)) counter(role.hurt.stateNeg) += by;
            if (effect.id == Taunted) role.target.forcedTarget = bufflist.FindLast(static carried => HasEffect(carried, Taunted))?.caster;
        }
    }

    static bool HasEffect(BuffBase buff, uint effect) => buff.row.data.effect.Exists(state => state.id == effect);

    /// <summary>Shows the effect of a buff once, however many buffs share it. Buffs without an effect are heard.</summary>
    void KeepEffect(BuffBase buff)
    {
        uint id = buff.row.data.buff_fx;
        if (id == 0)
        {
            bool helps = buff.row.type == BuffTypeEnum.E_Buff && buff.group.buff_value >= 0;
            if (!buff.row.data.no_show_name) role.battle.scene.PlaySound(helps ? Sounds.Stronger : Sounds.Weaker);
            return;
        }
        effects[id] = effects.GetValueOrDefault(id) + 1;
        if (effects[id] == 1) role.battle.scene.KeepEffect(role, id);
    }

    void DropEffect(BuffBase buff)
    {
        uint id = buff.row.data.buff_fx;
        if (id == 0) return;
        effects[id]--;
        if (effects[id] == 0) role.battle.scene.DropEffect(role, id);
    }
}
