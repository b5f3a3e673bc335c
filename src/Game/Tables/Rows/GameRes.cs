using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Effects, sounds and other things that are made from a prefab of some bundle.</summary>
[ProtoContract]
public sealed class ResGameResInfo
{
    /// <summary>Of a sound: Sounds.cs says which are tuned, vary, or make the music step back.</summary>
    [ProtoMember(1)] public uint id;
    /// <summary>Where it lies: the folder before its name.</summary>
    [ProtoMember(2), DefaultValue("")] public string path = "";
    [ProtoMember(3), DefaultValue(""), Asset(BundleColumn = nameof(path))] public string name = "";
    [ProtoMember(4), DefaultValue(""), Promised] public string suffix = "";
    /// <summary>For whoever looks for it here.</summary>
    [ProtoMember(5), DefaultValue(""), Promised] public string desc = "";
    [ProtoMember(6), DefaultValue(""), Kind(typeof(E_RolePos))] public string pos = "";
    /// <summary>0 is 1.</summary>
    [ProtoMember(7)] public float scale;
    /// <summary>How far in front it is; 0: as others.</summary>
    [ProtoMember(8)] public uint layer;
    /// <summary>From where it hangs, in units.</summary>
    [ProtoMember(9)] public float offsetY;
    [ProtoMember(10)] public float offsetX;
    /// <summary>Its height, where it isn't that of scale.</summary>
    [ProtoMember(11)] public float scale_y;
}

/// <summary>Where on a figure something hangs.</summary>
public enum E_RolePos { E_Head, E_Body, E_Shadow, E_Front, E_Foot, E_BloodBar, E_FrontFoot }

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
    /// <summary>A row that gives only one scale has it both ways.</summary>
    public readonly float scale_y = row.scale_y > 0 ? row.scale_y : row.scale > 0 ? row.scale : 1;

    public static E_RolePos ParseRolePos(string text) =>
        Array.IndexOf(Enum.GetNames<E_RolePos>(), text) is >= 0 and var place ? (E_RolePos)place : E_RolePos.E_Body;
}
