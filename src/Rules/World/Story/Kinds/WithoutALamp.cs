using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>One of the Unlit takes in strength from the beaten, until the Snuffed Hall would like to see it.</summary>
public sealed class WithoutALamp(TaskRow row) : TableEvent(row)
{
    public override IReadOnlyList<string> PlacesFor(Realm realm, GameEvent task) =>
        new TakenStrength(realm) is { Suffices: false } strength ? strength.Sources : [];

    public override string? NoteFor(Realm realm, GameEvent task) => realm.Factions.Children.Count > 0
        ? string.Format(EventTexts.UnlitMayHandOn, FactionCatalogue.RankTitle(realm.Hero.Faction, task.Rank))
        : null;

    public override string HowFar(Realm realm, GameEvent task)
    {
        var strength = new TakenStrength(realm);
        return string.Format(EventTexts.StrengthTaken, strength.Taken, strength.Asked);
    }
}
