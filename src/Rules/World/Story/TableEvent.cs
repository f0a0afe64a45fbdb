/*
 * Turns one row of the task table into an event: the overrides answer from the row, and Build
 * writes its demands and pay into the task. Variant 0 stands for the row itself and variant n for
 * its form n - 1, a numbering that Build and MinLevelOf share. TakeForm lays down the row first,
 * then the form that DrawForm picks, if there are any.
 */
namespace Mistvale.World;

/// <summary>A plain task or job: all that there is to it stands in its row.</summary>
public class TableEvent(TaskRow row) : EventKind
{
    /// <summary>From here on the hero is trusted with the last form of an errand.</summary>
    private const int GreatFormLevel = 35;

    public TaskRow Row => row;

    public override string Id => row.Id;

    public override Deed? Deed => row.Deed;

    public override IReadOnlyList<RewardKind> ScaledReward => row.Contest;

    public override IReadOnlyDictionary<RewardKind, int> Advance => row.Advance;

    public override bool IsQuiet => row.Quiet;

    /// <summary>
    /// The first match wins, so a row without ticks needs no texts for work, whatever luck or
    /// injury it names. Filed counts only there, and spares the offer text.
    /// </summary>
    public override IReadOnlyList<string> NeededTexts => row switch
    {
        { Ticks: 0, Filed: true } => ["title", "description"],
        { Ticks: 0 } => ["title", "offer", "description"],
        { Luck: not null, Injury: > 0 } => ["title", "offer", "idle", "success", "injury"],
        { Luck: not null } => ["title", "offer", "idle", "success"],
        { Injury: > 0 } => ["title", "offer", "idle", "injury"],
        _ => ["title", "offer", "idle"],
    };

    public override int FormCount => row.Forms.Count;

    public override IReadOnlyList<string> Givers => row.Givers;

    public override int MinLevelOf(int variant) => variant > 0 ? row.Forms[variant - 1].MinLevel : row.MinLevel;

    /// <summary>Nobody offers a job that can't be begun here.</summary>
    public override bool IsPossible(Realm realm) => row.Ticks > 0 ? WorkShift.Refusal(realm, row) is null : base.IsPossible(realm);

    /// <summary>There is nobody left to drive out.</summary>
    public override bool IsPast(Realm realm) =>
        row.Deed is World.Deed.FreedPlace && !realm.Territory.HasWaves && realm.Map.HeldByOthers.Count == 0;

    /// <summary>Whoever leads the place is still to be beaten; where nobody does, any foe there will do.</summary>
    public override IReadOnlyList<string> PlacesFor(Realm realm, GameEvent task) =>
        [.. row.Places.Where(place => task.UnitsToBeat is not { } foes || realm.Map.FindPlace(place)?.Row.Leader is not { } leader || foes.ContainsKey(leader))];

    public override void Build(EventBuild build)
    {
        var task = build.Task;
        // Must be set before TakeForm, which reads it to choose between PayInFull and Pay.
        task.IsCommission = row.Ticks > 0;
        task.TicksLeft = row.Ticks;
        task.Rank = row.Rank;
        task.Count = row.Deed is null ? 0 : row.Count;
        TakeForm(build, row);
        if (row.AtHome)
            task.Place = build.Hero.Faction;

        if (row.Forms.Count > 0)
        {
            task.Variant = DrawForm(build) + 1;
            // The form's place, foes and items replace those set so far, even with null; its pay
            // is handed over after the row's.
            TakeForm(build, row.Forms[task.Variant - 1]);
        }

        if (row.Filed)
            build.FileOrOffer();
        else
            build.Offer();

        // False arms a wave too; only null leaves the territory alone.
        if (row.Marches is { } anyOwner)
            build.Realm.Territory.ArmNextWave(anyOwner);
    }

    private void TakeForm(EventBuild build, TaskForm form)
    {
        var task = build.Task;
        task.Place = form.Place;
        task.UnitsToBeat = form.Foes is null ? null : new(form.Foes);
        task.ItemsToBring = form.Items is null ? null : new(form.Items);
        foreach (var (kind, amount) in form.Pays)
        {
            if (task.IsCommission || row.InFull)
                build.PayInFull(kind, amount);
            else
                build.Pay(kind, amount);
        }
    }

    /// <summary>
    /// Below level 35 a second draw leaves out the last form: of three it gives 0 or 1, so Variant
    /// becomes 1 or 2. From 35 on the first draw stands, 0 to 2.
    /// </summary>
    private int DrawForm(EventBuild build)
    {
        var form = build.Realm.Random.Next(row.Forms.Count);
        return build.Hero.Level < GreatFormLevel ? build.Realm.Random.Next(row.Forms.Count - 1) : form;
    }
}
