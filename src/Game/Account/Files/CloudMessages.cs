using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Messages between the game and the save server, besides the parts of the save.</summary>
public enum LoginCmdCode
{
    CS_LOGIN_REQ = 80001,
    CS_LOGIN_RES = 80002,
    CS_REGISTER_REQ = 81001,
    CS_REGISTER_RES = 81002,
    /// <summary>Part of the protocol, but never sent.</summary>
    CS_DISCONNECT_REQ = 82001,
    CS_DISCONNECT_RES = 82002,
    /// <summary>A log-in that only asks whether the server would accept an upload.</summary>
    CS_CHECK_REQ = 83001,
    CS_CHECK_RES = 83002,
    /// <summary>A log-in that only asks whether the server would send a save.</summary>
    CS_CHECKDOWNLOAD_REQ = 83003,
    CS_CHECKDOWNLOAD_RES = 83004,
}

/// <summary>Messages for a part of the save: to the server, the server's answer, and back from the server.</summary>
/// <param name="stem">What their names have in common.</param>
public sealed record SaveCmdCode(Type record, string stem, int code)
{
    public const int CS_GAME_DOWNLOAD_REQ = 19999, CS_GAME_DOWNLOAD_RES = 20000;

    /// <summary>Message that uploads the part.</summary>
    public int SaveReq => code + 1;
    /// <summary>The server's answer to an upload.</summary>
    public int SaveRes => code + 2;
    /// <summary>Message that brings the part back.</summary>
    public int DownloadRes => code + 3;

    /// <summary>All parts that are sent, in the order of the upload. A download has as many.</summary>
    public static readonly IReadOnlyList<SaveCmdCode> All =
    [
        new(typeof(AccountDataCS), "ACCOUNT", 20000), new(typeof(AccountRecordCS), "ACCOUNTRECORD", 20100),
        new(typeof(ItemCs), "BAG", 20200), new(typeof(BossSpawnCS), "BOSSSPAWN", 20400),
        new(typeof(CopyMapCS), "COPYMAP", 20500), new(typeof(EnrollRefreshCS), "ENROLLREFRESH", 20600),
        new(typeof(EquipCs), "EQUIP", 20700), new(typeof(GameCfgCS), "GAMECFG", 20800),
        new(typeof(GameRecordCS), "GAMERECORD", 20900), new(typeof(HeroDataCS), "HERO", 21000),
        new(typeof(RoleSpawnCS), "ROLESPAWN", 21300), new(typeof(ShopRefreshCs), "SHOPREFRESH", 21400),
        new(typeof(TaskListCS), "TASKLIST", 21500), new(typeof(GrowUpWelfCs), "GROWUPWELF", 21600),
        new(typeof(StoreReceiptCS), "STORERECEIPT", 21800), new(typeof(PurgatoryCs), "PURGATORY", 21700),
    ];

    /// <summary>Name of the server's answer to an upload or a download.</summary>
    public static string NameOf(int answer) =>
        All.FirstOrDefault(part => part.SaveRes == answer) is { } part ? $"CS_{part.stem}_SAVE_RES" : nameof(CS_GAME_DOWNLOAD_RES);
}

[ProtoContract]
public sealed class LoginReqCs
{
    [ProtoMember(1), DefaultValue("")] public string account = "";
    [ProtoMember(2), DefaultValue("")] public string pwd = "";
}

[ProtoContract]
public sealed class RegisterReqCs
{
    [ProtoMember(1), DefaultValue("")] public string account = "";
    [ProtoMember(2), DefaultValue("")] public string pwd = "";
    [ProtoMember(3), DefaultValue("")] public string identify = "";
}

[ProtoContract]
public sealed class CommonReqCs
{
    [ProtoMember(1), DefaultValue("")] public string account = "";
}

[ProtoContract]
public sealed class CommonResCS
{
    /// <summary>1 when the request has succeeded.</summary>
    [ProtoMember(1)] public uint result;
    [ProtoMember(2)] public uint errcode;
    /// <summary>Time of the server; after an upload, that of the last backup.</summary>
    [ProtoMember(3), DefaultValue("")] public string time = "";
}

// Messages and numbers of the protocol that the game doesn't use. Scripts can.

[ProtoContract, OpenToScripts]
public sealed class NameCheckReq : Extensible
{
    [ProtoMember(1, IsRequired = true)] public string name = "";
}

[ProtoContract, OpenToScripts]
public sealed class NameCheckResp : Extensible
{
    [ProtoMember(1, IsRequired = true)] public bool isExist;
}

[ProtoContract, OpenToScripts]
public sealed class SayHelloReq : Extensible
{
    [ProtoMember(1, IsRequired = true)] public string content = "";
}

[ProtoContract, OpenToScripts]
public sealed class SayHelloResp : Extensible
{
    [ProtoMember(1, IsRequired = true)] public string speaker = "";
    [ProtoMember(2, IsRequired = true)] public string content = "";
}

[ProtoContract, OpenToScripts]
public sealed class IdTypeItem : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint type;
}

public enum BattleSvrCmd { CS_MSGID_BATTLE_READY = 1, CS_MSGID_BATTLE_ROUND }

public enum EBatEvent { E_BeDamage = 1, E_BatStart, E_RoundStart }

public enum ErrCodeDefine { ERR_SYSTEM_SERVER_OBJ_NULL = 10001 }
