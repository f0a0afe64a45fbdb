using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero's walk in one go, with the map below him. Stopping it shows the road again; he walks on.</summary>
public sealed class TravelProgressLayout(MainHub hub) : ProgressLayout(hub, hub.Life.Map.Traveller.Target!.Name, hub.Life.Map.Traveller.HopsLeft)
{
    private readonly Traveller traveller = hub.Life.Map.Traveller;
    private readonly int hops = hub.Life.Map.Traveller.HopsLeft;

    // Whoever holds the walk up wants the hero to see him.
    protected override bool IsOver => traveller.NextHop is null;

    protected override (string Text, float Share) Progress =>
        (string.Format(PastimeTexts.TravelLeft, Calendar.DurationText(traveller.HopsLeft)), 1 - ((float)traveller.HopsLeft / hops));

    protected override void Step()
    {
        traveller.Hop();
        Hub.Map.FollowHero();
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (Hub.Place is null)
            Hub.Map.CentreOnHero();
    }
}
