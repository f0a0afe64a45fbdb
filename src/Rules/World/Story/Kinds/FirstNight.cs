namespace Mistvale.World;

/// <summary>A stranger comes to a hall with an old lamp and no letter. Before the soup it is the only one that burns.</summary>
public sealed class FirstNight : OpeningTalk
{
    public override string Id => EventIds.FirstNight;

    public override IReadOnlyList<string> NeededTexts => ["talk", "lamps-out"];

    protected override void Tell(EventBuild build, Action ending) => build.Talk(dismissed: () =>
    {
        build.Realm.Messages.Broadcast(new LampsWentOut());
        build.Talk(dismissed: ending, text: "lamps-out");
    });
}
