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
    /// <summary>The player saves energy, and calls for an ultimate only when there is a lot of it.</summary>
    SavedUp,
    /// <summary>Several go on where another has struck, in one round.</summary>
    HandInHand,
    /// <summary>Several strike him by this force, in one round.</summary>
    Power,
    Magic,
}
