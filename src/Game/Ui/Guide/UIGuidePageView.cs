using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The page of a guide. Light, hand and words follow the control that the step explains.</summary>
public sealed class UIGuidePageView : BaseUIView
{
    /// <summary>Pixels that the hand needs at the lower right of the light.</summary>
    const float Room = 110;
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
    const float Clear = 10, Tip = 20;

    [Bind] public readonly Button NextClick_Btn = null!, Close_Button = null!, Beside = null!;
    [Bind] public readonly SceneObject Content_Img = null!, AnchorPos_Obj = null!, Pointer = null!;
    [Bind] public readonly Label Content_Text = null!;

    TabGuideData? step;
    SceneObject? control;

    public void Show(TabGuideData next)
    {
        (step, control) = (next, null);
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
        RectPlace page = Object.Rect!;
        NextClick_Btn.Object.Rect!.AnchoredPosition = AnchorPos_Obj.Rect!.AnchoredPosition = light;
        NextClick_Btn.Object.Rect!.SizeDelta = AnchorPos_Obj.Rect!.SizeDelta = size;
        Content_Img.Rect!.AnchoredPosition = Place(light, size / 2 + new Vector2(Clear), step.content_vect);

        // The hand stands at the lower right, or below or at the left when there is no room.
        (float angle, Vector2 tip) = light.Y - size.Y / 2 - page.Low.Y < Room - Tip ? (-110, new(-size.X / 2, 0))
            : page.High.X - light.X - size.X / 2 < Room - Tip ? (-35, new(0, Tip - size.Y / 2))
            : (0f, new Vector2(size.X / 2 - Tip, Tip - size.Y / 2));
        (Pointer.LocalAngle, Pointer.Rect!.AnchoredPosition) = (angle, tip);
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
