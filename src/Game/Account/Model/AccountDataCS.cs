using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Name, level, money, medicines that work, advert counters and the weekly sign-in.</summary>
[ProtoContract, OpenToScripts]
public sealed class AccountDataCS : Extensible, ISaveRecord
{
    [ProtoMember(1), DefaultValue("")] public string role_name = "";
    [ProtoMember(2)] public uint level;
    [ProtoMember(3)] public uint exp;
    [ProtoMember(4)] public ulong coin;
    [ProtoMember(5)] public ulong diamond;
    [ProtoMember(6)] public ulong backupflag;
    /// <summary>Number of save files. When fewer are found at a start, some are missing.</summary>
    [ProtoMember(7)] public int file_num;
    [ProtoMember(9), DefaultValue("")] public string playerID = "";
    [ProtoMember(10)] public bool click_mitu_ad;
    [ProtoMember(11)] public List<MedicineOneCS> medicine_lst = [];
    [ProtoMember(12)] public ulong totalRecharge;
    /// <summary>Lost fights of today. Each makes the weakness after a death longer.</summary>
    [ProtoMember(15)] public int dead_count;
    /// <summary>1 when the player has the month card that ends.</summary>
    [ProtoMember(16)] public int card1;
    /// <summary>1 when the player has the permanent month card.</summary>
    [ProtoMember(17)] public int card2;
    /// <summary>1 when the player has the third card, which only pays every day.</summary>
    [ProtoMember(18)] public int card3;
    [ProtoMember(19)] public int platform;
    [ProtoMember(20), DefaultValue("")] public string account = "";
    /// <summary>Time of the last backup.</summary>
    [ProtoMember(21)] public long file_copy_time;
    [ProtoMember(22)] public bool is_adult;
    [ProtoMember(23)] public bool check_realname;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    /// <summary>Adverts watched today.</summary>
    [ProtoMember(31)] public int total_day_ad;
    /// <summary>Adverts left for today.</summary>
    [ProtoMember(32)] public int ad_last_num;
    /// <summary>Adverts watched ever.</summary>
    [ProtoMember(33)] public int total_ads;
    /// <summary>Adverts left for today, here and in the fields below: one for each <see cref="AdType"/>.</summary>
    [ProtoMember(34)] public int weak_last_adnum;
    [ProtoMember(35)] public int speed_up_last_adnum;
    [ProtoMember(36)] public int wash_last_adnum;
    [ProtoMember(37)] public int god_last_adnum;
    [ProtoMember(38)] public int mijing_last_adnum;
    [ProtoMember(39)] public int chip_last_adnum;
    [ProtoMember(40)] public int enhance_last_adnum;
    [ProtoMember(41)] public int dubo_last_adnum;
    [ProtoMember(42)] public int expup_last_adnum;
    [ProtoMember(43)] public int shop_refresh_last_adnum;
    [ProtoMember(44)] public int online_reward_last_adnum;
    [ProtoMember(45)] public int xiulian_reward_last_adnum;
    [ProtoMember(46)] public int gold_reward_last_adnum;
    [ProtoMember(47)] public int diamond_reward_last_adnum;
    [ProtoMember(48)] public int discount_last_adnum;
    [ProtoMember(49)] public int fireroad_last_adnum;
    /// <summary>Signed days of the current round of seven.</summary>
    [ProtoMember(50)] public int weeksignday;
    /// <summary>Date of the last sign-in, in three fields.</summary>
    [ProtoMember(51)] public int weeksignday_year;
    [ProtoMember(52)] public int weeksignday_month;
    [ProtoMember(53)] public int weeksignday_day;
    [ProtoMember(56)] public int offline_treasure_last_adnum;
    [ProtoMember(57)] public int offline_endlesstower_last_adnum;
    [ProtoMember(58)] public int offline_secretmap_last_adnum;
}

/// <summary>A medicine that works now.</summary>
[ProtoContract, OpenToScripts]
public sealed class MedicineOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public long last_die_time;
    [ProtoMember(3)] public uint spawn_interval;
}
