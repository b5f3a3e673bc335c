namespace Qelmarch.Game.Account;

// Where the record keeps what is booked. It has the same fields once for each kind.
public sealed partial class CNetSys
{
    /// <summary>Runs by map, in the order in which they are booked.</summary>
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

    void SetHostedRuns(ETrusteeshipType kind, uint[] runs)
    {
        GrowUpWelfCs of = growUpWelfCS;
        switch (kind)
        {
            case ETrusteeshipType.Treasure:
                (of.offline_treasure_white_count, of.offline_treasure_green_count, of.offline_treasure_blue_count) = (runs[0], runs[1], runs[2]);
                break;
            case ETrusteeshipType.EndlessTower:
                of.offline_endlesstower_count = runs[0];
                break;
            case ETrusteeshipType.SecretMap:
                (of.offline_secretmap1_normal_count, of.offline_secretmap1_boss_count) = (runs[0], runs[1]);
                (of.offline_secretmap2_normal_count, of.offline_secretmap2_boss_count) = (runs[2], runs[3]);
                (of.offline_secretmap3_normal_count, of.offline_secretmap3_boss_count) = (runs[4], runs[5]);
                (of.offline_secretmap4_normal_count, of.offline_secretmap4_boss_count) = (runs[6], runs[7]);
                break;
        }
    }

    Booking BookingOf(ETrusteeshipType kind)
    {
        GrowUpWelfCs of = growUpWelfCS;
        return kind switch
        {
            ETrusteeshipType.Treasure => new(
                ref of.offline_treasure_day_last_minutes, ref of.offline_treasure_last_die_time,
                ref of.offline_treasure_spawn_interval, ref of.offline_treasure_is_on),
            ETrusteeshipType.EndlessTower => new(
                ref of.offline_endlesstower_day_last_minutes, ref of.offline_endlesstower_last_die_time,
                ref of.offline_endlesstower_spawn_interval, ref of.offline_endlesstower_is_on),
            _ => new(
                ref of.offline_secretmap_day_last_minutes, ref of.offline_secretmap_last_die_time,
                ref of.offline_secretmap_spawn_interval, ref of.offline_secretmap_is_on),
        };
    }

    /// <summary>One kind's set of the fields.</summary>
    readonly ref struct Booking(ref int minutes, ref long start, ref uint seconds, ref bool isOn)
    {
        public readonly ref int Minutes = ref minutes;
        public readonly ref long Start = ref start;
        public readonly ref uint Seconds = ref seconds;
        public readonly ref bool IsOn = ref isOn;
    }
}
