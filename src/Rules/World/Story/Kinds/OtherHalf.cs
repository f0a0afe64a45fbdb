namespace Mistvale.World;

/// <summary>Somebody in a town misses the one he lives with, who went to another town for a moment, days ago.</summary>
public sealed class OtherHalf : EventKind
{
    private static readonly (string First, string Second)[] Couples =
    [
        ("unit.baker-crust", "unit.cooper-hoop"),
        ("unit.fiddler-squeak", "unit.weaver-knot"),
        ("unit.miller-dust", "unit.apothecary-jug"),
    ];

    public override string Id => "task.other-half";

    public override Deed? Deed => World.Deed.Arrived;

    public override IReadOnlyList<string> Givers { get; } = [.. Couples.SelectMany(couple => new[] { couple.First, couple.Second })];

    public override void Build(EventBuild build)
    {
        // A town may have several bakers, but each of them misses the same cooper.
        var asking = build.Task.Giver?.Speaker ?? Couples[0].First;
        var (first, second) = Array.Find(Couples, couple => IsOne(couple.First) || IsOne(couple.Second));
        var rank = build.Hero.Rank;
        build.Task.UnitId = first is null ? Couples[0].Second : IsOne(first) ? second : first;
        build.Task.Place = build.Realm.Territory.FarKeyPlace(build.Realm.Progress.CurrentPlace);
        build.Task.Count = 1;
        build.Pay(RewardKind.Silver, (300 * rank) + 900);
        build.Pay(RewardKind.Lore, (200 * rank) + 600);
        build.Offer();

        bool IsOne(string template) => asking.StartsWith(template, StringComparison.Ordinal);
    }
}
