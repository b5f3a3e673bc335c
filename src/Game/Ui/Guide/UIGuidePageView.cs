using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The page of a guide. Light, hand and words follow the control that the step explains.</summary>
public sealed class UIGuidePageView : BaseUIView
{
    /// <summary>Pixels that the hand needs beside its tip.</summary>
    const float HandSize = 110;
    /// <summary>Pixels by which the tip of the hand reaches into the light.</summary>
    const float TipDepth = 20;
    /// <summary>Pixels between the light and the text box.</summary>
    const float BoxDistance = 10;
    /// <summary>Lower left corner of the text box with the goose, from its place.</summary>
    static readonly Vector2 BoxLow = new(-238, -63);
    /// <summary>Upper right corner of the text box with the goose, from its place.</summary>
    static readonly Vector2 BoxHigh = new(252, 167);
    /// <summary>Pixels by which the light is wider and higher than a control.</summary>
    static readonly Vector2 LightMargin = new(16);
    /// <summary>Smallest size of the light, in pixels.</summary>
    static readonly Vector2 MinLight = new(116);
    /// <summary>Greatest size of a control that is lit as a whole, in pixels. Of larger ones the light shows a spot.</summary>
    static readonly Vector2 MaxControl = new(460, 190);

    [Bind] public readonly Button NextClick_Btn = null!, Close_Button = null!, Beside = null!;
    [Bind] public readonly SceneObject Content_Img = null!, AnchorPos_Obj = null!, Pointer = null!;
    [Bind] public readonly Label Content_Text = null!;

    TabGuideData? step;
    SceneObject? control;

    public void Show(TabGuideData next)
    {
        step = next;
        control = null;
        Content_Text.Text = next.guide_content;
        Follow();
    }

    /// <summary>Presses the lit control.</summary>
    public void Press()
    {
        control?.Get<Button>()?.Clicked?.Invoke();
        if (control?.Get<Toggle>() is { } toggle) toggle.IsOn = !toggle.IsOn;
    }

    // Runs after the page below has been laid out, so that the places of its controls are known.
    protected override void OnAfterUpdate() => Follow();

    /// <summary>Places light, hand and words. Before the control's page opens, they stay where they are.</summary>
    void Follow()
    {
        if (step == null) return;
        if (!control.Exists()) control = UIManager.Instance.Find(step.tab_data.func);
        if (control?.Rect is not { } place) return;
        bool isWhole = place.Size.X <= MaxControl.X && place.Size.Y <= MaxControl.Y;
        Vector2 size = isWhole ? Vector2.Max(place.Size + LightMargin, MinLight) : MinLight;
        Vector2 light = Object.ToLocal(control.ToWorld(place.Low + place.Size * (isWhole ? new(.5f) : step.anchor))) + step.button_vect;
        NextClick_Btn.Object.Rect!.AnchoredPosition = AnchorPos_Obj.Rect!.AnchoredPosition = light;
        NextClick_Btn.Object.Rect!.SizeDelta = AnchorPos_Obj.Rect!.SizeDelta = size;
        Content_Img.Rect!.AnchoredPosition = Place(light, size / 2 + new Vector2(BoxDistance), step.content_vect);
        PlaceHand(light, size);
    }

    /// <summary>Places the hand at the lower right of the light; at its left or below it when there is no room.</summary>
    void PlaceHand(Vector2 light, Vector2 size)
    {
        RectPlace page = Object.Rect!;
        bool hasRoomBelow = light.Y - size.Y / 2 - page.Low.Y >= HandSize - TipDepth;
        bool hasRoomAtRight = page.High.X - light.X - size.X / 2 >= HandSize - TipDepth;
        if (!hasRoomBelow) Put(-size.X / 2, 0, angle: -110);
        else if (!hasRoomAtRight) Put(0, TipDepth - size.Y / 2, angle: -35);
        else Put(size.X / 2 - TipDepth, TipDepth - size.Y / 2, angle: 0);

        void Put(float x, float y, float angle)
        {
            Pointer.Rect!.AnchoredPosition = new(x, y);
            Pointer.LocalAngle = angle;
        }
    }

    /// <summary>Place of the text box: where the step wants it, or on another side when there is no room.</summary>
    Vector2 Place(Vector2 light, Vector2 free, Vector2 way)
    {
        RectPlace page = Object.Rect!;
        Vector2[] sides = [way, way * new Vector2(1, -1), way * new Vector2(-1, 1), -way];
        for (int i = 0; i < sides.Length; i++) sides[i] = Vector2.Clamp(light + sides[i], page.Low - BoxLow, page.High - BoxHigh);
        return sides.FirstOrDefault(IsFree, sides[0]);

        bool IsFree(Vector2 at)
        {
            Vector2 low = at + BoxLow - free, high = at + BoxHigh + free;
            return light.X < low.X || light.Y < low.Y || light.X > high.X || light.Y > high.Y;
        }
    }
}
