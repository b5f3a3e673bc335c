namespace Qelmarch.Game;

/// <summary>
/// Whoever stands by while his clothes are hammered picks something up. It works like a suit of one piece, grows with every round, and stays his own
/// whatever he wears.
/// </summary>
static class HammerArts
{
    /// <summary>Later rounds only make the clothes harder.</summary>
    public const uint Most = 10;

    [Ref(typeof(ResSuitAttrInfo))] const uint OfMainHero = 520, OfFirstKind = 521;

    /// <summary>By how he grows and fights: of each two rows, the first is for outer force.</summary>
    public static TabSuitParamData Of(ResHeroData hero) => TableResMgr.GetRecordById<TabSuitParamData>(hero.is_main ? OfMainHero
        : OfFirstKind + 2 * ((uint)hero.data.grow_type - 1) + (hero.hero_feature == FeatureEnum.E_Magic ? 1u : 0))!;
}
