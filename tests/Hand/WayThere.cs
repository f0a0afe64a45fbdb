using Mistvale.Texts;

namespace Mistvale.Hand;

/// <summary>From the free map to a place and through its gate, as a player goes. Something may come between.</summary>
public sealed class WayThere(Sitting sitting)
{
    private const int LongestWalk = 60;

    private StageDriver Player => sitting.Player;

    public void Go(string place)
    {
        sitting.Hub!.GoTo(place);
        Player.Wait(.3f);
        PressIfThere(MapTexts.Go);
        for (var second = 0; second < LongestWalk && sitting.IsFree && !Player.Has(MapTexts.Enter); second++)
            Player.Wait(1);

        if (sitting.IsFree)
            PressIfThere(MapTexts.Enter);

        PressIfThere(PlaceTexts.Enter);
        PressIfThere(PlaceTexts.EnterAsGuest);
    }

    private void PressIfThere(string says)
    {
        if (!Player.Has(says))
            return;

        sitting.Tap(Player.Find(says));
        Player.Wait(.5f);
    }
}
