namespace Qelmarch.Game;

/// <summary>What somebody has learnt or put on since the last fight: words over his head say so the first time that it works.</summary>
static class FirstUse
{
    public const string Stronger = "力气见长！";

    /// <param name="deed">The name of a move, or what is called when something works by itself.</param>
    public static void Await(uint hero, string deed, string words)
    {
        if (CNetSys.Instance.GetHero(hero) is not { } who) return;
        who.awaited.RemoveAll(one => one.deed == deed);
        who.awaited.Add(new() { deed = deed, words = words });
        CNetSys.LocalSave(SaveRequestId.E_HeroDataCS);
    }

    /// <summary>False: he has always done it like that, or nobody sees it.</summary>
    public static bool Tell(RoleBase role, string deed)
    {
        if (role.IsEnemy || role.battle.scene is NoScene || CNetSys.Instance.GetHero(role.resId) is not { awaited.Count: > 0 } who) return false;
        if (who.awaited.Find(one => one.deed == deed) is not { } news) return false;
        who.awaited.Remove(news);
        CNetSys.LocalSave(SaveRequestId.E_HeroDataCS);
        role.hurt.ShowNews(news.words);
        return true;
    }
}
