namespace Qelmarch.Game;

/// <summary>Regions on the map of the world. <see cref="WorldMapSys.GetAreaMapId"/> knows their maps.</summary>
public enum WorldArea
{
    MeiYaShan, ZhouPengDu, ChenChuanTan, LiangQingDu, CuTanWan, XuanDengZhan, FengZhengDian, WuZiYuan, JieGuangSi,
    TuoLingJing, ShaiShuPo, JunZiGou, XiuShuiZhai, BanQiaoZhen, QiPanTian, GengGuLing, TangYuanLing, DaoYingHu,
    Count,
}
