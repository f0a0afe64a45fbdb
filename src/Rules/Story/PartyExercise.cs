using Mistvale.Roster;

namespace Mistvale.Story;

/// <summary>One thing that somebody of the party can get better at.</summary>
/// <param name="Id">As the words know it: "attribute.attack".</param>
public sealed record PartyExercise(string Id, Func<Unit, int> Of, Action<Unit> Step)
{
    private const int HpStep = 4;

    public static PartyExercise HitPoints { get; } = new("attribute.hit-points", unit => unit.MaxHp, unit => unit.AddMaxHpBase(HpStep, fill: false));

    public static IReadOnlyList<PartyExercise> All { get; } =
    [
        HitPoints,
        new("attribute.attack", unit => unit.Attack, unit => unit.AddBaseAttack(1)),
        new("attribute.defence", unit => unit.Defence, unit => unit.AddBaseDefence(1)),
        new("attribute.agility", unit => unit.Agility, unit => unit.AddBaseAgility(1)),
    ];
}
