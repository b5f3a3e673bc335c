using static Qelmarch.Art.Stuff;

namespace Qelmarch.Art;

/// <summary>Blows that only one of a school strikes, each in the beat of its picture.</summary>
static class OwnBlowSounds
{
    public static readonly SoundShelf All = new(-23)
    {
        ["hit-ladled"] = s =>
        {
            s.Hit("slap", .08f, -2, -7, held: .08f); s.Thump(96, .16f, .08f, -2); s.Pour(.34f, .12f, -7, 240, 380); s.Drop(330, .5f, -10);
        },
        ["hit-tapped"] = s => { s.Knock(Bowl, 620, loud: -3, hard: .6f, held: .1f); s.Thump(130, .08f, loud: -4); s.Knock(Bowl, 1180, .18f, 1, .9f, .8f); },
        ["hit-buckets"] = s =>
        {
            for (int i = 0; i < 2; i++) s.At(.04f + i * .17f, () =>
            {
                s.Knock(Plank, 190 - 24 * i, hard: .7f); s.Thump(92, .12f, loud: -2); s.Splash(.5f, .02f, -11);
            }, i);
        },
        ["hit-flock"] = s =>   // and one of them says something
        {
            for (int i = 0; i < 3; i++) s.At(.06f + i * .127f, () => { s.Thump(104 - 6 * i, .12f); s.Cloth(.07f, loud: -5, peak: .1f); }, i);
            s.Voice('a', .3f, [430, 400, 380], .42f, -6, .1f, .3f, 1);
        },
        ["hit-salted"] = s =>
        {
            s.Crackle(.5f, 5200, 700, loud: 0, peak: .4f, narrow: 1.6f); s.Hit("shaker", .02f, -6, held: .2f); s.Thump(140, .07f, .14f, -6);
        },
        ["hit-bowled"] = s =>
        {
            for (int i = 0; i < 3; i++) s.At(i * .14f, () =>
            {
                s.Knock(Bowl, 900 + 130 * i, hard: 1, held: .07f); s.Thump(118, .08f, loud: -4);
                s.Rattle(4, .16f, _ => s.Knock(Bowl, s.Any(1900, 3400), loud: -8, held: .1f), 8, .02f);
            }, i);
        },
        ["hit-simmered"] = s =>
        {
            for (int i = 0; i < 3; i++) s.Air(.22f, 300, 620, i * .32f, -4, .5f, 1.5f);
            s.Sizzle(.7f, .1f, -5); s.Rattle(8, .6f, i => s.Bubble(170 + 30 * (i % 3), seconds: .1f), 2, .3f); s.Thump(88, .16f, .2f, -3);
        },
        ["hit-seasoned"] = s =>
        {
            s.Hit("pot", .08f, -1, -6, held: .2f); s.Knock(Iron, 230, .08f, -1, .8f, .7f); s.Thump(84, .16f, .08f, -2); s.Crackle(.24f, 4200, 260, .32f, -6);
        },
        ["hit-sneered"] = s =>
        {
            s.Cloth(.14f, loud: -1, peak: .3f); s.Hit("slap", .1f, -3, 1, held: .05f); s.Thump(140, .07f, .1f, -5);
            s.Voice('m', .16f, [300, 240], .2f, -6, .3f);
        },
        ["hit-whatever"] = s =>   // it comes when it comes
        {
            s.Knock(Wood, 360, .06f, 0, .7f, .2f); s.Thump(112, .1f, .06f, -3); s.Splash(.5f, .1f, -9);
            s.Knock(Wood, 410, .42f, -10, .4f, .1f);
        },
        ["hit-reduced"] = s =>
        {
            s.Hit("slap", .09f, -2, -12, held: .14f); s.Thump(66, .26f, .09f);
            s.Rattle(4, .4f, i => s.Bubble(120 + 20 * i, seconds: .14f), 4, .2f);
        },

        ["hit-bookmarked"] = s =>
        {
            s.Paper(.1f, loud: -5, peak: .8f); s.Thump(88, .15f, .1f); s.Knock(Plank, 230, .1f, -3, .8f, .08f); s.Cloth(.1f, .16f, -9);
        },
        ["hit-footnoted"] = s =>
        {
            for (int i = 0; i < 4; i++)
                s.At(i * .09f, () => { s.Knock(Bone, 880 + 110 * i, loud: -1, hard: .9f, held: .04f); s.Thump(160, .05f, loud: -4); }, -i);
            s.Scrape(Wood, 1900, .14f, 1600, 2600, .26f, -11);
        },
        ["hit-dusted"] = s =>
        {
            s.Voice('o', .1f, [190, 130], 0, -1, .6f, .7f); s.Thump(92, .16f, .03f, -1); s.Voice('o', .1f, [170, 120], .17f, -4, .6f, .7f);
            s.Paper(.3f, .1f, -6, .3f);
        },
        ["hit-copied"] = s =>   // the same, the other way round
        {
            for (int i = 0; i < 2; i++) s.At(i * .21f, () =>
            {
                s.Scrape(Skin, 900, .08f, i == 0 ? 500 : 1400, i == 0 ? 1400 : 500, loud: -3); s.Hit("brush-tap", loud: -2, shift: -3 * i, held: .06f);
                s.Thump(130 - 10 * i, .08f, loud: -3);
            });
        },
        ["hit-whitened"] = s =>
        {
            for (int i = 0; i < 4; i++) s.At(i * .104f, () =>
            {
                s.Hit("slap", loud: -8, shift: -4 + i % 2 * 2, held: .04f); s.Cloth(.1f, loud: -2, peak: .4f); s.Thump(124, .05f, loud: -6);
            });
            s.Drop(420, .58f, -10); s.Drop(370, .68f, -12);
        },
        ["hit-chanted"] = s =>
        {
            s.Voice('o', .4f, [110, 110, 104], .1f, -7, .05f, .1f); s.Knock(Wood, 420, .11f, 0, .7f, .16f); s.Thump(84, .2f, .11f, -1);
            s.Knock(Jade, 1500, .12f, -9, .6f, .9f);
        },
        ["hit-measured"] = s =>
        {
            for (int i = 0; i < 4; i++) s.Knock(Bamboo, 540 + 90 * i, i * .02f, -7 + i, .8f, .05f);
            s.Thump(112, .12f, .08f, -1); s.Knock(Bamboo, 330, .08f, 0, .95f, .1f); s.Spring(200, .22f, .09f, -12, 22);
        },
        ["hit-lanterned"] = s =>
        {
            s.Air(.34f, 300, 1200, .02f, 0, .15f, 1.8f); s.Thump(72, .22f, .05f, -1); s.Crackle(.4f, 1900, 120, .08f, -5);
        },
        ["hit-rattled"] = s =>
        {
            for (int i = 0; i < 5; i++) s.At(i * .117f, () =>
            {
                s.Hit("block", loud: -4, shift: i % 2 * -4, held: .06f); s.Knock(Skin, i % 2 == 0 ? 330 : 260, hard: .8f, held: .1f);
                s.Thump(150, .05f, loud: -5);
            });
        },
        ["hit-dived"] = s =>
        {
            s.Whistle(2400, 900, .1f, 0, -9); s.Cloth(.14f, .06f, -2, .2f); s.Thump(116, .1f, .09f, -1); s.Air(.3f, 900, 2600, .1f, -6, .6f);
        },
        ["hit-threaded"] = s =>
        {
            s.Rattle(6, .1f, i => s.Spring(520 + 90 * i, .08f, loud: -9, sway: 8), 0); s.Knock(Skin, 300, .11f, 0, .9f, .1f); s.Thump(120, .1f, .11f, -1);
            s.Spring(260, .3f, .12f, -8, 18);
        },
        ["hit-scorched"] = s =>
        {
            s.Air(.1f, 2600, 5200, 0, -10, .9f, .6f); s.Thump(104, .1f, .09f, -2); s.Sizzle(.5f, .08f, 0); s.Crackle(.3f, 2400, 90, .18f, -8);
        },
        ["hit-snuffed"] = s =>
        {
            s.Scrape(Steel, 2300, .06f, 2400, 4800, .03f, -5, .8f); s.Knock(Steel, 1900, .1f, 0, .9f, .14f); s.Thump(70, .22f, .11f, -2, .3f);
            s.Air(.26f, 900, 300, .12f, -7, .1f);
        },
    };
}
