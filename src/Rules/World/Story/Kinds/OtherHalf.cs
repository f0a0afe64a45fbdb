using Mistvale.Roster;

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

    /// <summary>Nobody misses whoever stands there.</summary>
    public override bool HasCause(Realm realm, Unit giver) => realm.Scene?.IsAbout(MissedBy(giver.Id)) != true;

    public override void Build(EventBuild build)
    {
        var rank = build.Hero.Rank;
        build.Task.UnitId = MissedBy(build.Task.Giver?.Speaker ?? Couples[0].First);
        build.Task.Place = build.Realm.Territory.FarTown(build.Realm.Progress.CurrentPlace);
        build.Task.Count = 1;
        build.Pay(RewardKind.Silver, (300 * rank) + 900);
        build.Pay(RewardKind.Lore, (200 * rank) + 600);
        build.Offer();
    }

    /// <summary>A town may have several bakers, but each of them misses the same cooper.</summary>
    private static string MissedBy(string asking)
    {
        var (first, second) = Array.Find(Couples, couple => IsOne(couple.First) || IsOne(couple.Second));
        return first is null ? Couples[0].Second : IsOne(first) ? second : first;

        bool IsOne(string template) => asking.StartsWith(template, StringComparison.Ordinal);
    }
}
