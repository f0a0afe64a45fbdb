using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// The words of events, filled with the names of this life. A text may exist once for all, once for each
/// form of an errand ("offer-2"), anew for later ages of the line ("offer-life-3", "offer-2-life-3": lives 3 and 4),
/// and for one lamp of it alone ("offer-lamp-4": life 4). Lamp 7 stands for all lives to which the whole story is known.
/// </summary>
public sealed class EventWords(Realm realm)
{
    private const int LifeThatKnowsAll = 7;
    private const int LifeOfTheFourNames = 5;

    private static readonly TableTexts Texts = new("Events");

    /// <summary>
    /// Whose words are told. Where an earlier life has lit the eighth lamp, only what became of its oil is left to find out.
    /// </summary>
    private int LifeToTell =>
        realm.Progress.Lineage.RunCount < LifeOfTheFourNames && realm.Progress.Lineage.NightLampsWon > (realm.Progress.Milestones.SeatBattleWon ? 1 : 0)
            ? LifeThatKnowsAll
            : Math.Min(realm.Progress.Lineage.RunCount, LifeThatKnowsAll);

    /// <summary>The age of the line whose words are told.</summary>
    public int Age => StorySchedule.AgeOf(LifeToTell);

    /// <summary>Refuses tasks without a title or a description, and words that belong to nothing.</summary>
    internal static void Check(IReadOnlyCollection<EventKind> kinds)
    {
        Texts.RefuseStrays(kinds.Select(kind => kind.Id).ToHashSet());
        foreach (var kind in kinds)
        {
            for (var form = Math.Min(1, kind.FormCount); form <= kind.FormCount; form++)
            {
                foreach (var field in kind.NeededTexts)
                    _ = Find(kind.Id, form, field, life: 1) ?? throw new TableException("Events.resx", kind.Id, $"the text '{field}' is missing");

                if (Find(kind.Id, form, "heard", life: 1) is { } heard && TextList.Paragraphs(heard) is { Length: > 1 } voices)
                    TextList.Check(kind.Id, voices, FactionIds.Main.Count);
            }
        }
    }

    public static string TitleOf(GameEvent task) => Find(task.Id, task.Variant, "title", life: 1) ?? task.Id;

    /// <summary>What the task list says.</summary>
    public string Describe(GameEvent task) =>
        realm.Events.IsLeftToOthers(task) ? WhatBecomesOf(task)
        : task.IsCommission ? string.Format(JobText(task), TermsOf(task))
        : IsClaimedAlready(task) ? EventTexts.HangsAlready
        : $"{Get(task, "description")} {KindOf(task)?.NoteFor(realm, task)}".TrimEnd();

    /// <summary>He has won the place before anybody asked him to, and only has to show himself.</summary>
    private bool IsClaimedAlready(GameEvent task) =>
        realm.Events.DeedOf(task) == Deed.ClaimedPlace && task.Place is { } place && realm.Territory.StateOf(place).IsHeldInPeaceBy(realm.Hero.Faction);

    /// <summary>The words in which the hero was asked; what the list says where nobody asked.</summary>
    public string AskedFor(GameEvent task) => task.IsCommission ? Describe(task) : TryGet(task, "offer") ?? Describe(task);

    /// <summary>What is left to do once he has promised it: a count where that says it all, else explained.</summary>
    public IReadOnlyList<string> LeftToDo(GameEvent task)
    {
        var steps = StillToDo(task);
        if (task.IsCommission || TryGet(task, "offer") is null)
            return task.Count == 1 ? [] : steps;

        var isCount = steps.Count == 1 && task.Count == 0 && HowFar(task) is null;
        return isCount ? steps : [Describe(task), .. task.Count == 1 ? [] : steps];
    }

    /// <summary>What is still to be done, line by line; empty when the description says it all.</summary>
    public IReadOnlyList<string> StillToDo(GameEvent task) =>
    [
        .. (task.UnitsToBeat ?? []).Select(foe => string.Format(task.IsBegun ? EventTexts.MoreToBeat : EventTexts.StillToBeat, foe.Value, NameOf(foe.Key))),
        .. task.FactionsToBeat.Select(faction => string.Format(EventTexts.StillToDriveOut, FactionCatalogue.NameOf(faction))),
        .. (task.ItemsToBring ?? []).Select(item => string.Format(task.IsBegun ? EventTexts.MoreToFind : EventTexts.StillToFind, item.Value, realm.Catalogues.Items.Find(item.Key)?.Name)),
        .. task.Count > 0 && realm.Events.DeedOf(task) is { } deed ? [DeedText(deed, task.Count)] : Array.Empty<string>(),
        .. HowFar(task) is { } count ? [count] : Array.Empty<string>(),
    ];

    /// <summary>What the hero knows of the lamps by now, and how far he has come. What a task counts by itself isn't told twice.</summary>
    public IReadOnlyList<string> StorySoFar(GameEvent? task = null)
    {
        var sentHome = Lineage.SeatGuards - realm.Progress.Lineage.SeatGuardsLeft;
        var known = realm.Progress.Lineage.RunCount switch
        {
            _ when realm.Progress.Milestones.SeatBattleWon => EventTexts.KnowsTheEnd,
            _ when realm.Progress.Lineage.NightLampsWon > 0 => EventTexts.KnowsForgotten,
            < 2 when IsToCome(EventIds.LostJunior) => EventTexts.KnowsNothing,
            < 2 when IsToCome(EventIds.LastStand) => EventTexts.KnowsSomebody,
            < 2 => EventTexts.KnowsPurpose,
            2 when IsToCome(EventIds.FenCrossing) => EventTexts.KnowsTheUnlit,
            2 => EventTexts.KnowsNightLamp,
            3 when IsToCome(EventIds.LargeFootprints) => EventTexts.KnowsTheEighth,
            < 5 => EventTexts.KnowsDebt,
            5 when IsToCome(EventIds.FourNames) => EventTexts.KnowsDebt,
            _ => EventTexts.KnowsShares,
        };
        return
        [
            known,
            .. sentHome > 0 ? [string.Format(EventTexts.WicksSentHome, sentHome, Lineage.SeatGuards)] : Array.Empty<string>(),
            .. realm.Factions.SubduedCount > 0 && task?.Id != EventIds.SevenPromises ? [SevenPromises.PromisesTo(realm)] : Array.Empty<string>(),
        ];
    }

    /// <summary>What a step of the story tells at its end is not known before.</summary>
    private bool IsToCome(string step) =>
        realm.Events.StoryAhead.Append(realm.Progress.Tasks.OpenStep).Append(realm.Events.StoryEvent?.Id).Contains(step);

    /// <summary>Who will be there, where a task leads into a fight; none where its place tells.</summary>
    public string? FoesOf(GameEvent task) => KindOf(task)?.WarningFor(realm, task);

    private string? HowFar(GameEvent task) => KindOf(task)?.HowFar(realm, task);

    private EventKind? KindOf(GameEvent task) => realm.Catalogues.Events.Find(task.Id);

    /// <summary>What they say at home of the step that lies behind him: each of the seven halls in its own way, or all in the same.</summary>
    public string? HeardOf(GameEvent wayHome)
    {
        if (wayHome.After is not { } step || Find(step, wayHome.AfterVariant, "heard", LifeToTell) is not { } heard)
            return null;

        var voices = TextList.Paragraphs(heard);
        return voices.Length == 1 ? heard : FactionIds.Main.Zip(voices).FirstOrDefault(hall => hall.First == realm.Hero.Faction).Second;
    }

    /// <summary>What the giver says.</summary>
    public string OfferOf(GameEvent task) => Get(task, "offer");

    public string Get(GameEvent task, string field) =>
        TryGet(task, field) ?? throw new TableException("Events.resx", task.Id, $"the text '{field}' is missing");

    public string? TryGet(GameEvent task, string field) =>
        Find(task.Id, KindOf(task)?.FormOf(realm, task) ?? task.Variant, field, LifeToTell) is { } text
            ? string.Format(text, task.IsCommission ? TermsOf(task) : NamesOf(task))
            : null;

    /// <summary>A line that tells a number: {0}.</summary>
    public string Tally(GameEvent task, string field, int number) =>
        string.Format(Texts.Get(task.Id, field), number);

    /// <summary>What else may come of a job. Time and pay are named by whoever offers it.</summary>
    public string BesidesPay(GameEvent job) => string.Format(JobNote(job), TermsOf(job));

    /// <summary>Others go on with a job that was left, or nobody does.</summary>
    private string WhatBecomesOf(GameEvent job) =>
        realm.Events.ShareText(job) is { Length: > 0 } share ? string.Format(EventTexts.JobLeft, share) : EventTexts.JobLeftInVain;

    private string JobText(GameEvent job) =>
        realm.Catalogues.Events.RowOf(job.Id) is { Yields: not null } ? EventTexts.JobForOthers : $"{EventTexts.Job} {JobNote(job)}".TrimEnd();

    private string JobNote(GameEvent job) => realm.Catalogues.Events.RowOf(job.Id) switch
    {
        { Yields: not null } => "",
        { Injury: > 0 } => EventTexts.JobThatHurts,
        { } row when WorkShift.LuckOf(realm, row) is { } luck => luck.Costs is null ? EventTexts.JobWithLuck : EventTexts.JobThatBreaks,
        _ => "",
    };

    private static string? Find(string id, int form, string field, int life)
    {
        if (form > 0 && FindForLife(id, $"{field}-{form}", life) is { } own)
            return own;

        return FindForLife(id, field, life);
    }

    private static string? FindForLife(string id, string field, int life)
    {
        if (Texts.Find(id, $"{field}-lamp-{life}") is { } own)
            return own;

        for (var i = StorySchedule.AgeOf(life); i > 1; i--)
        {
            if (Texts.Find(id, $"{field}-life-{i}") is { } text)
                return text;
        }

        return Texts.Find(id, field);
    }

    private static string DeedText(Deed deed, int count)
    {
        var text = deed switch
        {
            Deed.Learned => EventTexts.DeedLearned,
            Deed.Trained => EventTexts.DeedTrained,
            Deed.WonBout => EventTexts.DeedWonBout,
            Deed.Promoted => EventTexts.DeedPromoted,
            Deed.ClaimedPlace => EventTexts.DeedClaimedPlace,
            Deed.FreedPlace => EventTexts.DeedFreedPlace,
            Deed.Arrived => EventTexts.DeedArrived,
            Deed.BeatGuest => EventTexts.DeedBeatGuest,
            Deed.Cooked => EventTexts.DeedCooked,
            Deed.Crafted => EventTexts.DeedCrafted,
        };
        return count > 1 ? string.Format(EventTexts.DeedTimes, text, count) : text;
    }

    /// <summary>Of somebody, of a kind, or of a whole faction.</summary>
    private string NameOf(string foe) =>
        foe.StartsWith("faction.", StringComparison.Ordinal) ? FactionCatalogue.NameOf(foe)
        : realm.Factions.FindUnit(foe)?.DisplayName ?? realm.Catalogues.Units.Find(foe)?.Name ?? foe;

    /// <summary>"third"; a life is counted as the third lamp of its line.</summary>
    public static string Ordinal(int number)
    {
        var known = TextList.Words(EventTexts.Ordinals);
        if (number <= known.Length)
            return known[Math.Max(0, number - 1)];

        return number + TextList.Words(EventTexts.OrdinalEndings)[number % 100 is 11 or 12 or 13 ? 0 : number % 10];
    }

    /// <summary>Of jobs: {0} what it pays, {1} how long it takes.</summary>
    private object[] TermsOf(GameEvent job)
    {
        var luck = realm.Catalogues.Events.RowOf(job.Id)?.Luck;
        return
        [
            realm.Events.RewardText(job), WorkTime(job.TicksLeft),
            luck?.Costs is { } stock ? EventBook.NameOf(stock) : "",
            luck is null ? "" : Words.Name(WorkShift.WordOf(luck.Gain)),
        ];
    }

    private static string WorkTime(int ticks) => ticks switch
    {
        3 => EventTexts.WorkQuarterDay,
        4 => EventTexts.WorkThirdOfADay,
        6 => EventTexts.WorkHalfADay,
        GameConstants.TicksPerDay => EventTexts.WorkADay,
        _ => Calendar.DurationText(ticks),
    };

    /// <summary>
    /// Of tasks: {0} place, {1} unit, {2} foes, {3} the title and {4} the level that it speaks of, {5} the leader's
    /// title, {6} the hero's faction, {7} the hero, {8} steps up to the promotion hall, {9} which lamp of {10} the hero is, {11} how he speaks to whoever sends him.
    /// </summary>
    private object[] NamesOf(GameEvent task)
    {
        var hero = realm.Hero;
        var faction = hero.Faction ?? FactionIds.Outcasts;
        return
        [
            task.Place is null ? "" : realm.Map.FindPlace(task.Place)?.Name ?? task.Place,
            task.UnitId is null ? "" : NameOf(task.UnitId),
            task.FoeFaction is null ? "" : FactionCatalogue.NameOf(task.FoeFaction),
            FactionCatalogue.RankTitle(faction, task.Rank),
            Promotion.LevelFrom(task.Rank),
            FactionCatalogue.RankTitle(faction, GameConstants.TopRank),
            FactionCatalogue.NameOf(faction),
            hero.DisplayName,
            (2 * task.Rank) + 3,
            Ordinal(realm.Progress.Lineage.RunCount),
            hero.DisplayName.Split(' ')[0],
            realm.IsHeroLeader ? realm.Events.Fellow(GameConstants.TopRank - 1).DisplayName : FactionCatalogue.RankTitle(faction, GameConstants.TopRank),
        ];
    }
}
