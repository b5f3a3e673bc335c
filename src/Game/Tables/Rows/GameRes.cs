using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Effects, sounds and pictures that other tables and the code name by number.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGameResInfo : Extensible
{
    /// <summary>Sounds.cs lists the sounds that are tuned, vary or lower the music, by this number.</summary>
    [ProtoMember(1)] public uint id;
    /// <summary>Bundle that holds the asset: its folder.</summary>
    [ProtoMember(2), DefaultValue("")] public string path = "";
    [ProtoMember(3), DefaultValue(""), Asset(BundleColumn = nameof(path))] public string name = "";
    [ProtoMember(4), DefaultValue(""), Promised] public string suffix = "";
    /// <summary>Note for people who look for an effect or sound in this table.</summary>
    [ProtoMember(5), DefaultValue(""), Promised] public string desc = "";
    /// <summary>Point of the figure at which the effect is shown; empty for the body.</summary>
    [ProtoMember(6), DefaultValue(""), Kind(typeof(E_RolePos))] public string pos = "";
    /// <summary>Factor for the size; 0 counts as 1.</summary>
    [ProtoMember(7)] public float scale;
    /// <summary>Drawing order: a larger number lies in front. 0 for the usual order of effects.</summary>
    [ProtoMember(8)] public uint layer;
    /// <summary>Units above the point `pos`.</summary>
    [ProtoMember(9)] public float offsetY;
    /// <summary>Units to the right of the point `pos`.</summary>
    [ProtoMember(10)] public float offsetX;
    /// <summary>Factor for the height; 0 for that of `scale`.</summary>
    [ProtoMember(11)] public float scale_y;
}

/// <summary>Points of a figure at which effects and texts are shown.</summary>
public enum E_RolePos { E_Head, E_Body, E_Shadow, E_Front, E_Foot, E_BloodBar, E_FrontFoot }

[OpenToScripts]
public sealed class TabGameResData(ResGameResInfo row)
{
    public readonly ResGameResInfo tab_data = row;
    public readonly string res_path = row.path;
    public readonly string res_name = row.name;
    public readonly string suffix = row.suffix;
    public readonly string desc = row.desc;
    public readonly E_RolePos pos = ParseRolePos(row.pos);
    public readonly int layer = (int)row.layer;
    public readonly float scale = row.scale > 0 ? row.scale : 1;
    public readonly float scale_y = FirstPositive(row.scale_y, row.scale);

    public static E_RolePos ParseRolePos(string text)
    {
        int place = Array.IndexOf(Enum.GetNames<E_RolePos>(), text);
        return place >= 0 ? (E_RolePos)place : E_RolePos.E_Body;
    }

    static float FirstPositive(float own, float common)
    {
        if (own > 0) return own;
        return common > 0 ? common : 1;
    }
}
