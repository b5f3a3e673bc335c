/*
 * Pairs an attribute row with its text and fills numbers into that text.
 */
namespace Qelmarch.Game;

/// <summary>An attribute with its text.</summary>
[OpenToScripts]
public sealed class ResEquipAttrData(ResEquipAttr attr)
{
    public readonly ResEquipAttr data = attr;
    public readonly string desc = attr.desc;

    public string Getdesc(float value) => FillValue(desc, value);

    /// <summary>
    /// Seven significant digits hide float noise: 0.1f + 0.2f shows as 0.3.
    /// </summary>
    internal static string FillValue(string desc, float value) => desc.Replace("{value}", value.ToString("G7"));
}
