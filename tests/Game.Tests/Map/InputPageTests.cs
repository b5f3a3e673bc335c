/*
 * Drives the input page with a simulated pointer and keys and reads what it asks of the role. A
 * Walker takes the role's place and notes each call, and its list is cleared between the steps so
 * that each check sees only its own calls. Frames must run after each input, because the page acts
 * on it there.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Map;

public sealed class InputPageTests
{
    sealed class Walker : IWalker
    {
        public readonly List<string> Did = [];
        public bool HasReach { get; set; }
        public void UseNearest() => Did.Add("reach");
        public void WalkTo(Vector2 pixel) => Did.Add("walk");
        public void Step(Vector2 way) => Did.Add($"step {way.X:0.0} {way.Y:0.0}");
        public void Stop() => Did.Add("stop");
    }

    [Fact]
    public void Joystick_moves_the_role_and_the_action_button_uses_objects()
    {
        using var game = new TestGame().Load();
        // Set before the game begins, so that the page comes up with its stick. A later change is
        // passed on with UpdateUI.
        Preferences.Player.Set("InputGan", 1);
        game.Begin();
        var walker = new Walker();
        UIInputSys.Instance.Walker = walker;
        game.Run(.1);
        UIInputView page = UIManager.Instance.GetUI<UIInputView>("uiinput/uiinput")!;
        Vector2 middle = Camera.Interface!.ToScreen(page.Joystick.Object.ToWorld(default));

        Input.Button(0, true, middle);
        game.Run(.05);
        Input.Move(middle + new Vector2(0, 40));
        game.Run(.05);
        // A held stick may step in several frames, hence Distinct.
        Assert.Equal(["step 0.0 1.0"], walker.Did.Distinct());
        Input.Button(0, false, middle);
        game.Run(.05);
        walker.Did.Clear();
        // Pressed and let go without a move, the stick gives way to an ordinary tap, which walks.
        Input.Button(0, true, middle);
        game.Run(.05);
        Input.Button(0, false, middle);
        game.Run(.05);
        Assert.Equal(["walk"], walker.Did);
        walker.Did.Clear();
        walker.HasReach = true;
        game.Run(.05);
        // Having something in reach does nothing by itself; only the button uses it.
        Assert.Empty(walker.Did);
        page.BtnFunc.Clicked!();
        Assert.Equal(["reach"], walker.Did);

        Preferences.Player.Set("InputGan", 0);
        UIInputSys.Instance.UpdateUI();
        Assert.False(page.ViewRoot.Active);
        walker.Did.Clear();
        Input.Arrows = new(-1, 0);
        game.Run(.05);
        Assert.Equal(["step -1.0 0.0"], walker.Did.Distinct());   // the keys need no stick
    }
}
