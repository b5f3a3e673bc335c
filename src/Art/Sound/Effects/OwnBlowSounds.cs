using static Qelmarch.Art.Stuff;

namespace Qelmarch.Art;

/// <summary>Sounds of hits that belong to single heroes, in the beat of their pictures.</summary>
static class OwnBlowSounds
{
    public static readonly SoundShelf All = new(-23)
    {
        ["hit-ladled"] = s =>
        {
            s.Hit("slap", loud: -2, shift: -7, held: .08f);
            s.Thump(96, .16f, loud: -2);
            s.Splash(.7f, .01f, -8);
            s.Pour(.34f, .05f, -8, 240, 380);
            s.Drop(330, .43f, -10);
        },
        ["hit-tapped"] = s => { s.Knock(Bowl, 620, loud: -3, hard: .6f, held: .1f); s.Thump(130, .08f, loud: -4); s.Knock(Bowl, 1180, .125f, 1, .9f, .6f); },
        ["hit-buckets"] = s =>
        {
            for (int i = 0; i < 2; i++) s.At(i * .17f, () =>
            {
                s.Knock(Plank, 190 - 24 * i, hard: .7f);
                s.Thump(92, .12f, loud: -2);
                s.Splash(.5f, .02f, -11);
            }, i);
        },
        ["hit-flock"] = s =>   // one of the sheep bleats
        {
            for (int i = 0; i < 3; i++) s.At(i * .127f, () => { s.Thump(104 - 6 * i, .12f); s.Cloth(.07f, loud: -5, peak: .1f); }, i);
            s.Voice('a', .3f, [430, 400, 380], .36f, -6, .1f, .3f, 1);
        },
        ["hit-salted"] = s =>
        {
            s.Hit("shaker", loud: -5, shift: -5, held: .09f);
            s.Thump(140, .07f, loud: -4);
            s.Crackle(.42f, 3300, 620, loud: 0, peak: .12f, narrow: 1.8f);
            s.Rattle(9, .3f, _ => s.Knock(Bone, s.Any(1500, 2500), loud: -12, hard: .6f), 7, .08f);
        },
        ["hit-bowled"] = s =>
        {
            for (int i = 0; i < 3; i++) s.At(i * .14f, () =>
            {
                s.Knock(Bowl, 900 + 130 * i, hard: 1, held: .07f);
                s.Thump(118, .08f, loud: -4);
                s.Rattle(4, .16f, _ => s.Knock(Bowl, s.Any(1900, 3400), loud: -8, held: .1f), 8, .02f);
            }, i);
        },
        ["hit-simmered"] = s =>
        {
            s.Thump(88, .16f, loud: 0);
            s.Knock(Pot, 300, loud: -5, hard: .4f, held: .2f);
            for (int i = 0; i < 3; i++) s.Air(.22f, 300, 620, .06f + i * .3f, -4, .4f, 1.5f);
            s.Air(.6f, 2900, 1900, .05f, -13, .3f, .7f);
            s.Rattle(9, .6f, i => s.Bubble(190 + 45 * (i % 4), loud: -1, seconds: .1f), 2, .12f);
        },
        ["hit-seasoned"] = s =>
        {
            s.Hit("pot", loud: -1, shift: -6, held: .2f);
            s.Knock(Iron, 230, loud: -1, hard: .8f, held: .7f);
            s.Thump(84, .16f, loud: -2);
            s.Crackle(.24f, 3400, 260, .22f, -6);
        },
        ["hit-sneered"] = s =>
        {
            s.Hit("slap", loud: -2, shift: 1, held: .05f);
            s.Cloth(.16f, loud: -3, peak: .1f);
            s.Thump(140, .07f, loud: -5);
            s.Voice('m', .16f, [300, 240], .11f, -5, .3f);
        },
        ["hit-whatever"] = s =>   // the gourd rolls on
        {
            s.Knock(Wood, 360, hard: .7f, held: .2f);
            s.Thump(112, .1f, loud: -3);
            s.Splash(.5f, .04f, -9);
            s.Knock(Wood, 410, .36f, -9, .4f, .1f);
            s.Knock(Wood, 450, .47f, -14, .3f, .08f);
        },
        ["hit-reduced"] = s =>
        {
            s.Hit("slap", loud: -2, shift: -12, held: .14f);
            s.Thump(66, .26f);
            s.Air(.16f, 900, 420, .01f, -8, .1f);
            s.Rattle(5, .4f, i => s.Bubble(210 + 34 * i, loud: -2, seconds: .13f), 4, .12f);
        },

        ["hit-bookmarked"] = s =>
        {
            s.Hit("clap", loud: -2, shift: -9, held: .07f);
            s.Thump(88, .15f);
            s.Knock(Plank, 230, loud: -3, hard: .8f, held: .08f);
            s.Paper(.14f, .015f, -5, .1f);
            s.Cloth(.1f, .15f, -11);
        },
        ["hit-footnoted"] = s =>
        {
            for (int i = 0; i < 4; i++)
                s.At(i * .09f, () => { s.Knock(Bone, 880 + 110 * i, loud: -1, hard: .75f, held: .05f); s.Thump(160, .05f, loud: -3); }, -i);
            s.Scrape(Wood, 1900, .14f, 1600, 2600, .28f, -11);
        },
        ["hit-dusted"] = s =>
        {
            s.Thump(92, .16f, loud: -1);
            s.Voice('o', .1f, [190, 130], 0, 0, .6f, .7f);
            s.Voice('o', .1f, [170, 120], .17f, -3, .6f, .7f);
            s.Paper(.3f, .03f, -7, .2f);
        },
        ["hit-copied"] = s =>   // the first half again, from the other side
        {
            for (int i = 0; i < 2; i++) s.At(i * .21f, () =>
            {
                s.Scrape(Skin, 900, .08f, i == 0 ? 500 : 1400, i == 0 ? 1400 : 500, loud: -3);
                s.Hit("brush-tap", loud: -2, shift: -3 * i, held: .06f);
                s.Thump(130 - 10 * i, .08f, loud: -3);
            });
        },
        ["hit-whitened"] = s =>
        {
            for (int i = 0; i < 4; i++) s.At(i * .104f, () =>
            {
                s.Hit("slap", loud: -8, shift: -4 + i % 2 * 2, held: .04f);
                s.Cloth(.1f, loud: -2, peak: .4f);
                s.Thump(124, .05f, loud: -6);
            });
            s.Drop(420, .58f, -10);
            s.Drop(370, .68f, -12);
        },
        ["hit-chanted"] = s =>
        {
            s.Knock(Wood, 420, hard: .7f, held: .16f);
            s.Thump(84, .2f, loud: -1);
            s.Voice('o', .44f, [110, 110, 104], .01f, -6, .05f, .1f);
            s.Knock(Jade, 1500, .01f, -10, .6f, .7f);
        },
        ["hit-measured"] = s =>   // a measure is folded up again
        {
            s.Thump(112, .12f, loud: -1);
            s.Knock(Bamboo, 330, hard: .95f, held: .1f);
            s.Spring(200, .2f, .01f, -12, 22);
            for (int i = 0; i < 4; i++) s.Knock(Bamboo, 840 - 90 * i, .22f + i * .045f, -9, .7f, .05f);
        },
        ["hit-lanterned"] = s =>
        {
            s.Thump(72, .22f);
            s.Paper(.08f, loud: -5, peak: .05f);
            s.Air(.34f, 300, 1200, loud: 0, peak: .1f, narrow: 1.8f);
            s.Crackle(.4f, 1900, 120, .04f, -5);
        },
        ["hit-rattled"] = s =>
        {
            for (int i = 0; i < 5; i++) s.At(i * .117f, () =>
            {
                s.Hit("block", loud: -4, shift: i % 2 * -4, held: .06f);
                s.Knock(Skin, i % 2 == 0 ? 330 : 260, hard: .8f, held: .1f);
                s.Thump(150, .05f, loud: -5);
            });
        },
        ["hit-dived"] = s =>   // the kite flies up again at once
        {
            s.Thump(116, .1f, loud: -1);
            s.Hit("slap", loud: -7, shift: 2, held: .04f);
            s.Cloth(.14f, loud: -2, peak: .06f);
            s.Air(.3f, 800, 2300, .04f, -7, .5f);
            s.Whistle(1000, 2000, .2f, .1f, -14);
        },
        ["hit-threaded"] = s =>
        {
            s.Knock(Skin, 300, hard: .9f, held: .1f);
            s.Thump(120, .1f, loud: -1);
            s.Spring(260, .3f, .01f, -7, 18);
            s.Rattle(6, .2f, i => s.Spring(760 - 60 * i, .08f, loud: -12, sway: 8), 3, .08f);
        },
        ["hit-scorched"] = s =>
        {
            s.Thump(104, .1f, loud: -1);
            s.Knock(Iron, 880, loud: -5, hard: .7f, held: .06f);
            s.Air(.4f, 3400, 1700, loud: -3, peak: .04f, narrow: .8f);
            s.Crackle(.45f, 2300, 130, .04f, -2, .15f, 2);
        },
        ["hit-snuffed"] = s =>   // a flame goes out
        {
            s.Knock(Steel, 1900, loud: -1, hard: .9f, held: .1f);
            s.Scrape(Steel, 2300, .05f, 4200, 2200, loud: -7, peak: .1f);
            s.Thump(70, .22f, .015f, -1, .3f);
            s.Air(.3f, 900, 260, .02f, -5, .1f);
        },

        ["hit-licked"] = s =>
        {
            s.Hit("slap", loud: -1, shift: -3, held: .07f);
            s.Splash(.7f, loud: -3);
            s.Thump(122, .08f, loud: -4);
            s.Spring(330, .2f, .12f, -9, 12);
            s.Bubble(240, .34f, -4, .1f);
        },
        ["hit-spores", 2] = s =>   // a soft puff, then a cough
        {
            s.Thump(108, .12f, loud: -1, drop: .4f);
            s.Air(.34f, 1200, 500, loud: -2, peak: .06f, narrow: .7f);
            s.Crackle(.3f, 2600, 150, .03f, -9);
            s.Rattle(4, .3f, i => s.Bubble(s.Any(260, 330) * (1 + i * .25f), loud: -4, seconds: .1f), 3, .12f);
        },
        ["hit-steam"] = s =>   // a lid is lifted, and steam gets out
        {
            s.Hit("pot", loud: -3, shift: 2, held: .1f);
            s.Knock(Iron, 610, loud: -2, hard: .7f, held: .2f);
            s.Thump(120, .1f, loud: -3);
            s.Air(.42f, 1300, 2900, .01f, -2, .1f, .9f);
            s.Knock(Iron, 660, .4f, -10, .5f, .1f);
        },
        ["hit-writing", 2] = s =>   // a ledger shuts
        {
            s.Hit("clap", loud: -3, shift: s.Any(-6, -4), held: .06f);
            s.Thump(112, .1f, loud: -2);
            s.Paper(.26f, .02f, -3, .15f);
            for (int i = 0; i < 3; i++) s.Knock(Wood, 880 + 120 * i, .1f + i * .07f, -6, .8f, .08f);
        },
        ["hit-clang"] = s =>   // a door, a voice, and a falling tile
        {
            s.Knock(Plank, 150, hard: .9f);
            s.Thump(84, .16f, loud: -1);
            s.Voice('a', .32f, [270, 340, 290], .005f, -1, .1f, .4f);
            s.Fall(3, .11f, _ => s.Knock(Pot, 1150, loud: -11, hard: .7f), .38f);
        },
        ["hit-gong", 2] = s =>
        {
            s.Gong(s.Any(185, 215), 1.1f, loud: 0);
            s.Knock(Bronze, 410, loud: -6, hard: .7f, held: .5f);
            s.Thump(92, .16f, loud: -3);
        },
        ["hit-lined"] = s =>
        {
            s.Spring(150, .36f, loud: 0, sway: 24);
            s.Knock(Skin, 250, loud: -1, hard: 1, held: .12f);
            s.Thump(118, .08f, loud: -3);
            s.Rattle(4, .16f, i => s.Bubble(620 + 90 * i, loud: -11, seconds: .05f), 6, .05f);
        },
        ["hit-overcast"] = s =>
        {
            s.Thump(58, .34f, drop: .6f);
            s.Cloth(.2f, loud: -2, peak: .05f);
            s.Air(.55f, 300, 110, .04f, -4, .2f, .6f);
            s.Rattle(7, .4f, _ => s.Drop(s.Any(420, 760), loud: -9), 3, .16f);
        },
        ["hit-anchored", loud: 1] = s =>
        {
            s.Knock(Iron, 175, hard: .9f, held: .6f);
            s.Thump(52, .34f, drop: 1.6f);
            s.Splash(1.7f, .02f, -6);
            s.Rattle(9, .42f, _ => s.Knock(Iron, s.Any(900, 1500), loud: -11, hard: .7f, held: .07f), 5, .07f);
        },
        ["hit-soured", 2] = s =>
        {
            s.Knock(Pot, s.Any(300, 350), loud: -1, hard: .7f, held: .25f);
            s.Splash(1.2f, .005f, -2);
            s.Thump(118, .09f, loud: -3);
            s.Pour(.3f, .1f, -8, 460, 290);
        },
        ["hit-dazzled", 2] = s =>   // light makes no noise: stars are heard instead
        {
            s.Thump(128, .09f, loud: -2);
            s.Air(.26f, 900, 2600, loud: -3, peak: .08f, narrow: 1.8f);
            s.Rattle(5, .3f, i => s.Knock(Bowl, Take.Tone(5 + (i * 2 + s.Number) % 6), loud: -5, hard: .6f, held: .22f), 2, .01f);
        },
        ["hit-wiped"] = s =>   // a word is written, then struck out
        {
            s.Hit("brush-sweep", loud: -1, shift: -4, held: .12f);
            s.Thump(98, .14f, loud: -1);
            s.Knock(Wood, 300, loud: -6, hard: .5f, held: .1f);
            s.Air(.28f, 2300, 700, .2f, -4, .2f, .7f);
            s.Knock(Bone, 720, .47f, -11, .5f);
        },
    };
}
