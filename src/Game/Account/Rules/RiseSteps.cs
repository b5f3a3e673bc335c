namespace Qelmarch.Game;

/// <summary>Steps of tempering: seven that can fail, then the breakthrough.</summary>
static class RiseSteps
{
    public const int Breakthrough = 8;

    /// <summary>Price and gains of a step; null after the breakthrough.</summary>
    public static TabHeroRiseData? Find(int step) => TableResMgr.GetRecordById<TabHeroRiseData>(step) is { data.up_gas_need: > 0 } row ? row : null;

    /// <summary>Percent chance of a step, which extra true qi raises. It can be above 100.</summary>
    public static float ChanceOf(TabHeroRiseData row, long extraQi) => row.data.up_okrate + row.data.gas_2_okrate * extraQi;

    /// <summary>Adds up what the steps up to this one give.</summary>
    public static uint SumTo(int step, Func<ResHeroRiseInfo, uint> gain)
    {
        uint sum = 0;
        for (int done = 1; done <= Math.Min(step, Breakthrough); done++) sum += Find(done) is { } row ? gain(row.data) : 0;
        return sum;
    }
}
