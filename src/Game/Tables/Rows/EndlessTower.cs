using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How strong the enemies on a floor of the endless tower are.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEndlessTowerInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(5)] public uint layer;
    /// <summary>Stars of ordinary monsters whose line-up says none.</summary>
    [ProtoMember(10)] public uint m_star;
    /// <summary>Multiplies both defences of ordinary monsters.</summary>
    [ProtoMember(11)] public float m_def;
    /// <summary>Multiplies speed, crit, crit damage, combo and control of ordinary monsters.</summary>
    [ProtoMember(12)] public float m_attr;
    /// <summary>Multiplies both attacks of ordinary monsters.</summary>
    [ProtoMember(13)] public float m_dam;
    /// <summary>Stars of bosses whose line-up says none.</summary>
    [ProtoMember(14)] public uint b_star;
    /// <summary>Multiplies both defences of bosses.</summary>
    [ProtoMember(15)] public float b_def;
    /// <summary>Multiplies speed, crit, crit damage, combo and control of bosses.</summary>
    [ProtoMember(16)] public float b_attr;
    /// <summary>Multiplies both attacks of bosses.</summary>
    [ProtoMember(17)] public float b_dam;
}

[OpenToScripts]
public sealed class ResEndlessTowerData(ResEndlessTowerInfo row)
{
    public readonly ResEndlessTowerInfo data = row;
}
