using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The place that the hero is in: its ground, everyone who stands on it, and what the hero may do.</summary>
public sealed class BattleScene : Node
{
    private readonly MainHub hub;

    public BattleScene(MainHub hub)
    {
        this.hub = hub;
        Fill = Fill.Both;
    }

    protected override void OnStep() => hub.Life.Battle.Step();
}
