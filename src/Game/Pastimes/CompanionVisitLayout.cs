using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero spends time with somebody. They take turns to tell.</summary>
public sealed class CompanionVisitLayout : PastimeLayout
{
    /// <summary>They sit together, and do not only pass by.</summary>
    private const float Closer = 130;

    private readonly TalkingFace host = new(Anchor.BottomLeft, looksRight: true);
    private readonly TalkingFace hero = new(Anchor.BottomRight, looksRight: false);

    public CompanionVisitLayout(MainHub hub, Visit visit)
        : base(hub, visit, string.Format(PastimeTexts.Visit, visit.Partner.DisplayName), "menu.visit", visit.Partner.Faction)
    {
        host.Portrait = visit.Partner.Portrait;
        hero.Portrait = hub.Life.Hero.Portrait;
        Talkers.Margin = new(Closer, 0);
        Talkers.Add(host, hero);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        (host.Speaks, hero.Speaks) = (true, false);
    }

    protected override void Act(string? gained) => (host.Speaks, hero.Speaks) = (hero.Speaks, host.Speaks);
}
