namespace Qelmarch.Game.Tests.Ui;

public sealed class PoolTests : IDisposable
{
    const uint Fire = 11200006;

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static int Made => PoolManager.Instance.Object.Children.Count;

    [Fact]
    public void Pool_renews_the_object_that_was_returned_first()
    {
        ObjectBaseRes first = ResPoolMgr.CreateGoRes(Fire)!, second = ResPoolMgr.CreateGoRes(Fire)!;
        SceneObject seen = first.obj;
        (seen.LocalScale, seen.LocalAngle, seen.Layer) = (new(3), 45, "Battled");
        seen.Get<SpriteRenderer>()!.Colour = new(255, 0, 0);
        seen.Add<DelayDestroyGo>();
        new SceneObject("Left behind", seen);
        seen.Get<Animator>()!.Ended += _ => Assert.Fail("That was somebody else's");
        seen.Tween.MoveTo(new(500, 0, 0), 5);
        first.Return();
        second.Return();
        first.Return();   // twice, but it may be handed out only once

        ObjectBaseRes again = ResPoolMgr.CreateGoRes(Fire)!;
        Assert.Same(seen, again.obj);
        Assert.NotSame(seen, ResPoolMgr.CreateGoRes(Fire)!.obj);
        game.Run(1);
        Assert.Equal((0f, 0f, ""), (seen.LocalPosition.X, seen.LocalAngle, seen.Layer));
        Assert.Equal((255, 0), (seen.Get<SpriteRenderer>()!.Colour.Blue, seen.Children.Count));
        Assert.Null(seen.Get<DelayDestroyGo>());
        Assert.True(seen.Exists());
    }

    [Fact]
    public void Effect_returns_to_its_pool_when_its_map_is_hidden()
    {
        var map = new SceneObject("map");
        ObjectBaseRes effect = ResPoolMgr.CreateGoRes(Fire)!;
        effect.obj.MoveTo(map, keepPlace: false);
        effect.obj.Add<DelayDestroyObject>().Init(effect, 0);
        map.Active = false;
        map.Active = true;
        Assert.Empty(map.Children);
        Assert.False(effect.obj.Active);
    }

    [Fact]
    public void Pool_ends_when_it_is_unused_for_some_seconds()
    {
        ObjectBaseRes lamp = ResPoolMgr.CreateGoRes(Fire)!, flame = ResPoolMgr.CreateFxRes("fxs/fire")!, lost = ResPoolMgr.CreateFxRes("fxs/slash")!;
        lamp.child = flame;
        lost.obj.Destroy();   // its user, or its scene, took it away
        game.Run(20, .1);
        Assert.True(lamp.obj.Exists() && flame.obj.Exists());
        lamp.Return();
        Assert.False(flame.obj.Active);
        game.Run(14.8, .1);
        Assert.True(lamp.obj.Exists());
        game.Run(.5, .1);
        Assert.Equal((false, 0), (lamp.obj.Exists(), Made));
        Assert.NotNull(ResPoolMgr.CreateGoRes(Fire));
        Assert.Null(ResPoolMgr.CreateGoRes("fxs/none", "none"));
        Assert.Equal("idle", ResPoolMgr.CreateRoleRes("hero20001")!.obj.Get<Animator>()!.Current);
    }
}
