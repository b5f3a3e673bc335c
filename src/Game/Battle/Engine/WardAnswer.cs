namespace Qelmarch.Game;

/// <summary>What ends a ward while its bearer stands.</summary>
public enum WardAnswer
{
    None,
    /// <summary>The ultimate of somebody who knows it.</summary>
    Ultimate,
    /// <summary>It strikes, and finds only one of ours where it does.</summary>
    Spread,
    /// <summary>The player sends everybody to others, and nobody touches him for a whole round.</summary>
    LeftAlone,
    /// <summary>Nobody of ours uses his ultimate for a whole round; then the player calls for one.</summary>
    HeldBack,
    /// <summary>Everybody is sent to somebody, and several go on where another has struck, in one round.</summary>
    HandInHand,
    /// <summary>Everybody is sent to somebody, and several strike him by this force, in one round.</summary>
    Power,
    Magic,
    /// <summary>The same, and some of them strike by one force, some by the other.</summary>
    BothForces,
}
