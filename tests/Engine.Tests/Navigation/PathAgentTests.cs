/*
 * Checks how a PathAgent walks through Ground.Room and reports the outcome. SetDestination accepts
 * a goal and a callback, World.Frame moves the agent, and the callback adds true or false to the
 * told list. WalkArea.Current is static and must be set before a walk begins.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PathAgentTests : IDisposable
{
    readonly List<bool> told = [];
    readonly PathAgent agent;

    public PathAgentTests()
    {
        World.Reset();
        WalkArea.Current = Ground.Room;
        agent = new SceneObject("role") { LocalPosition = new(.5f, .5f, 3) }.Add(new PathAgent { MaxSpeed = 5 });
    }

    public void Dispose() => World.Reset();

    /// <summary>Lets the agent finish its walk and checks that it never leaves the walkable ground.</summary>
    int FramesToEnd()
    {
        int frames = 0;
        do
        {
            World.Frame(.02);
            Assert.True(WalkArea.Current!.IsWalkable(agent.Position));
        }
        while (agent.IsWalking && ++frames < 1000);
        return frames;
    }

    [Theory]
    [InlineData(.5f, 5.5f, 0, true, .5f, 5.5f)]
    [InlineData(.5f, 5.5f, 2, true, .5f, 3.5f)]
    [InlineData(.5f, .6f, 1, true, .5f, .5f)]           // near enough already
    [InlineData(1.4f, 1.5f, 0, true, .99f, 1.5f)]       // a goal inside a wall is reached from beside it
    [InlineData(8.5f, 5.5f, 0, false, .5f, .5f)]        // no way leads there
    [InlineData(90, 0, 1, false, .5f, .5f)]
    public void Agent_arrives_or_reports_that_it_cannot(float x, float y, float stop, bool arrives, float endX, float endY)
    {
        // An unreachable goal is accepted too; the failure arrives through the callback in a later
        // frame.
        Assert.True(agent.SetDestination(new(x, y), stop, told.Add));
        Assert.Empty(told);
        FramesToEnd();
        Assert.Equal([arrives], told);
        Assert.Equal(0, Vector2.Distance(new(endX, endY), agent.Position), .01f);
        // Walking changes only X and Y, so the Z of 3 given at the start remains.
        Assert.Equal((3, Vector2.Zero), (agent.Object.WorldPosition.Z, agent.Velocity));
    }

    [Fact]
    public void Agent_keeps_its_speed_and_finds_a_new_path_when_moved()
    {
        agent.SetDestination(new(.5f, 5.5f), 0, told.Add);
        World.Frame(.1);
        Assert.Equal((new(0, 5), new(0, 1)), (agent.Velocity, agent.MovingDirection));
        // Asking for the same goal again keeps the first callback and drops this one, which would
        // throw.
        agent.SetDestination(new(.5f, 5.5f), 0, _ => throw new InvalidOperationException("asked twice"));
        // The first frame covered .5 of 5 units. The other 4.5 at speed 5 take .9 s, or 45 frames
        // of .02.
        Assert.InRange(FramesToEnd(), 44, 46);
        Assert.Equal([true], told);

        agent.SetDestination(new(5.5f, 5.5f), 0, told.Add);
        World.Frame(.1);
        agent.SetDestination(new(.5f, .5f), 0, told.Add);   // the first walk isn't reported
        World.Frame(.1);
        agent.Object.WorldPosition = new(5.5f, .5f, 0);      // moved by code: it finds a new path from there
        FramesToEnd();
        Assert.Equal([true, true], told);
        Assert.Equal(new(.5f, .5f), agent.Position);

        agent.SetDestination(new(.5f, 5.5f), 0, told.Add);
        // Stop ends the walk without a report, so the count stays at two.
        agent.Stop();
        World.Frame(.1);
        WalkArea.Current = null;
        // Without a walk area the request is refused at once and nothing is told.
        Assert.False(agent.SetDestination(new(.5f, 5.5f)));
        Assert.Equal(2, told.Count);
    }
}
