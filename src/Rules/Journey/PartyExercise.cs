using Mistvale.Roster;

namespace Mistvale.Journey;

/// <summary>One thing that somebody of the party can get better at.</summary>
/// <param name="Id">As the words know it: "attribute.attack".</param>
/// <param name="Gain">What one step adds.</param>
public sealed record PartyExercise(string Id, CoreStats Gain, Func<Unit, int> Of, Action<Unit> Step)
{
    private const int HpStep = 4;

    public static PartyExercise HitPoints { get; } = new("attribute.hit-points", new(HpStep, 0, 0, 0, 0), unit => unit.MaxHp, unit => unit.AddMaxHpBase(HpStep, fill: false));

    public static IReadOnlyList<PartyExercise> All { get; } =
    [
        HitPoints,
        new("attribute.attack", new(0, 1, 0, 0, 0), unit => unit.Attack, unit => unit.AddBaseAttack(1)),
        new("attribute.defence", new(0, 0, 1, 0, 0), unit => unit.Defence, unit => unit.AddBaseDefence(1)),
        new("attribute.agility", new(0, 0, 0, 1, 0), unit => unit.Agility, unit => unit.AddBaseAgility(1)),
    ];

    /// <summary>The same as a number.</summary>
    public int Size => Gain.MaxHp + Gain.Attack + Gain.Defence + Gain.Agility;
}
