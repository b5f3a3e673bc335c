namespace Qelmarch.Game;

/// <summary>A question for the player.</summary>
/// <param name="yes">Text of the button that agrees.</param>
/// <param name="then">Called when the player agrees.</param>
public sealed class Question(string text, string yes, Action then) : Notify.Args
{
    public readonly string text = text, yes = yes;
    public readonly Action then = then;
}
