namespace Qelmarch.Game;

/// <summary>Somebody at the table by the river. It stays empty until the story has been told.</summary>
public sealed class Guest : Component
{
    const string Invited = "Guests";

    /// <summary>Always the same one; else whoever has this seat.</summary>
    [Setting] public string Who = "";
    [Setting] public int Seat;
    /// <summary>Waits for the others, and is gone when they have come.</summary>
    [Setting] public bool ComesFirst;

    /// <summary>By the names of their movements, because the door opens before there are any tables.</summary>
    public static void Invite(IEnumerable<string> guests) => Preferences.Player.Set(Invited, string.Join(',', guests));

    protected override void OnStart()
    {
        string[] guests = Preferences.Player.Get(Invited, "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (ComesFirst)
        {
            Object.Active = guests.Length == 0;
            return;
        }
        string? who = guests.Length == 0 ? null : Who.Length > 0 ? Who : guests.ElementAtOrDefault(Seat);
        if (who == null) Object.Active = false;
        else Object.GetBelow<Animator>()!.Clips = new BundleClips($"animations/{who}");
    }
}
