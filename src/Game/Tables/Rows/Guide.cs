using System.ComponentModel;
using System.Numerics;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A step that shows a new player around.</summary>
[ProtoContract]
public sealed class ResGuideInfo
{
    [ProtoMember(1)] public uint id;
    /// <summary>What is lit.</summary>
    [ProtoMember(2), DefaultValue(""), Control] public string func = "";
    [ProtoMember(3), DefaultValue("")] public string guide_content = "";
    /// <summary>The lit point of it, as a share of its size; 0.5;0.5 is the middle.</summary>
    [ProtoMember(4), DefaultValue("")] public string anchor = "";
    /// <summary>The way from there to the middle of the light.</summary>
    [ProtoMember(5), DefaultValue("")] public string button_vect = "";
    /// <summary>The way from the light to the text.</summary>
    [ProtoMember(6), DefaultValue("")] public string content_vect = "";
    [ProtoMember(7), Ref(typeof(ResGuideInfo))] public uint next_guide_id;
    /// <summary>What a tap on the light tells the pages. 0: it is a tap on what is lit.</summary>
    [ProtoMember(8)] public int message_id;
}

public sealed class TabGuideData(ResGuideInfo row)
{
    public readonly ResGuideInfo tab_data = row;
    public readonly string guide_content = row.guide_content;
    /// <summary>The lit point of the control, as a share of its size.</summary>
    public readonly Vector2 anchor = Cells.Point(row.anchor);
    /// <summary>The way from there to the middle of the light, and on to the text.</summary>
    public readonly Vector2 button_vect = Cells.Point(row.button_vect), content_vect = Cells.Point(row.content_vect);
}
