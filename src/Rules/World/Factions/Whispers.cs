using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>Members of note whom the Unlit have been to see. Some come along on raids; with each they have fewer doubts.</summary>
public sealed class Whispers(Realm realm)
{
    public const int MostDoubts = 20;

    /// <summary>Whoever thinks so well of the hero doesn't listen to anybody else.</summary>
    public const int Regard = 10_000;

    private const int DoubtsPerRaid = 3;

    /// <summary>The Unlit raid no more, and nobody has to be talked back.</summary>
    public bool IsOver => realm.Progress.Milestones is { UnlitStayAway: true } or { SeatBattleWon: true };

    /// <summary>Weakest first. Who is gone is not listed.</summary>
    public IReadOnlyList<(Whisper Whisper, Unit Unit)> People => IsOver ? [] : [.. Everybody];

    /// <summary>Those who come when the Unlit call.</summary>
    public IEnumerable<Unit> Followers => Everybody.Where(person => !KeepsOut(person.Whisper, person.Unit)).Select(person => person.Unit);

    private IEnumerable<(Whisper Whisper, Unit Unit)> Everybody =>
        from whisper in realm.Progress.Whispers
        let unit = realm.Factions.FindUnit(whisper.UnitId)
        where unit is not null
        select (whisper, unit);

    /// <summary>In each faction the Unlit try the first of rank 2, 3 and 4, and everywhere the weakest first.</summary>
    public void Begin()
    {
        var people = realm.Factions.Factions.SelectMany(
            faction => faction.Members.Where(unit => unit.Rank is >= 2 and <= 4).DistinctBy(unit => unit.Rank));
        realm.Progress.Whispers.Clear();
        realm.Progress.Whispers.AddRange(people.OrderBy(unit => unit.RawPower).Select(unit => new Whisper { UnitId = unit.Id }));
    }

    public static int DoubtsLeft(Whisper whisper) => Math.Max(0, MostDoubts - (DoubtsPerRaid * whisper.Raids));

    /// <summary>Has had enough of the Unlit, or thinks too well of the hero to listen to them.</summary>
    public static bool KeepsOut(Whisper whisper, Unit unit) => whisper.State == WhisperState.Retired || unit.Goodwill >= Regard;

    public bool KeepsOut(Unit unit) => Find(unit) is { } whisper && KeepsOut(whisper, unit);

    /// <summary>The hero has spoken to somebody, and would know the face again.</summary>
    public void Meet(Unit unit)
    {
        if (Find(unit) is { State: WhisperState.Unknown } whisper)
            whisper.State = WhisperState.Known;
    }

    /// <summary>These have come out with the Unlit.</summary>
    public void NoteRaid(IEnumerable<Unit> band)
    {
        foreach (var whisper in band.Select(Find).OfType<Whisper>())
            whisper.Raids++;
    }

    /// <summary>Whoever was felled at the side of a guard of the Night Lamp stays at home from then on.</summary>
    public void Retire(Unit unit)
    {
        if (Find(unit) is { } whisper)
            whisper.State = WhisperState.Retired;
    }

    private Whisper? Find(Unit unit) => realm.Progress.Whispers.Find(whisper => whisper.UnitId == unit.Id);
}
