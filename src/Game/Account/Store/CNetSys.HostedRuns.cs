/*
 * Maps each kind of booked run to its own fields in the growth record, so that callers can work
 * with one array of counts and one set of references. The counts are copied out and written back
 * as a whole, so a changed array has no effect until it is set again. The times and the state are
 * reached by reference instead, and a write there changes the record at once. Nothing here saves
 * the record or tells a page; that is left to the caller.
 */
namespace Qelmarch.Game;

// Booked runs in the save record, which has separate fields for each kind.
public sealed partial class CNetSys
{
    /// <summary>Booked runs of a kind, in the order of <see cref="StartHost"/>.</summary>
    public uint[] GetHostedRuns(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure =>
        [
            growUpWelfCS.offline_treasure_white_count, growUpWelfCS.offline_treasure_green_count, growUpWelfCS.offline_treasure_blue_count,
        ],
        ETrusteeshipType.EndlessTower => [growUpWelfCS.offline_endlesstower_count],
        _ =>
        [
            growUpWelfCS.offline_secretmap1_normal_count, growUpWelfCS.offline_secretmap1_boss_count,
            growUpWelfCS.offline_secretmap2_normal_count, growUpWelfCS.offline_secretmap2_boss_count,
            growUpWelfCS.offline_secretmap3_normal_count, growUpWelfCS.offline_secretmap3_boss_count,
            growUpWelfCS.offline_secretmap4_normal_count, growUpWelfCS.offline_secretmap4_boss_count,
        ],
    };

    /// <summary>
    /// Needs the array in the order that GetHostedRuns returns, with at least 3, 1 or 8 entries. A
    /// shorter one throws after the first fields were already written. A kind without a case
    /// changes nothing.
    /// </summary>
    void SetHostedRuns(ETrusteeshipType kind, uint[] runs)
    {
        GrowUpWelfCs record = growUpWelfCS;
        switch (kind)
        {
            case ETrusteeshipType.Treasure:
                record.offline_treasure_white_count = runs[0];
                record.offline_treasure_green_count = runs[1];
                record.offline_treasure_blue_count = runs[2];
                break;
            case ETrusteeshipType.EndlessTower:
                record.offline_endlesstower_count = runs[0];
                break;
            // Two entries for each map, normal before boss: the boss runs of map 3 are at 2 * (3 -
            // 1) + 1 = 5.
            case ETrusteeshipType.SecretMap:
                record.offline_secretmap1_normal_count = runs[0];
                record.offline_secretmap1_boss_count = runs[1];
                record.offline_secretmap2_normal_count = runs[2];
                record.offline_secretmap2_boss_count = runs[3];
                record.offline_secretmap3_normal_count = runs[4];
                record.offline_secretmap3_boss_count = runs[5];
                record.offline_secretmap4_normal_count = runs[6];
                record.offline_secretmap4_boss_count = runs[7];
                break;
        }
    }

    /// <summary>
    /// The references point into the record object held at the time of the call. Get a new Booking
    /// after growUpWelfCS is replaced, or writes go to the old object.
    /// </summary>
    Booking BookingOf(ETrusteeshipType kind)
    {
        GrowUpWelfCs record = growUpWelfCS;
        return kind switch
        {
            ETrusteeshipType.Treasure => new(
                ref record.offline_treasure_day_last_minutes, ref record.offline_treasure_last_die_time,
                ref record.offline_treasure_spawn_interval, ref record.offline_treasure_is_on),
            ETrusteeshipType.EndlessTower => new(
                ref record.offline_endlesstower_day_last_minutes, ref record.offline_endlesstower_last_die_time,
                ref record.offline_endlesstower_spawn_interval, ref record.offline_endlesstower_is_on),
            _ => new(
                ref record.offline_secretmap_day_last_minutes, ref record.offline_secretmap_last_die_time,
                ref record.offline_secretmap_spawn_interval, ref record.offline_secretmap_is_on),
        };
    }

    /// <summary>References to the fields of one kind: the minutes that are left today, and the start, length and state of its booked runs.</summary>
    readonly ref struct Booking(ref int minutes, ref long start, ref uint seconds, ref bool isOn)
    {
        /// <summary>
        /// Readonly fixes which field is referred to, not its value, so assigning to Minutes writes
        /// to the record.
        /// </summary>
        public readonly ref int Minutes = ref minutes;
        public readonly ref long Start = ref start;
        public readonly ref uint Seconds = ref seconds;
        public readonly ref bool IsOn = ref isOn;
    }
}
