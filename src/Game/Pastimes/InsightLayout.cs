using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero watches another hall at practice.</summary>
public sealed class InsightLayout(MainHub hub, Insight insight)
    : PastimeLayout(hub, insight, PastimeTexts.Insight, "menu.learn", hub.Life.Hero);
