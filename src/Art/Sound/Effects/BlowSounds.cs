using static Qelmarch.Art.Stuff;

namespace Qelmarch.Art;

/// <summary>Sounds of hits for each kind of weapon and school of bare hands. Each has the name of its picture and keeps its beat.</summary>
static class BlowSounds
{
    public static readonly SoundShelf All = new(-23)
    {
        ["hit-chop", 2, 1] = s =>   // a cleaver goes through, into the board below
        {
            s.Knock(Steel, s.Any(900, 1150), hard: .9f, held: .12f);
            s.Knock(Plank, s.Any(170, 200), .018f, 0, .9f);
            s.Thump(76, .2f, .018f, -1);
            s.Scrape(Iron, 1500, .1f, 700, 300, .12f, -14, .2f);
        },
        ["hit-stabs", 2] = s =>
        {
            for (int i = 0; i < 2; i++) s.At(i * .165f, () =>
            {
                s.Air(.05f, 8200, 4200, loud: -2, peak: .02f, narrow: .7f);
                s.Knock(Steel, s.Any(2500, 3300) + 500 * i, loud: -6, hard: .9f, held: s.Any(.06f, .16f));
                s.Thump(165, .06f, loud: -3);
            }, i);
        },
        ["hit-dark", 2] = s =>   // silence, then something very thin
        {
            s.Air(.13f, 900, 140, loud: -5, peak: .1f, narrow: .7f);
            s.Thump(52, .2f, loud: -2);
            s.Knock(Steel, s.Any(2300, 2500), .12f, -3, .9f, .34f);
            s.Knock(Iron, 1240, .12f, -6, .8f, .16f);
            s.Air(.1f, 5200, 3000, .12f, -6, .04f);
        },
        ["hit-ruler", 2] = s =>
        {
            s.Hit("clap", loud: -1, shift: s.Any(1, 3), held: .05f);
            s.Knock(Bamboo, s.Any(620, 700), hard: .95f);
            s.Spring(240, .2f, .03f, -13, 26);
        },
        ["hit-shavings", 2] = s =>   // one long stroke along the grain
        {
            s.Scrape(Wood, 880, .17f, 420, 1500, loud: -1, peak: .7f);
            s.Air(.2f, 1700, 4200, loud: -4, peak: .7f, narrow: .7f);
            s.Thump(125, .09f, loud: -4);
            s.Crackle(.2f, 3300, 130, .18f, -9, .2f);
        },
        ["hit-mortise", 2] = s =>   // two taps on a chisel, the second one harder
        {
            s.Knock(Wood, 520, hard: .8f);
            s.Knock(Steel, 1500, loud: -9, held: .08f);
            s.At(.27f, () =>
            {
                s.Knock(Wood, 390, hard: 1);
                s.Knock(Plank, 200, loud: -2, hard: .9f);
                s.Knock(Steel, 1350, loud: -7, held: .14f);
                s.Thump(92, .14f, loud: -2);
            }, 3);
        },
        ["hit-pungent", 2] = s =>   // a bite into something raw, and a sniff
        {
            s.Crunch(.14f, 2000, loud: 0);
            s.Knock(Bone, 620, loud: -3, hard: .8f);
            s.Thump(135, .09f, loud: -4);
            s.Air(.16f, 2400, 5600, .14f, -7, .8f, 1.2f);
        },
        ["hit-flip", 2] = s =>
        {
            s.Knock(Iron, s.Any(700, 820), hard: .8f, held: .25f);
            s.Thump(140, .07f, loud: -4);
            s.Scrape(Iron, 1250, .09f, 900, 2400, .02f, -4, .8f);
            s.Sizzle(.34f, .05f, -5);
        },
        ["hit-stir", 2] = s =>
        {
            s.Knock(Pot, s.Any(420, 500), hard: .7f, held: .3f);
            s.Thump(115, .1f, loud: -3);
            s.Splash(.8f, .02f, -5);
            s.Rattle(6, .26f, i => s.Bubble(230 + 40 * i, seconds: .09f), 5, .05f);
        },
        ["hit-rice", 2] = s =>
        {
            s.Crackle(.18f, 2900, 420, loud: 0, peak: .12f, narrow: 1.8f);
            s.Hit("shaker", loud: -8, shift: -4, held: .07f);
            s.Thump(150, .07f, loud: -4);
            s.Rattle(12, .38f, _ => s.Knock(Bone, s.Any(1500, 2600), loud: -9, hard: .7f), 8, .08f);
        },
        ["hit-stool", 2] = s =>   // four legs of a stool, one after the other
        {
            s.Knock(Plank, s.Any(235, 270), hard: .85f);
            s.Thump(105, .12f, loud: -2);
            s.Hit("block", loud: -6, shift: -8, held: .1f);
            s.Rattle(4, .26f, _ => s.Knock(Wood, s.Any(360, 520), loud: -7, hard: .6f), 6, .12f);
        },
        ["hit-snip", 2] = s =>
        {
            s.Knock(Bone, 1300, loud: -5, hard: .9f);
            s.Scrape(Steel, 2500, .07f, 2600, 5200, loud: -4, peak: .8f);
            s.Knock(Steel, s.Any(2000, 2300), .07f, 0, .95f, .2f);
            s.Thump(150, .06f, .07f, -7);
        },
        ["hit-rusty", 2] = s =>
        {
            s.Scrape(Iron, s.Any(620, 760), .16f, 260, 620, loud: 0, peak: .5f);
            s.Knock(Iron, 780, loud: -3, hard: .9f, held: .16f);
            s.Thump(120, .1f, loud: -4);
            s.Crackle(.16f, 2200, 260, .1f, -8);
        },
        ["hit-bite", 2] = s =>
        {
            s.Knock(Bone, s.Any(560, 680), hard: 1);
            s.Knock(Bone, s.Any(800, 980), .014f, -3, .9f);
            s.Crunch(.1f, 1400, .02f, -5);
            s.Thump(110, .08f, loud: -4);
            s.Voice('g', .1f, [120, 95], .07f, -12, .3f, .6f);
        },
        ["hit-stamped", 2] = s =>
        {
            s.Thump(82, .16f);
            s.Knock(Plank, 210, loud: -2, hard: .8f);
            s.Paper(.09f, .01f, -4, .1f);
            s.Scrape(Skin, 500, .07f, 130, 240, .2f, -11);
        },
        ["hit-hooked", 2] = s =>   // a hook that is silent on its way out and heard on its way back
        {
            s.Knock(Iron, s.Any(640, 720), hard: .85f, held: .2f);
            s.Scrape(Steel, 1750, .18f, 1900, 600, .05f, -4, .3f);
            s.Cloth(.16f, .08f, -2, .6f);
            s.Thump(120, .08f, loud: -4);
        },
        ["hit-speared", 2] = s =>
        {
            s.Air(.06f, 5200, 2200, loud: -2, peak: .03f);
            s.Knock(Bamboo, s.Any(330, 380), hard: .7f);
            s.Thump(112, .1f, loud: -3);
            s.Splash(1, .06f, -4);
        },
        ["hit-splashed", 2] = s =>
        {
            s.Knock(Plank, s.Any(205, 235), loud: 0, hard: .85f);
            s.Hit("slap", loud: -3, shift: -5, held: .08f);
            s.Splash(1.1f, .05f, -5);
            s.Drop(390, .34f, -9);
        },
        ["hit-snowball", 2] = s =>
        {
            s.Crunch(.17f, 1500, loud: 1);
            s.Thump(105, .1f, loud: -4);
            s.Scrape(Bone, 800, .1f, 200, 110, .02f, -6);
            s.Crackle(.34f, 1900, 70, .1f, -4, .2f, 2.4f);
        },
        ["hit-roped", 2] = s =>   // a rope over the head, then pulled tight
        {
            s.Hit("slap", loud: -8, shift: -2, held: .05f);
            s.Cloth(.1f, loud: -4, peak: .3f);
            s.Scrape(Skin, 420, .12f, 260, 900, .08f, -1, .85f);
            s.Thump(105, .12f, .17f);
            s.Creak(.16f, 300, .2f, -9);
        },
        ["hit-whirled", 2] = s =>
        {
            for (int i = 0; i < 7; i++) s.Knock(Bamboo, 760 + 50 * i, i * .034f, -5 + i % 2 * -3, .5f);
            s.Air(.3f, 700, 1900, loud: -6, peak: .6f, narrow: 1.6f);
            s.Thump(135, .08f, loud: -4);
        },
        ["hit-panned", 2, 1] = s =>
        {
            s.Hit("pot", loud: -1, shift: s.Any(-4, -2), held: .3f);
            s.Knock(Iron, s.Any(300, 350), loud: -1, hard: .8f, held: .9f);
            s.Thump(96, .14f, loud: -3);
        },
        ["hit-hammered", 2, 1] = s =>
        {
            s.Knock(Iron, s.Any(240, 280), hard: 1, held: .3f);
            s.Knock(Plank, 140, loud: -2, hard: .9f);
            s.Thump(60, .28f);
            s.Rattle(4, .2f, _ => s.Knock(Wood, s.Any(500, 900), loud: -13), 9, .1f);
        },
        ["hit-needled", 2] = s =>
        {
            s.Rattle(7, .34f, i => { s.Knock(Steel, 3600 + 240 * i, loud: -5, hard: .9f, held: .06f); s.Thump(190, .035f, loud: -6); }, 1);
            s.Air(.07f, 7600, 4000, loud: -8, peak: .03f);
        },
        ["hit-scalded", 2] = s => { s.Splash(1.2f, loud: -1); s.Thump(120, .08f, loud: -3); s.Air(.4f, 3300, 1900, .06f, -8, .1f, .8f); },
        ["hit-feathers", 2, -2] = s => { s.Thump(86, .18f, drop: .4f); s.Cloth(.16f, loud: -2, peak: .08f); s.Air(.5f, 1500, 700, .08f, -11, .2f, .7f); },
        ["hit-breaker", 2, 1] = s => { s.Knock(Steel, 1300, loud: -3, hard: .9f, held: .3f); s.Thump(62, .26f, loud: -1); s.Splash(2.6f, .03f, -1); },
        ["hit-beads", 2] = s => { s.Rattle(8, .5f, i => s.Knock(Wood, 900 + 90 * i, loud: i % 2 * -2, hard: .9f), 2); s.Thump(135, .07f, loud: -4); },
        ["hit-silken", 2] = s =>
        {
            s.Hit("slap", loud: -4, shift: 2, held: .04f);
            s.Cloth(.3f, .01f, 0, .3f);
            s.Air(.32f, 700, 1900, .02f, -7, .5f, 1.5f);
            s.Thump(128, .08f, .2f, -5);
        },
        ["hit-whisked", 2] = s =>
        {
            s.Crackle(.14f, 3000, 2200, loud: -1, peak: .1f, narrow: .7f);
            s.Air(.3f, 2400, 800, loud: -2, peak: .1f);
            s.Thump(132, .08f, loud: -4);
        },
        ["hit-hooves", 2] = s =>
        {
            for (int i = 0; i < 4; i++) s.At(i * .085f, () => { s.Knock(Plank, s.Any(200, 330), hard: .9f); s.Thump(105, .07f, loud: -4); }, i % 2 * -2);
        },
        ["hit-laundry", 2] = s =>
        {
            s.Hit("slap", shift: -4, held: .08f);
            s.Splash(.9f, .01f, -3);
            s.Thump(100, .1f, loud: -3);
            s.Drop(420, .3f, -10);
            s.Drop(360, .43f, -13);
        },

        ["hit-dough", 2, -1] = s =>
        {
            for (int i = 0; i < 3; i++) s.At(i * .17f, () =>
            {
                s.Thump(s.Any(92, 104), .13f, drop: .5f);
                s.Hit("slap", loud: -9, shift: -10, held: .06f);
                s.Air(.1f, 520, 260, loud: -8, peak: .1f);
            }, -i * 2);
        },
        ["hit-soles", 2] = s =>
        {
            for (int i = 0; i < 2; i++) s.At(i * .195f, () =>
            {
                s.Thump(78 - 8 * i, .13f);
                s.Knock(Plank, 165 - 15 * i, loud: -4, hard: .5f);
                s.Crunch(.07f, 1500, .01f, -10);
            }, i);
        },
        ["hit-rolled", 2, 1] = s =>   // the vat rolls on
        {
            s.Knock(Pot, s.Any(180, 215), hard: .7f, held: .4f);
            s.Thump(58, .3f, loud: -1);
            s.Rattle(9, .5f, i => s.Knock(Pot, 150 + i % 2 * 34, loud: -6, hard: .4f, held: .1f), 5, .07f);
        },
        ["hit-slowpalm", 2] = s =>
        {
            s.Thump(64, .34f);
            s.Hit("slap", loud: -6, shift: -11, held: .1f);
            s.Air(.3f, 520, 240, .03f, -7, .2f, 1.6f);
            s.Drop(360, .34f, -8);
            s.Drop(300, .47f, -11);
        },
        ["hit-glare", 2] = s =>
        {
            s.Knock(Jade, s.Any(1850, 2100), loud: -3, hard: .8f, held: .3f);
            s.At(.15f, () =>
            {
                s.Thump(125, .1f, loud: -2);
                s.Crackle(.2f, 5200, 340, loud: 0, peak: .05f, narrow: 2);
                s.Rattle(8, .32f, _ => s.Knock(Bowl, s.Any(2500, 4600), loud: -8, held: .2f), 9);
            });
        },
        ["hit-pocket", 2] = s =>
        {
            s.Cloth(.14f, loud: 0, peak: .75f);
            s.Hit("slap", .02f, -5, -2, held: .05f);
            s.Thump(140, .07f, loud: -4);
            s.Coins(7, .38f, .09f, -5);
        },
        ["hit-hollow", 2] = s =>
        {
            s.Thump(118, .16f, loud: -3, drop: .2f);
            s.Air(.3f, 330, 300, loud: -1, peak: .1f, narrow: 8);
            s.Air(.26f, 660, 600, .05f, -8, .1f, 9);
        },
        ["hit-onetwo", 2] = s =>
        {
            for (int i = 0; i < 2; i++) s.At(i * .15f, () =>
            {
                s.Thump(s.Any(112, 132) - 26 * i, .12f);
                s.Hit("slap", loud: -2, shift: s.Any(-6, 0) - 4 * i, held: .06f);
            }, 2 * i);
        },
        ["hit-horns", 2, 1] = s =>
        {
            s.Knock(Bone, s.Any(430, 500), hard: .9f);
            s.Knock(Bone, s.Any(520, 600), .035f, -3, .9f);
            s.Thump(70, .2f, loud: -1);
            s.Air(.16f, 700, 1500, .16f, -5, .3f, 1.6f);
            s.Air(.14f, 1100, 600, .3f, -9, .2f, 1.6f);
        },
    };
}
