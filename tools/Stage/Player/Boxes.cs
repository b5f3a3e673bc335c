/*
 * Works through the bag one box at a time: FindBox leaves a box chosen, the button opens it, and
 * then the slider or the choice of items is answered. The bag is searched anew in each round.
 */
using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Opens every box in the bag. Of a choice he takes the first.</summary>
sealed class Boxes(Touch touch, Session game)
{
    const int Most = 20;
    const string Box = "盒子";

    public void Open()
    {
        if (!touch.Tap("BagModuleBtn")) return;
        touch.Tap("\"宝物\"");
        for (int i = 0; i < Most && FindBox(); i++)
        {
            if (!touch.Tap("StrengthBtn_Button")) break;
            if (Touch.Sees("Select_Slider")) All();
            else if (Target.All<UISelItemCellView>().FirstOrDefault() is { } choice)
            {
                touch.Tap(choice.SelToggle.Object);
                touch.Tap("SelOkBtn_Button");
            }
        }
        touch.BackToMap();
    }

    /// <summary>
    /// Any stops at the first match, so that cell is still chosen when Open taps the button. The
    /// array comes first because each tap lets the game run.
    /// </summary>
    bool FindBox() => Target.All<BagItemCell>().Where(static cell => cell.dataObject != null).ToArray()
        .Any(cell => touch.Tap(cell.Object) && Touch.Read("Details/EquipType_Text").Contains(Box));

    void All()
    {
        SceneObject bar = Target.Read("Select_Slider").Find();
        game.Drag(At(bar.Rect!.Low.X + 1), At(bar.Rect.High.X));
        touch.Tap("Ok_Btn");

        Vector2 At(float across) => Camera.Interface!.ToScreen(bar.ToWorld(new Vector2(across, 0)));
    }
}
