namespace Qelmarch.Game;

/// <summary>What somebody has learnt or put on since the last fight: words over his head say so the first time that it works.</summary>
static class FirstUse
{
    static readonly Dictionary<(uint Hero, string Deed), string> Awaited = [];

    /// <param name="deed">The name of a move, or what is called when something works by itself.</param>
    public static void Await(uint hero, string deed, string words) => Awaited[(hero, deed)] = words;

    /// <summary>False: he has always done it like that.</summary>
    public static bool Tell(RoleBase role, string deed)
    {
        if (role.IsEnemy || !Awaited.Remove((role.resId, deed), out string? words)) return false;
        role.hurt.ShowNews(words);
        return true;
    }
}
