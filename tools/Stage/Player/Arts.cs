namespace Qelmarch.Stage;

/// <summary>Teaches a hero a martial art if he has none, and spends all true qi on it.</summary>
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
