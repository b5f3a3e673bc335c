/*
 * Plays automatic fights frame by frame on an off-screen surface, and measures the garbage of a
 * frame and its time against a bare drawing of the same sprites. Step does one frame and replaces
 * a finished fight through Begin, which joins a battle from BattleBench to a new scene. DrawByHand
 * reads the renderers that the last Step left behind, so it has to follow a Step.
 */
using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>Measures fights of nine against nine as they are shown on the screen.</summary>
static class FightBench
{
    const int Frames = 600;
    const double Frame = 1 / 60.0;

    [Bench]
    static IEnumerable<Measure> Shown()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var plain = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        NewGame.Begin();
        foreach (SceneObject root in World.Roots.ToArray()) if (root.Get<CGameRoot>() != null) root.Active = false;

        var pace = new BattlePace();
        (BattleSys battle, BattleScene scene) = Begin(pace);
        // These 600 frames, ten seconds of play, go unmeasured, so that what only the first frames
        // allocate stays out of the figure.
        for (int i = 0; i < Frames; i++) Step();
        yield return new("garbage of a frame of nine against nine", Timing.Garbage(Frames, Step), Unit.Bytes, 1500);

        double[] times = Timing.Of(60, Step, () => DrawByHand(plain.Canvas, scene.Eye.Camera.View));
        yield return new("nine against nine, against the same pictures drawn by hand", times[0] / times[1], Unit.Times, 1.3);
        World.Reset();

        void Step()
        {
            if (battle.batState == BattleState.E_Over)
            {
                // The old scene goes before Begin builds the next. Both variables are captured, so
                // the drawing by hand also gets the new camera.
                scene.Leave();
                (battle, scene) = Begin(pace);
            }
            pace.Apply(isOver: false);
            BackgroundWork.Finish();
            World.Frame(Frame, surface.Canvas);
            battle.Advance(Clock.Step);
            scene.Follow();
        }
    }

    static (BattleSys, BattleScene) Begin(BattlePace pace)
    {
        var scene = new BattleScene(MapSceneSys.FirstMap, pace);
        // The seed is fixed, so each new fight starts with the same teams.
        BattleSys battle = BattleBench.Begin(1, scene);
        foreach (RoleBase role in battle.GetTeam(CampType.E_BLUE).roles.Concat(battle.GetTeam(CampType.E_RED).roles)) scene.Add(role);
        return (battle, scene);
    }

    /// <summary>Draws the pictures that are on the screen now without the engine, to compare the times.</summary>
    static void DrawByHand(SKCanvas canvas, Matrix3x2 view)
    {
        using var paint = new SKPaint { IsAntialias = true };
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        foreach (Renderer renderer in Renderer.All)
        {
            if (renderer is not SpriteRenderer { Sprite: { Picture.Image: { } image } sprite } shown) continue;
            // The leftmost matrix applies first: pixels become world units with y flipped, then
            // come the object's place and the camera. At 100 units per world, 200 pixels become 2.
            Matrix3x2 at = Matrix3x2.CreateScale(1 / sprite.UnitsPerWorld, -1 / sprite.UnitsPerWorld) * shown.Object.World2D * view;
            // SKMatrix wants the values row by row, so M21, the share of y in the new x, comes
            // second.
            canvas.SetMatrix(new SKMatrix(at.M11, at.M21, at.M31, at.M12, at.M22, at.M32, 0, 0, 1));
            (float left, float top) = (-sprite.Pivot.X * sprite.Size.X, (sprite.Pivot.Y - 1) * sprite.Size.Y);
            // The pivot counts from the bottom left: a size of 200 by 100 with pivot (0.5, 0)
            // gives left -100 and top -100, so the picture stands on its origin.
            canvas.DrawImage(image, sprite.Part, SKRect.Create(left, top, sprite.Size.X, sprite.Size.Y), Pen.Smooth, paint);
        }
        canvas.ResetMatrix();
    }
}
