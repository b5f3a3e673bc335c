namespace Qelmarch.Game;

/// <summary>Somebody who has beaten the player, until he is beaten himself: what has been said about him once stays true.</summary>
sealed class Feud(BattleType type, uint foe)
{
    readonly Dictionary<string, int> wins = [];

    public int Losses { get; private set; }
    /// <summary>In one of the fights the player has said whom all shall hit: he knows how.</summary>
    public bool HasAimed { get; private set; }

    public bool IsWith(BattleType otherType, uint other) => (type, foe) == (otherType, other);

    public void Lose(BattleSys fight)
    {
        Losses++;
        HasAimed |= fight.HasAimed;
    }

    /// <summary>Nobody has become weaker since: the best that a line-up has done is what it can do.</summary>
    public int Recall(CSTeam team, bool isLed, int now)
    {
        IEnumerable<string> places = team.team_hero.OrderBy(static one => one.station).Select(static one => $"{one.id}@{one.station}");
        string lineUp = $"{string.Join(' ', places)} {isLed || HasAimed}";
        return wins[lineUp] = Math.Max(now, wins.GetValueOrDefault(lineUp));
    }
}
