/*
 * Binds the name of each ordinary attack to a drawing method, a colour and a length in seconds,
 * and offers the results as ready animations. The drawing methods come from the imported static
 * classes and share the Blow signature; effects that expect a radius go through School, which
 * fills in Radius. Of wraps a method so that its clock may start late, passes it through
 * Effects.Fading and lets EffectIndex.Make build the animation. All is filled once, when the class
 * is initialised.
 */
using SkiaSharp;
using static Qelmarch.Art.BladeBlows;
using static Qelmarch.Art.FistBlows;
using static Qelmarch.Art.KitchenBlows;
using static Qelmarch.Art.LearnedBlows;
using static Qelmarch.Art.ThingBlows;

namespace Qelmarch.Art;

/// <summary>
/// Traces of ordinary attacks. Every kind of weapon and every school of bare hands has its own shape and beat, so that players know
/// who struck. Measures are pixels around the target's chest; the attacker is on the left.
/// </summary>
static class Blows
{
    /// <summary>Pixels from the middle of a school's effect to its edge.</summary>
    const float Radius = 70;

    /// <summary>Draws a blow at a moment from 0 to 1.</summary>
    delegate void Blow(SKCanvas g, float t, SKColor c);

    /// <summary>
    /// Names are matched without regard to case, so two keys that differ in case alone are one
    /// entry, and with this indexer syntax the later one silently replaces the earlier. Reading an
    /// unknown name through the indexer throws. One method may serve several names: hollow and
    /// regret differ just in colour. The last argument, begun, has to be tuned together with the
    /// method's own timings: bowled starts at .125, the very moment at which its first bowl has
    /// landed.
    /// </summary>
    public static readonly Dictionary<string, Animation> All = new(StringComparer.OrdinalIgnoreCase)
    {
        ["chop"] = Of(Chop, "#D9703A", .5f),
        ["stabs"] = Of(Stabs, "#C8323C", .55f),
        ["dark"] = Of(Dark, "#F2C14A", .6f),
        ["ruler"] = Of(Ruler, "#E3B657", .45f),
        ["shavings"] = Of(Shavings, "#EBC98C", .65f),
        ["mortise"] = Of(Mortise, "#8FB4C8", .7f),
        ["pungent"] = Of(Pungent, "#F4C430", .55f),
        ["flip"] = Of(Flip, "#F2702E", .55f),
        ["stir"] = Of(Stir, "#F6E7C4", .6f),
        ["rice"] = Of(Rice, "#FFFFFF", .6f),
        ["stool"] = Of(Stool, "#B57B3E", .55f),
        ["snip"] = Of(Snip, "#D5DEE4", .5f),
        ["rusty"] = Of(Rusty, "#C46A38", .5f),
        ["bite"] = Of(Bite, "#C8505A", .5f),
        ["stamped"] = Of(Stamped, "#C23A2B", .6f),
        ["hooked"] = Of(Hooked, "#9A62C0", .55f),
        ["speared"] = Of(Speared, "#3FA0A8", .6f),
        ["splashed"] = Of(Splashed, "#5FB4D0", .65f),
        ["snowball"] = Of(Snowball, "#EAF4FA", .55f),
        ["roped"] = Of(Roped, "#D2A566", .6f),
        ["whirled"] = Of(Whirled, "#F0909A", .6f),
        ["panned"] = Of(Panned, "#7E868C", .55f),
        ["hammered"] = Of(Hammered, "#8E98A0", .6f),
        ["needled"] = Of(Needled, "#D5DEE4", .6f),
        ["scalded"] = Of(Scalded, "#A8622E", .65f),
        ["feathers"] = Of(Feathers, "#D9CCF0", .8f),
        ["breaker"] = Of(Breaker, "#4FA4C8", .65f),
        ["beads"] = Of(Beads, "#8A5A3A", .75f),
        ["silken"] = Of(Silken, "#B490D0", .7f),
        ["whisked"] = Of(Whisked, "#E8C45A", .5f),
        ["hooves"] = Of(Hooves, "#A9B4BC", .65f),
        ["laundry"] = Of(Laundry, "#F0A03C", .7f),

        ["ladled"] = Of(Ladled, "#F6E7C4", .61f, .19f),
        ["tapped"] = Of(Tapped, "#EFE3C8", .58f, .11f),
        ["buckets"] = Of(Buckets, "#C08A4A", .62f, .12f),
        ["flock"] = Of(Flock, "#F7F1E2", .65f, .14f),
        ["salted"] = Of(Salted, "#F4FAFC", .66f, .2f),
        ["bowled"] = Of(Bowled, "#F3F6F4", .61f, .125f),
        ["simmered"] = Of(Simmered, "#E8632E", .88f, .15f),
        ["seasoned"] = Of(Seasoned, "#5E666C", .65f, .14f),
        ["sneered"] = Of(Sneered, "#D05A78", .6f, .1f),
        ["whatever"] = Of(Whatever, "#A84A58", .76f, .3f),
        ["reduced"] = Of(Reduced, "#7A1E2E", .79f, .28f),

        ["bookmarked"] = Of(Bookmarked, "#33536B", .52f, .16f),
        ["footnoted"] = Of(Footnoted, "#A8402F", .64f, .1f),
        ["dusted"] = Of(Dusted, "#D8C8A4", .8f),
        ["copied"] = Of(Copied, "#4A7EA8", .7f),
        ["whitened"] = Of(Whitened, "#FFFFFF", .8f),
        ["chanted"] = Of(Chanted, "#F2C24A", .73f, .36f),
        ["measured"] = Of(Measured, "#E3B657", .53f, .3f),
        ["lanterned"] = Of(Lanterned, "#E0452C", .6f, .2f),
        ["rattled"] = Of(Rattled, "#C8383C", .75f),
        ["dived"] = Of(Dived, "#7FB0C8", .59f, .26f),
        ["threaded"] = Of(Threaded, "#8FC0DC", .58f, .42f),
        ["scorched"] = Of(Scorched, "#F0702E", .7f, .28f),
        ["snuffed"] = Of(Snuffed, "#FFC23C", .54f, .33f),

        ["licked"] = Of(Licked, "#EC8C9A", .55f),
        ["lined"] = Of(Lined, "#E3B657", .6f),
        ["overcast"] = Of(Overcast, "#46525E", .7f),
        ["anchored"] = Of(School(SchoolEffects.Anchor), "#A8502E", .6f, .34f),
        ["soured"] = Of(School(SchoolEffects.Vinegar), "#8A3A3A", .74f, .18f),
        ["dazzled"] = Of(School(SchoolEffects.Sunbeam), "#E8B83E", .6f, .33f),
        ["wiped"] = Of(School(SchoolEffects.Cleared), "#2E2A2C", .72f, .2f),

        ["chase"] = Of(Chase, "#F2B640", .5f),

        ["dough"] = Of(Dough, "#FBF1DC", .7f),
        ["soles"] = Of(Soles, "#9A6A42", .65f),
        ["rolled"] = Of(Rolled, "#B5744A", .75f),
        ["slowPalm"] = Of(SlowPalm, "#A84A58", .9f),
        ["glare"] = Of(Glare, "#BFE4F0", .55f),
        ["pocket"] = Of(Pocket, "#E8B83E", .6f),
        ["hollow"] = Of(Hollow, "#F5F0E4", .7f),
        ["regret"] = Of(Hollow, "#8A5AA8", .7f),
        ["oneTwo"] = Of(OneTwo, "#F08A3C", .5f),
        ["horns"] = Of(Horns, "#D8B078", .55f),
    };

    /// <param name="begun">Share of the drawing that is skipped at the start, so that the hit itself is seen at once.</param>
    static Animation Of(Blow blow, string colour, float seconds, float begun = 0)
    {
        // The outer t runs over the whole length, while the blow sees only the part from begun to
        // 1. For ladled, with .19, the blow starts at .19, is at .595 halfway and still ends at 1,
        // so .81 of its motion fills the whole .61 seconds. Raising begun therefore also slows
        // what is left, unless seconds shrinks too. The radius r goes unused here, since a Blow
        // takes none.
        var (draw, c) = Effects.Fading((g, r, t, c) => blow(g, begun + (1 - begun) * t, c), colour, .7f);
        return EffectIndex.Make(draw, c, Radius, seconds);
    }

    /// <summary>A school's effect from outside fights, where it starts more slowly.</summary>
    static Blow School(Effect effect) => (g, t, c) => effect(g, Radius, t, c);
}
