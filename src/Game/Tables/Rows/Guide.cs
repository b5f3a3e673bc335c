using System.ComponentModel;
using System.Numerics;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A step of a guide: it lights one control of a page and explains it.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGuideInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Control that is lit.</summary>
    [ProtoMember(2), DefaultValue(""), Control] public string func = "";
    [ProtoMember(3), DefaultValue("")] public string guide_content = "";
    /// <summary>Point of a large control that is lit, as shares of its width and height: "0.5;0.5" is the middle. Small controls are lit as a whole.</summary>
    [ProtoMember(4), DefaultValue("")] public string anchor = "";
    /// <summary>Pixels from the point `anchor` to the middle of the light, to the right and up.</summary>
    [ProtoMember(5), DefaultValue("")] public string button_vect = "";
    /// <summary>Pixels from the middle of the light to the text, to the right and up.</summary>
    [ProtoMember(6), DefaultValue("")] public string content_vect = "";
    [ProtoMember(7), Ref(typeof(ResGuideInfo))] public uint next_guide_id;
    /// <summary>Message (GameMsgID) that a tap on the light sends. 0: the tap presses the lit control.</summary>
    [ProtoMember(8)] public int message_id;
}

[OpenToScripts]
public sealed class TabGuideData(ResGuideInfo row)
{
    public readonly ResGuideInfo tab_data = row;
    public readonly string guide_content = row.guide_content;
    public readonly Vector2 anchor = Cells.Point(row.anchor);
    public readonly Vector2 button_vect = Cells.Point(row.button_vect), content_vect = Cells.Point(row.content_vect);
}
