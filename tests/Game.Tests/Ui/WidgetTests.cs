/*
 * Tests star rows, fading trails and texts with pictures on a small scene, stepped by Frames. The
 * constructor replaces the static asset maker with one that knows every name, so sprites can be
 * recognised by name without real art. Dispose puts the earlier maker and source back, since other
 * tests share them.
 */
using Qelmarch.Engine.Tests;

namespace Qelmarch.Game.Tests.Ui;

public class WidgetTests : PageFixture
{
    /// <summary>Has a picture for every name.</summary>
    sealed class Named : IAssetMaker
    {
        public string Version => "";
        public PictureRecipe Picture(string bundle, string name) => new(10, 10, _ => new(10, 10));
        public FilmRecipe? Film(string bundle, string name) => null;
    }

    /// <summary>
    /// Field initializers run before the base constructor, so this holds what was set before the
    /// fixture did anything.
    /// </summary>
    readonly (IAssetMaker?, IAssetSource?) before = (Assets.Maker, Assets.Source);

    public WidgetTests()
    {
        (Assets.Maker, Assets.Source) = (new Named(), BundleFiles.BesideProgram());
    }

    public override void Dispose()
    {
        (Assets.Maker, Assets.Source) = before;
        base.Dispose();
    }

    /// <summary>
    /// Counts beyond the row's length replace stars from the left. With five places, 7 heroes'
    /// stars are 7 - 5 = 2 of the next kind and three of the first; 12 for equipment are 12 - 10 =
    /// 2 xing5 and three xing2.
    /// </summary>
    [Theory]
    [InlineData(starEnum.Hero, 3, "xing xing xing")]
    [InlineData(starEnum.Hero, 5, "xing xing xing xing xing")]
    [InlineData(starEnum.Hero, 7, "xing3 xing3 xing xing xing")]
    [InlineData(starEnum.Equip, 10, "xing2 xing2 xing2 xing2 xing2")]
    [InlineData(starEnum.Equip, 12, "xing5 xing5 xing2 xing2 xing2")]
    public void Star_row_counts_to_three_times_its_length(starEnum kind, int count, string seen)
    {
        SceneObject row = Box(Root, "row", 300, 300);
        for (int i = 0; i < 5; i++) new SceneObject($"{i}", row).Add<Image>();
        var stars = row.Add(new StarLayoutHelper { Kind = kind });
        // Filling the row first makes the second call undo something: for a count of 3 it must
        // hide two stars that were showing.
        stars.BindDataSource(15, 5);
        stars.BindDataSource(count, 5);
        Assert.Equal(seen, string.Join(" ", row.Children.Where(star => star.Active).Select(star => star.Get<Image>()!.Sprite!.Name)));
    }

    [Fact]
    public void Trail_fades_and_is_destroyed()
    {
        var ghost = new SceneObject("ghost");
        var picture = ghost.Add<SpriteRenderer>();
        ghost.Add<DelayDestroySpriteRender>().Init(picture, 1);
        Frames(1);
        Assert.InRange(picture.Colour.Alpha, 220, 232);
        Frames(25);
        Assert.InRange(picture.Colour.Alpha, 100, 120);
        Frames(26);
        Assert.False(ghost.Exists());
    }

    [Fact]
    public void Trail_appears_only_while_game_time_passes()
    {
        var runner = new SceneObject("runner");
        runner.Add(new SpriteRenderer { Sprite = new Sprite(new Picture(10, 10)) });
        runner.Add(new RoleGhost { IsShow = true });
        Frames(25);
        int trail = World.Roots.Count(root => root.Name == "Ghost");
        // With time stopped, 60 frames may neither add a ghost nor remove one, so the count must
        // stay at 2.
        Clock.Scale = 0;
        Frames(60);
        Assert.Equal((2, 2), (trail, World.Roots.Count(root => root.Name == "Ghost")));
        Clock.Scale = 1;
    }

    [Fact]
    public void Trail_does_not_come_back_with_a_hidden_map()
    {
        var map = new SceneObject("map");
        var runner = new SceneObject("runner", map);
        runner.Add(new SpriteRenderer { Sprite = new Sprite(new Picture(10, 10)) });
        RoleGhost trail = runner.Add(new RoleGhost { IsShow = true });
        Frames(25);
        trail.IsShow = false;
        // The runner and two ghosts, which here are children of the map and not roots.
        Assert.Equal(3, map.Children.Count);
        map.Active = false;
        Frames(60);
        map.Active = true;
        Frames(1);
        Assert.Same(runner, Assert.Single(map.Children));
    }

    [Fact]
    public void Listed_names_in_a_text_are_drawn_as_pictures()
    {
        var text = new SceneObject("text", Root).Add(new EmojiText { Size = 20, Text = "赏[gold]三[nothing]" });
        // The reference has one letter where the other text has [gold]. Both contain [nothing], so
        // its width cancels out in the comparison.
        float withLetter = new SceneObject("plain", Root).Add(new EmojiText { Size = 20, Text = "赏口三[nothing]" }).Measure().X;
        Assert.Equal(withLetter, text.Measure().X, 2);
        text.Tags = false;
        Assert.True(text.Measure().X > withLetter + 20);
    }
}
