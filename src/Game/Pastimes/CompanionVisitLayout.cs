using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero spends time with somebody.</summary>
public sealed class CompanionVisitLayout(MainHub hub, Visit visit)
    : PastimeLayout(hub, visit, string.Format(PastimeTexts.Visit, visit.Partner.DisplayName), "menu.visit", visit.Partner, hub.Life.Hero);
