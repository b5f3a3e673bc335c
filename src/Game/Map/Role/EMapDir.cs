namespace Qelmarch.Game;

/// <summary>Where somebody on a map looks.</summary>
public enum EMapDir { center, left, right, top, lefttop, righttop, down, leftdown, rightdown, count }

/// <summary>What somebody on a map does.</summary>
public enum AnimationType { Idle, Move, Collect, Mine, Sit, Jump }

/// <summary>The clips that figures have for what they do on maps, "run_zuoxia".</summary>
static class MapClips
{
    static readonly string[] Sides = ["shang", "zuo", "you", "shang", "zuoshang", "youshang", "xia", "zuoxia", "youxia"];
    static readonly string[] Deeds = ["idle", "run", "collect", "mine", "sit"];
    static readonly string[,] Names = new string[Deeds.Length, Sides.Length];

    static MapClips()
    {
        for (int deed = 0; deed < Deeds.Length; deed++)
            for (int side = 0; side < Sides.Length; side++) Names[deed, side] = $"{Deeds[deed]}_{Sides[side]}";
    }

    public static string Of(AnimationType deed, EMapDir side) => deed == AnimationType.Jump ? "jump" : Names[(int)deed, (int)side];
}
