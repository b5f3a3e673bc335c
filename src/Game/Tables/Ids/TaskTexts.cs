namespace Qelmarch.Game;

/// <summary>Texts in talks, on the task page, and on the strip of the main page that says what to do next.</summary>
[Ref(typeof(ResPageValueInfo))]
static class TaskTexts
{
    // Below the words of a talk
    public const int TapToGoOn = 110001, TapToHandIn = 110002, TapToFight = 110003, TapToOpen = 110004;

    // What to do next
    public const int GoTo = 110005, See = 110006, FightAt = 110007, Groups = 110008, MapIsEmpty = 110009;

    // The task page
    public const int MainLine = 110010, Bounties = 110011, StoryIsOver = 110012, MoreWillFollow = 110013;
    public const int BountiesLeft = 110014, BountiesAreDone = 110015, NoBounty = 110016;
    public const int ToBeat = 110017, ToDo = 110018, Reward = 110019, PlaceInRing = 110020;
}
