/*
 * Plays fights together with their scene and measures where the pictures end up on the screen. The
 * constructor puts in a Painter as the maker of assets, then loads and begins the game; Dispose
 * undoes this and restores the window's size. Pictures are painted in the background, so the tests
 * call BackgroundWork.Finish before they judge them. In each frame World advances and scene.Follow
 * brings the pictures up to date.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Battle;

/// <summary>Fights with their pictures: large fighters stay inside windows of every shape, and signs stay over their fighters.</summary>
public sealed class InSightTests : IDisposable
{
    const uint Dusk = 22049, Kite = 22061, Grandmother = 22098, Porter = 20002;
    const float FewPoints = 5;

    /// <summary>
    /// Assets.Maker and the screen are shared by the whole process, so the old maker is kept here
    /// and put back in Dispose.
    /// </summary>
    readonly IAssetMaker unpainted = Assets.Maker!;
    readonly TestGame game;

    public InSightTests()
    {
        // Set before the game loads, so that whatever is made from then on is painted.
        Assets.Maker = new Painter();
        game = new TestGame().Load();
        game.Begin();
    }

    public void Dispose()
    {
        game.Dispose();
        Assets.Maker = unpainted;
        Screen.Resize(Screen.Design.X, Screen.Design.Y);
    }

    /// <summary>
    /// The windows are narrow (1.5 to 1) and very wide (about 2.4 to 1), with changing stations for
    /// the two fighters of each side.
    /// </summary>
    [Theory]
    [InlineData(900, 600, 1, 4)]
    [InlineData(900, 600, 8, 2)]
    [InlineData(2560, 1080, 8, 6)]
    public void Fighters_stay_in_the_picture_when_they_are_hit(float width, float height, int first, int second)
    {
        Screen.Resize(width, height);
        List<string> lost = [];
        foreach (uint giant in (uint[])[Dusk, Kite, Grandmother])
        {
            CSTeam ours = new() { team_hero = [Fighters.One(Porter, first), Fighters.One(Kite, second)] },
                theirs = new() { team_hero = [Fighters.One(giant, first), Fighters.One(Porter, second)] };
            var scene = new BattleScene(MapSceneSys.FirstMap, new());
            BattleSys battle = Fighters.Fight(ours, theirs, scene: scene);
            RoleBase[] all = [.. battle.GetTeam(CampType.E_BLUE).roles, .. battle.GetTeam(CampType.E_RED).roles];
            foreach (RoleBase role in all) scene.Add(role);
            foreach (BattleFigure figure in scene.Figures) figure.Movements.ExpectFlight();
            // Bodies are matched to figures by position further down, so this list must keep the
            // order of scene.Figures.
            SpriteRenderer[] bodies = [.. scene.Eye.Object.Parent!.AllBelow<SpriteRenderer>().Where(static one => one.Object.Name == "Model")];
            World.Frame(.1);
            // Reading the property has an effect, so it can't be dropped. Without painted bodies
            // Beyond returns 0 and the test would pass without measuring anything.
            _ = scene.IsReady;   // starts painting the fighters
            BackgroundWork.Finish();
            scene.Frame();
            foreach (OneStateEnum blow in (OneStateEnum[])[OneStateEnum.E_None, OneStateEnum.E_Back, OneStateEnum.E_Back, OneStateEnum.E_Floating,
                OneStateEnum.E_Fly, OneStateEnum.E_Fall])
            {
                foreach (BattleFigure figure in scene.Figures)
                {
                    figure.TakeBlow(isCrit: true);
                    figure.Role.state.HurtAttachOne(blow);
                }
                // Thirty frames of a sixtieth make half a second between blows, so the next one
                // may meet a figure still in motion.
                for (int frame = 0; frame < 30; frame++)
                {
                    World.Frame(1 / 60.0);
                    battle.Advance(Clock.Step);
                    scene.Follow();
                    // Attackers leave their place on purpose and are skipped. Findings are
                    // collected instead of asserted here, so one run lists them all.
                    foreach ((BattleFigure figure, SpriteRenderer body) in scene.Figures.Zip(bodies))
                        if (!figure.Role.attack.IsAttack && Beyond(body, scene.Eye) is > FewPoints and var points)
                            lost.Add($"{giant} {body.Object.Parent} {blow} {frame}: {points:0}");
                }
            }
            scene.Leave();
        }
        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }

    [Fact]
    public void Signs_of_states_stay_as_long_as_the_states()
    {
        const uint Sour = 11100021;
        CSTeam one = new() { team_hero = [Fighters.One(Porter, 1)] };
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        // Only our fighter joins the scene, so there can be just one sign.
        RoleBase role = Fighters.Fight(one, one, scene).GetTeam(CampType.E_BLUE).roles[0];
        scene.Add(role);
        scene.KeepEffect(role, Sour);
        // 250 frames of .1 make 25 seconds, which the sign has to outlast because nothing has
        // dropped it.
        for (int frame = 0; frame < 250; frame++)
        {
            World.Frame(.1);
            scene.Follow();
            BackgroundWork.Finish();
        }
        SpriteRenderer sign = Assert.Single(scene.Eye.Object.Parent!.AllBelow<SpriteRenderer>(),
            static picture => picture.Object is { Name: "Effect", IsActive: true });
        Assert.NotNull(sign.Sprite?.Picture.Image);
        scene.DropEffect(role, Sour);
        // Ends with a drop, so nothing may remain after Follow, even though the sign was asked for
        // again in between.
        scene.KeepEffect(role, Sour);   // a state that comes again in the same frame
        scene.DropEffect(role, Sour);
        scene.Follow();
        Assert.DoesNotContain(scene.Eye.Object.Parent!.AllBelow<SpriteRenderer>(), static picture => picture.Object is { Name: "Effect", IsActive: true });
        scene.Leave();
    }

    /// <summary>How far a fighter reaches over the window's side, in points of the interface.</summary>
    static float Beyond(SpriteRenderer body, BattleCamera eye)
    {
        if (body.Sprite is not { } picture) return 0;
        // The two corners may swap sides when a figure is mirrored, hence the smaller and the
        // larger of both below.
        float one = At(picture.Low), other = At(picture.High);
        // Pixels over the left or right edge, whichever is more, divided by the scale: 20 pixels
        // at scale 2 are 10 points. Inside the window the result is negative.
        return Math.Max(-Math.Min(one, other), Math.Max(one, other) - Screen.Pixels.X) / Screen.Scale;

        float At(Vector2 corner) => eye.Camera.ToScreen(Vector2.Transform(corner, body.Object.World2D)).X;
    }
}
