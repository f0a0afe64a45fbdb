using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>With the first rank the hero is somebody whom a hall can send to the three contests.</summary>
public sealed class ThreeInvitations(TaskRow row) : TableEvent(row)
{
    public override bool IsPossible(Realm realm) => HasSeat(realm);

    public override IReadOnlyList<string> PlacesFor(Realm realm, GameEvent task) => realm.Progress.Contests.Missed;

    public override string? HowFar(Realm realm, GameEvent task) =>
        realm.Progress.Contests.Missed.Count == 0 ? EventTexts.NoInvitationsLeft : null;
}
