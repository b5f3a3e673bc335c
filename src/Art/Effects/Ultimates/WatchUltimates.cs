using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Ultimates of 更夫会, about everything between going to bed and getting up.</summary>
static class WatchUltimates
{
    public static readonly Dictionary<int, Signature> All = new()
    {
        [2002105] = new(ThirdWatch.Draw, "#E2B24A", 1.06f),
        [2002204] = new(MindTheFire.Draw, "#E8402C", 1.3f),
        [2002304] = new(RattleHeads.Draw, "#FFD267", 1.15f),
        [2002405] = new(StareDown.Draw, "#8C55A8", 1.35f),
        [2002505] = new(NightInATeapot.Draw, "#3B3F86", 1.27f),
        [2002604] = new(SleepYourselves.Draw, "#FFF6DE", 1.06f),
        [2006005] = new(ThreeBreaths.Draw, "#3E4148", 1.25f),
    };

    public static readonly SKColor Gold = Ink.Hex("#E2B24A"), Cream = Ink.Hex("#FFF6DE"), Purple = Ink.Hex("#8C55A8");

    /// <summary>Flames with three tongues, with their foot at (x, y).</summary>
    public static void Fire(SKCanvas g, float x, float y, float w, float h, float s, int seed)
    {
        float a = MathF.Sin(s * 31 + seed * 2) * w * .22f, b = MathF.Sin(s * 24 + seed * 3 + 1) * w * .25f,
            d = MathF.Sin(s * 37 + seed) * w * .2f;
        for (int i = 0; i < 2; i++)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(x - w, y);
            void To(float bendX, float bendY, float toX, float toY) => path.QuadTo(x + w * bendX, y - h * bendY, x + toX, y - h * toY);
            To(-1.3f, .4f, a - w * .75f, .72f);
            To(-.62f, .5f, -w * .32f, .46f);
            To(-.3f, .8f, b + w * .1f, 1);
            To(.1f, .7f, w * .4f, .42f);
            To(.62f, .5f, d + w * .72f, .66f);
            To(1.3f, .3f, w, 0);
            path.QuadTo(x, y + w * .5f, x - w, y);
            path.Close();
            using var flame = path.Detach();
            g.Shape(flame, Ink.Hex(i == 0 ? "#F2682A" : "#FFD84A"), i == 0 ? 3.4f : 0, 0);
            w *= .58f;
            h *= .56f;
        }
    }
}
