using System.ComponentModel;
using System.Numerics;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A step that shows a new player around.</summary>
[ProtoContract]
public sealed class ResGuideInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string func = "";
    [ProtoMember(3), DefaultValue("")] public string guide_content = "";
    [ProtoMember(4), DefaultValue("")] public string anchor = "";
    [ProtoMember(5), DefaultValue("")] public string button_vect = "";
    [ProtoMember(6), DefaultValue("")] public string content_vect = "";
    [ProtoMember(7), Ref(typeof(ResGuideInfo))] public uint next_guide_id;
    [ProtoMember(8)] public int message_id;
}

public sealed class TabGuideData(ResGuideInfo row)
{
    public readonly ResGuideInfo tab_data = row;
    public readonly string guide_content = row.guide_content;
    /// <summary>Places of the lit spot, of the button that goes on, and of the text.</summary>
    public readonly Vector2 anchor = Cells.Point(row.anchor);
    public readonly Vector2 button_vect = Cells.Point(row.button_vect), content_vect = Cells.Point(row.content_vect);
}
