using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Members of note whom the Unlit have been to see. Some come along on raids; with each they have fewer doubts.</summary>
public sealed class Whispers(Realm realm)
{
    public const int MostDoubts = 20;

    private const int DoubtsPerRaid = 3;
    private const int Regard = 10_000;

    /// <summary>The Unlit raid no more, and nobody has to be talked back.</summary>
    public bool IsOver => realm.Progress.Milestones is { TimedEventsBlocked: true } or { SeatBattleWon: true };

    /// <summary>Weakest first. Who is gone is not listed.</summary>
    public IReadOnlyList<(Notable Notable, Unit Unit)> People => IsOver ? [] : [.. Everybody];

    /// <summary>Those who come when the Unlit call.</summary>
    public IEnumerable<Unit> Followers => Everybody.Where(person => !KeepsOut(person.Notable, person.Unit)).Select(person => person.Unit);

    private IEnumerable<(Notable Notable, Unit Unit)> Everybody =>
        from notable in realm.Progress.Notables
        let unit = realm.Factions.FindUnit(notable.UnitId)
        where unit is not null
        select (notable, unit);

    /// <summary>In each faction the Unlit try the first of rank 2, 3 and 4, and everywhere the weakest first.</summary>
    public void Begin()
    {
        var people = realm.Factions.Factions.SelectMany(
            faction => faction.Members.Where(unit => unit.Rank is >= 2 and <= 4).DistinctBy(unit => unit.Rank));
        realm.Progress.Notables.Clear();
        realm.Progress.Notables.AddRange(people.OrderBy(unit => unit.RawPower).Select(unit => new Notable { UnitId = unit.Id }));
    }

    public static int DoubtsLeft(Notable notable) => Math.Max(0, MostDoubts - (DoubtsPerRaid * notable.Level));

    /// <summary>Has had enough of the Unlit, or thinks too well of the hero to listen to them.</summary>
    public static bool KeepsOut(Notable notable, Unit unit) => notable.State == NotableState.Retired || unit.Goodwill >= Regard;

    /// <summary>The hero has spoken to somebody, and would know the face again.</summary>
    public void Meet(Unit unit)
    {
        if (Find(unit) is { State: NotableState.Unknown } notable)
            notable.State = NotableState.Known;
    }

    /// <summary>These have come out with the Unlit.</summary>
    public void NoteRaid(IEnumerable<Unit> band)
    {
        foreach (var notable in band.Select(Find).OfType<Notable>())
            notable.Level++;
    }

    /// <summary>Whoever was felled at the side of a guard of the Night Lamp stays at home from then on.</summary>
    public void Retire(Unit unit)
    {
        if (Find(unit) is { } notable)
            notable.State = NotableState.Retired;
    }

    private Notable? Find(Unit unit) => realm.Progress.Notables.Find(notable => notable.UnitId == unit.Id);
}
