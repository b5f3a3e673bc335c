using System.Reflection;

namespace Qelmarch.Game.Tests;

public sealed class IdsTests
{
    /// <summary>A missing text shows its number, a missing value counts as 0, a missing event hides a line: nobody would notice.</summary>
    [Fact]
    public void Every_id_with_a_name_stands_in_its_table()
    {
        Stand<TabPageValueData>(typeof(Because), typeof(BossText), typeof(CloudTexts), typeof(HubText), typeof(ItemTexts), typeof(News),
            typeof(Questions), typeof(RealNameTexts), typeof(ShortOf), typeof(Startup), typeof(Words), typeof(WorkshopTexts));
        Stand<TabControlValData>(typeof(Gains), typeof(HostingMinutes), typeof(Odds), typeof(Prices));
        Stand<ResGameEventsData>(typeof(Deeds));
    }

    static void Stand<TRow>(params Type[] names) where TRow : class
    {
        IEnumerable<FieldInfo> missing = names.SelectMany(type => type.GetFields())
            .Where(id => TableResMgr.GetRecordById<TRow>(Convert.ToInt32(id.GetRawConstantValue())) == null);
        Assert.Empty(missing.Select(id => $"{id.DeclaringType!.Name}.{id.Name}"));
    }
}
