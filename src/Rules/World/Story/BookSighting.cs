using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>
/// A lost book was seen on the road: which of the twelve, whether it is the book itself, and whom four factions send for
/// it. Whoever asks again before it is fought for hears the same.
/// </summary>
public sealed class BookSighting
{
    /// <summary>Of those who live where it was seen.</summary>
    public const int HostsAtOnce = 5;

    private const int Factions = 4;

    public BookSighting(Realm realm)
    {
        var contests = realm.Progress.Contests;
        Random = new RandomSource(realm.Progress.Seed + (500 * contests.LostBooksSought) + 500);
        BookId = contests.PendingDuel?.BookId ?? Random.Pick(realm.Catalogues.Events.LostBooks)!;
        IsReal = contests.LostBooksSought switch
        {
            0 => Random.Percent() < 20,
            1 => Random.Percent() < 50,
            _ => true,
        };

        var factions = FactionIds.Main.Where(id => id != realm.Hero.Faction).ToList();
        while (factions.Count > Factions)
            Random.Take(factions);

        Champions = [.. factions.Select(faction => realm.Factions.PickRandomMember(faction, Random))];
    }

    /// <summary>Draws of this sighting.</summary>
    public RandomSource Random { get; }

    public string BookId { get; }

    /// <summary>This time it is the book itself.</summary>
    public bool IsReal { get; }

    /// <summary>One of each faction.</summary>
    public IReadOnlyList<Unit> Champions { get; }
}
