namespace Qelmarch.Game;

/// <summary>
/// A save record: a part of the account with a file of its own, named after its class.
/// </summary>
/// <remarks>
/// Files know fields by their numbers alone. A new field takes a number above all others. Older files leave it at its default;
/// CNetSys.Start.cs sets another first value. A new record would make older backups incomplete, so that they couldn't be restored. Without one of
/// the old ones, every account would count as incomplete.
/// Moments are DateTime.ToBinary. last_die_time and spawn_interval are the start of a wait and its length in seconds.
/// Fields that the game doesn't read belong to older versions.
/// </remarks>
public interface ISaveRecord
{
    GameBaseCS baseCS { get; set; }
}
