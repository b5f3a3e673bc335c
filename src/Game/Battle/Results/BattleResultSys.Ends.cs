namespace Qelmarch.Game;

// Two fights end unlike the others: after the last one of the story nobody cheers, and above the island's last guardian there is only the gull.
public sealed partial class BattleResultSys
{
    [Ref(typeof(ResMonsterInfo))] const uint LastChief = 141098;
    /// <summary>So slowly the white land gets its colours back.</summary>
    const float Dawns = 4;

    bool IsLastOfAll => isWin && fight?.setup.type == BattleType.E_TaskNpc && MapSceneSys.Instance.BattleId == LastChief;
    bool IsAtTheTop => isWin && fight?.setup.type == BattleType.E_HeroTower && MapSceneSys.Instance.BattleId == GameUtil.GetIslandMaxLevel();

    string? LastWord => IsLastOfAll ? "没人喊赢。门口排起了队，一个一个，来领自己的。"
        : IsAtTheTop ? $"{GameUtil.GetIslandMaxLevel()}层都打过来了。上头只有海鸥，你的饼已经在它嘴里。" : null;

    void ShowEnd()
    {
        View.Home.Object.StopTweens();
        View.Home.Object.Active = IsLastOfAll;
        View.Gull.Active = IsAtTheTop;
        if (IsAtTheTop) BattleUISys.ShowStandModel(HeroIslandSys.Gull, View.Gull, isBeaten: false);
        if (!IsLastOfAll) return;
        View.Home.Sprite = BattlePlace.PictureOf(MapSceneSys.FirstMap);
        View.Home.Colour = View.Home.Colour.WithAlpha(0);
        View.Home.Object.Tween.FadeTo(1, Dawns);
    }
}
