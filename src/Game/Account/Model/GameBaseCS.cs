using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Header of every save record: its player, the version that wrote it, and the digest that shows damage.</summary>
[ProtoContract, OpenToScripts]
public sealed class GameBaseCS : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string playerID = "";
    /// <summary>Key with which the digest is encrypted.</summary>
    [ProtoMember(2), DefaultValue("")] public string key = "";
    /// <summary>Class of the record, which shows when its file lies in the place of another one. Older files may have another text here.</summary>
    [ProtoMember(3), DefaultValue("")] public string true_uuid = "";
    /// <summary>Random text without a meaning.</summary>
    [ProtoMember(4), DefaultValue("")] public string false_uuid = "";
    [ProtoMember(5), DefaultValue("")] public string file_version = "";
    [ProtoMember(6), DefaultValue("")] public string package_name = "";
    /// <summary>When the record was saved.</summary>
    [ProtoMember(7)] public long cache_time;
    /// <summary>Encrypted digest of the record; empty while it is computed.</summary>
    [ProtoMember(8), DefaultValue("")] public string md5 = "";
    [ProtoMember(9)] public bool global_time;
    /// <summary>When the game that saved the record was started.</summary>
    [ProtoMember(10)] public long login_time;
}
