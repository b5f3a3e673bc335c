using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResItemCardInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string star1_hero = "";
    [ProtoMember(3), DefaultValue("")] public string star2_hero = "";
    [ProtoMember(4), DefaultValue("")] public string star3_hero = "";
    [ProtoMember(5), DefaultValue("")] public string star1_chip = "";
    [ProtoMember(6), DefaultValue("")] public string star2_chip = "";
    [ProtoMember(7), DefaultValue("")] public string star3_chip = "";
    [ProtoMember(8), DefaultValue("")] public string finish_hreb_white = "";
    [ProtoMember(9), DefaultValue("")] public string finish_hreb_green = "";
    [ProtoMember(10), DefaultValue("")] public string finish_hreb_blue = "";
    [ProtoMember(11), DefaultValue("")] public string finish_hreb_purple = "";
    [ProtoMember(12), DefaultValue("")] public string finish_hreb_orange = "";
    [ProtoMember(13), DefaultValue("")] public string finish_food_white = "";
    [ProtoMember(14), DefaultValue("")] public string finish_food_green = "";
    [ProtoMember(15), DefaultValue("")] public string finish_food_blue = "";
    [ProtoMember(16), DefaultValue("")] public string finish_food_purple = "";
    [ProtoMember(17), DefaultValue("")] public string finish_food_orange = "";
    [ProtoMember(18), DefaultValue("")] public string material_white = "";
    [ProtoMember(19), DefaultValue("")] public string material_green = "";
    [ProtoMember(20), DefaultValue("")] public string material_blue = "";
    [ProtoMember(21), DefaultValue("")] public string material_purple = "";
    [ProtoMember(22), DefaultValue("")] public string material_orange = "";
    [ProtoMember(23), DefaultValue("")] public string equip_white = "";
    [ProtoMember(24), DefaultValue("")] public string equip_green = "";
    [ProtoMember(25), DefaultValue("")] public string equip_blue = "";
    [ProtoMember(26), DefaultValue("")] public string equip_purple = "";
    [ProtoMember(27), DefaultValue("")] public string equip_orange = "";
    [ProtoMember(28), DefaultValue("")] public string book_green = "";
    [ProtoMember(29), DefaultValue("")] public string book_blue = "";
    [ProtoMember(30), DefaultValue("")] public string book_purple = "";
    [ProtoMember(31), DefaultValue("")] public string book_orange = "";
}
