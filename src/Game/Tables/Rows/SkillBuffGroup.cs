namespace Qelmarch.Game;

/// <summary>One buff of a skill or of a piece of equipment: when it is laid, on whom, and how strong it is.</summary>
[OpenToScripts]
public sealed class SkillBuffGroup
{
    /// <summary>Rounds of a buff that lasts until something ends it.</summary>
    const int Forever = 999;

    public uint id;
    public EBuffTriggerEnum buff_trigger;
    public TargetRule target_type;
    public EBuffTrigger2Enum target_state;
    /// <summary>Buff that the target must already have; 0 for none.</summary>
    public uint target_state_buff;
    public int target_count;
    public bool isTriggerOne;
    public uint cd;
    public ValueKind buff_type;
    public float buff_value;
    public float value_lvup;
    public uint overlay;
    public bool is_one;
    public int rate;
    public int rate_lvup;
    public bool is_transfer;
    public uint transfer_id;

    /// <summary>Rounds that the buff lasts.</summary>
    public int mRound { get; private set; }
    /// <summary>Sets the rounds; 0 for a buff that lasts until something ends it.</summary>
    public int round { set => mRound = value == 0 ? Forever : value; }

    /// <summary>True when the buff ends after some rounds, and not only when something ends it.</summary>
    public bool IsRound => mRound < 20;
    public bool IsOverlay => overlay != 0;
    public bool IsAdd() => buff_type == ValueKind.Amount;

    [Promised] public float Getvalue(int level) => buff_value + value_lvup * (level - 1);
    [Promised] public float Getrate(int level) => rate + rate_lvup * (level - 1);

    /// <summary>One group for each buff of the line.</summary>
    internal static IEnumerable<SkillBuffGroup> Of(Buff line)
    {
        if (line.ids.Length == 0) yield break;
        string[] ids = line.ids.Split(';'), types = line.types.Split(';'), values = line.values.Split(';');
        for (int i = 0; i < ids.Length; i++)
            yield return new SkillBuffGroup
            {
                id = Cells.UInt(ids[i]),
                buff_trigger = line.trigger,
                target_type = line.tgt_type,
                target_state_buff = line.tgt_state,
                target_count = (int)line.tgt_count,
                isTriggerOne = line.is_one,
                cd = line.cd,
                buff_type = At(types, i) is { } type ? Cells.Kind<ValueKind>(type) : ValueKind.Percent,
                buff_value = At(values, i) is { } value ? Cells.Float(value) : 0,
                overlay = line.overlay,
                is_one = line.is_one,
                rate = line.rate == 0 ? 100 : (int)line.rate,
                is_transfer = line.is_transfer,
                transfer_id = line.transfer_id,
                round = (int)line.round,
            };

        static string? At(string[] pieces, int i) => i < pieces.Length && pieces[i].Length > 0 ? pieces[i] : null;
    }
}
