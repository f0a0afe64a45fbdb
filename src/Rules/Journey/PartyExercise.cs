using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>One thing that somebody of the party can get better at.</summary>
/// <param name="Id">As the words know it: "attribute.attack".</param>
/// <param name="Size">What one step adds.</param>
public sealed record PartyExercise(string Id, int Size, Func<Unit, int> Of, Action<Unit> Step)
{
    private const int HpStep = 4;

    public static PartyExercise HitPoints { get; } = new("attribute.hit-points", HpStep, unit => unit.MaxHp, unit => unit.AddMaxHpBase(HpStep, fill: false));

    public static IReadOnlyList<PartyExercise> All { get; } =
    [
        HitPoints,
        new("attribute.attack", 1, unit => unit.Attack, unit => unit.AddBaseAttack(1)),
        new("attribute.defence", 1, unit => unit.Defence, unit => unit.AddBaseDefence(1)),
        new("attribute.agility", 1, unit => unit.Agility, unit => unit.AddBaseAgility(1)),
    ];
}
