using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>How strong the enemies on a floor of the tower are.</summary>
[ProtoContract]
public sealed class ResEndlessTowerInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(5)] public uint layer;
    /// <summary>Stars of those whose line-up says none; m_ is for plain monsters, b_ for the chief.</summary>
    [ProtoMember(10)] public uint m_star;
    /// <summary>Multiplies what protects them.</summary>
    [ProtoMember(11)] public float m_def;
    /// <summary>Multiplies speed, crit and the like.</summary>
    [ProtoMember(12)] public float m_attr;
    /// <summary>Multiplies what they strike with.</summary>
    [ProtoMember(13)] public float m_dam;
    [ProtoMember(14)] public uint b_star;
    [ProtoMember(15)] public float b_def;
    [ProtoMember(16)] public float b_attr;
    [ProtoMember(17)] public float b_dam;
}

public sealed class ResEndlessTowerData(ResEndlessTowerInfo row)
{
    public readonly ResEndlessTowerInfo data = row;
}
