using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Colours of cloth, hair and skin, and the row that describes a person.</summary>
static class Dyes
{
    public static readonly SKColor White = Ink.Hex("#DAD6CC"), Grey = Ink.Hex("#9A9690"), Brown = Ink.Hex("#5A3C2E"), Rusty = Ink.Hex("#6E3A28"),
        Ash = Ink.Hex("#5C5552"), Tan = Ink.Hex("#E2B48C"), Pale = Ink.Hex("#F7E3D0");

    public static Look Of(string robe, string trim, string sash, Hair hair, Tool tool) => new(Ink.Hex(robe), Ink.Hex(trim), Ink.Hex(sash), hair, tool);
}
