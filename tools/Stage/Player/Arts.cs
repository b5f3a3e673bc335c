namespace Qelmarch.Stage;

/// <summary>A martial art for whoever knows none, and all the true qi that there is into it.</summary>
sealed class Arts(Touch touch)
{
    public void Practise()
    {
        if (touch.Tap("LearnBtn")) touch.Tap("GongBookUseBtn");
        if (touch.Tap("EatBtn")) touch.TakeAll();
        touch.TapWhile("GongLevelUp", static () => Touch.Read("GongExpText"));
        touch.Back();
    }
}
