using SkiaSharp;
using static Qelmarch.Art.Stagecraft;

namespace Qelmarch.Art;

/// <summary>Ultimates of 晒书院.</summary>
static class StudyUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2000704] = new(AllOfYou.Draw, "#FFE08A", 1.15f),
        [2000804] = new(OutsideTheWindow.Draw, "#FFE08A", 1.07f),
        [2000904] = new(HouseRule.Draw, "#FFE08A", 1.25f),
        [2001004] = new(FullStop.Draw, "#D8432F", 1.2f),
        [2001105] = new(TrueCopies.Draw, "#FFF3C8", 1.2f),
        [2001205] = new(WithFootnotes.Draw, "#FFE08A", 1.13f),
        [2001305] = new(WhatWasIt.Draw, "#FFE08A", 1.4f),
    };

    public static readonly SKColor Paper = Ink.Hex("#FBF3DC"), Cinnabar = Ink.Hex("#D8432F"), Timber = Ink.Hex("#8C4A32");

    /// <summary>Pixels by which a hit still pushes heads back.</summary>
    public static float Recoil(float s)
    {
        float home = Part(s, .25f, .48f);
        return 34 * (Soft(Part(s, 0, .08f)) - home * home * (3 - 2 * home));
    }
}
