namespace Qelmarch.Game;

/// <summary>The age check of the shop that sells the game. Where no shop has put one here, nobody is asked.</summary>
public static class AntiAddictionSys
{
    /// <summary>Asks the player and answers once: whether he may enter.</summary>
    public static Action<Action<bool>>? Service { get; set; }

    public static bool enable => Service != null;

    public static void StartAnti(Action<bool> answered) => Service?.Invoke(answered);
}
