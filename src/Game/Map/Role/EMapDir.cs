namespace Qelmarch.Game;

/// <summary>The side to which a figure on a map looks: 1 is left and 2 right, up adds 3 and down adds 6.</summary>
public enum EMapDir { center, left, right, top, lefttop, righttop, down, leftdown, rightdown, count }

/// <summary>Movements of figures on a map.</summary>
public enum AnimationType { Idle, Move, Collect, Mine, Jump, Sit }

/// <summary>Names of the clips for each movement and side, such as "run_zuoxia".</summary>
static class MapClips
{
    /// <summary>In the order of <see cref="EMapDir"/>.</summary>
    static readonly string[] Sides = ["shang", "zuo", "you", "shang", "zuoshang", "youshang", "xia", "zuoxia", "youxia"];
    /// <summary>In the order of <see cref="AnimationType"/>.</summary>
    static readonly string[] Movements = ["idle", "run", "collect", "mine", "jump", "sit"];
    /// <summary>Put together once, because figures ask in every frame.</summary>
    static readonly string[,] Names = new string[Movements.Length, Sides.Length];

    static MapClips()
    {
        for (int movement = 0; movement < Movements.Length; movement++)
            for (int side = 0; side < Sides.Length; side++) Names[movement, side] = $"{Movements[movement]}_{Sides[side]}";
    }

    /// <summary>Jumps look the same from all sides.</summary>
    public static string Of(AnimationType movement, EMapDir side) => movement == AnimationType.Jump ? "jump" : Names[(int)movement, (int)side];
}
