namespace Mistvale.World;

/// <summary>
/// The first night of a life at its hall: a talk among boxes. Its last line begins the story and hands out the small
/// things that everybody does in the first days.
/// </summary>
public abstract class OpeningTalk : EventKind
{
    private static readonly string[] SmallThings = ["task.something-useful", "task.something-hot", "task.hats-in-the-field"];

    public override IReadOnlyList<string> NeededTexts => ["talk"];

    public override void Build(EventBuild build)
    {
        var realm = build.Realm;
        var giver = build.Task.Giver;
        Tell(build, () =>
        {
            if (giver is not null)
                giver.OfferedEvent = null;

            realm.Progress.Milestones.OpeningStoryPending = false;
            realm.Events.Build(realm.Events.NextStoryEvent(), giver);
            foreach (var id in SmallThings)
                realm.Events.Build(id, fileDirectly: true);

            realm.Scene?.Resume();
        });
        realm.Dialogue.Show();

        if (build.Hero.Faction is { } faction)
            realm.Progress.Standings[faction].BasePower = 1000;

        realm.Factions.UpdateRanking();
    }

    /// <summary>Which talk it is depends on what the line has done.</summary>
    protected virtual string TextFor(Lineage lineage) => "talk";

    /// <summary>Somebody has put out every lamp of the house before the hero comes.</summary>
    protected virtual void Tell(EventBuild build, Action ending)
    {
        build.Realm.Messages.Broadcast(new LampsWentOut());
        build.Talk(dismissed: ending, text: TextFor(build.Realm.Progress.Lineage));
    }
}
