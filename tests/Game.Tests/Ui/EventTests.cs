/*
 * Tests how presses become events: on a listener alone, on a cell inside a list, through an
 * overlay and on tabs. The fixture supplies the root, boxes to press and simulated input. Handlers
 * add a word to told, so a comparison checks which events came and in which order. Tests that go
 * through several gestures empty it in between.
 */
using System.Numerics;
using Qelmarch.Engine.Tests;

namespace Qelmarch.Game.Tests.Ui;

public class EventTests : PageFixture
{
    string told = "";

    UIEventListener Listener(SceneObject thing)
    {
        UIEventListener listener = UIEventListener.Get(thing);
        listener.onDown = _ => told += "down ";
        listener.onUp = _ => told += "up ";
        listener.onClick = _ => told += "click ";
        listener.onClickToSound = _ => told += "sound ";
        listener.onRightClick = _ => told += "right ";
        listener.onLongPress = _ => told += "long ";
        return listener;
    }

    [Fact]
    public void Listener_tells_taps_long_presses_and_right_clicks_apart()
    {
        UIEventListener listener = Listener(Box(Root, "thing", 200, 200));
        // A second Get finds the listener that is there; another one would tell everything twice.
        Assert.Same(listener, UIEventListener.Get(listener.Object));
        // Long presses have to be timed even while the game's clock stands still.
        Clock.Scale = 0;
        Click(200, 200);
        Assert.Equal("down up click sound ", told);
        told = "";
        Press(200, 200);
        // Held for 15 frames, the press counts as long, and letting go gives neither click nor
        // sound.
        Frames(15);
        Release(200, 200);
        Assert.Equal("down long up ", told);
        told = "";
        // The right button gives its own event alone, without down or up.
        Click(200, 200, button: 1);
        Assert.Equal("right ", told);
        told = "";
        Press(200, 200);
        // Moving 300 away ends the wait for a long press, but without a list to drag the release
        // still clicks.
        Move(500, 200);
        Frames(15);
        Release(200, 200);
        Assert.Equal("down up click sound ", told);
    }

    [Fact]
    public void Cell_passes_drags_to_its_list_without_a_click()
    {
        SceneObject window = Box(Root, "window", 400, 300, 200, 100);
        SceneObject content = Box(window, "content", 400, 150, 200, 400);
        var scroll = window.Add<ScrollView>();
        UIEventListener listener = Listener(Box(content, "cell", 400, 320));
        // Gives the list to the listener that already exists, which from now on passes drags to
        // it.
        Assert.Same(listener, UIEventListener.Get(listener.Object, scroll));
        Vector2 way = default;
        listener.onDragDelta = step => way += step;
        float before = content.WorldPosition.Y;
        Press(400, 320);
        // Five steps of 10 make the 50 that both the drag events and the list's content have to
        // show.
        for (int y = 330; y <= 370; y += 10) Move(400, y);
        Frames(15);
        Release(400, 370);
        // Neither a click nor a long press, although the pointer was held for 15 frames.
        Assert.Equal("down up ", told);
        Assert.Equal(new(0, 50), way);
        Assert.Equal(50, content.WorldPosition.Y - before, 1);

        // A cell that is hidden while it is dragged lets go of the list.
        Press(400, 348);
        Move(400, 360);
        listener.Object.Active = false;
        Release(400, 300);
        Frames(100);
        before = content.WorldPosition.Y;
        // The wheel shows that the list is free again: if it still believed in the drag, it
        // wouldn't follow.
        Input.Turn(-1);
        Frames(100);
        Assert.True(content.WorldPosition.Y > before + 50);
    }

    [Fact]
    public void Overlay_passes_taps_on()
    {
        Box(Root, "button", 200, 200).Add<Button>().Clicked = () => told += "button ";
        SceneObject veil = Box(Root, "veil", 200, 200, 300, 300);
        Box(veil, "hint", 200, 200, 40, 40);
        veil.Add<UIPassEvent>().action = () => told += "veil ";
        Click(200, 200);
        // The veil acts first, then the same tap reaches the button below, even though the hint
        // lies on top.
        Assert.Equal("veil button ", told);
    }

    [Fact]
    public void Tab_fires_its_value_when_it_is_chosen()
    {
        // The group allows one chosen tab at a time, so choosing one turns the other off.
        Root.Add<ToggleGroup>();
        List<ETabType> chosen = [];
        Notify.Event.Register(GameMsgID.E_GroupTab, this, args => chosen.Add((ETabType)((GameNotify)args!).intContent));
        TabTypeBtn[] tabs = [.. new[] { ETabType.Cook_Scattered, ETabType.Cook_Suit }.Select((type, i) =>
        {
            SceneObject tab = Box(Root, $"{type}", 100 + 200 * i, 100);
            tab.Add<Toggle>();
            return tab.Add(new TabTypeBtn { Type = type, OnObj = new("on", tab) });
        })];
        // Shows its picture but fires nothing: chosen holds only the two later choices.
        tabs[1].SetState(true);   // while the page is being made
        World.Frame(Step);
        Assert.Equal([false, true], tabs.Select(tab => tab.OnObj!.Active));
        tabs[0].SetState(true);
        // The second tab lies at 100 + 200 * 1 = 300.
        Click(300, 100);
        // Notify.Event outlives the test and would go on calling it.
        Notify.Event.Unregister(this);
        Assert.Equal([ETabType.Cook_Scattered, ETabType.Cook_Suit], chosen);
        Assert.Equal([false, true], tabs.Select(tab => tab.OnObj!.Active));
    }
}
