namespace Qelmarch.Game.Account;

/// <summary>
/// One component of the account: a file of its own on the player's disk, named after the class. Files know fields by their numbers alone, and an old
/// one leaves a new field at its default; so a new field takes a number above all others, and CNetSys.Start.cs gives it what else it begins with.
/// A whole new component would make every older backup incomplete, and those aren't put back.
///
/// Moments are DateTime.ToBinary. last_die_time and spawn_interval are a wait: since when, and for how many seconds. A field that nobody asks for is
/// from an older version, and kept for it.
/// </summary>
public interface ISaveRecord
{
    GameBaseCS baseCS { get; set; }
}
