namespace Mistvale.World;

/// <summary>Nothing happens but that the talk that waits goes on.</summary>
public sealed class ReadOn : EventKind
{
    public override string Id => "event.read-on";

    public override IReadOnlyList<string> NeededTexts => [];

    public override void Build(EventBuild build) => build.Realm.Dialogue.Show();
}
