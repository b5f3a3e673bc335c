namespace Qelmarch.Game;

/// <summary>The side to which a figure on a map looks.</summary>
public enum EMapDir { center, left, right, top, lefttop, righttop, down, leftdown, rightdown, count }

/// <summary>Movements of figures on a map.</summary>
public enum AnimationType { Idle, Move, Collect, Mine, Jump, Sit }

/// <summary>Names of the clips for each movement and side, such as "run_zuoxia".</summary>
static class MapClips
{
    static readonly string[] Sides = ["shang", "zuo", "you", "shang", "zuoshang", "youshang", "xia", "zuoxia", "youxia"];
    static readonly string[] Deeds = ["idle", "run", "collect", "mine", "jump", "sit"];
    static readonly string[,] Names = new string[Deeds.Length, Sides.Length];

    static MapClips()
    {
        for (int deed = 0; deed < Deeds.Length; deed++)
            for (int side = 0; side < Sides.Length; side++) Names[deed, side] = $"{Deeds[deed]}_{Sides[side]}";
    }

    public static string Of(AnimationType deed, EMapDir side) => deed == AnimationType.Jump ? "jump" : Names[(int)deed, (int)side];
}
