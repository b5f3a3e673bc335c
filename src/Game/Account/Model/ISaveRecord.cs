namespace Qelmarch.Game.Account;

/// <summary>One component of the account: a file of its own on the player's disk, named after the class.</summary>
public interface ISaveRecord
{
    GameBaseCS baseCS { get; set; }
}
