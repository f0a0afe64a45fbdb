using Mistvale.Texts;

namespace Mistvale.Screens;

/// <content>What is told by the fire, while the valley waits: tales, and the journey of the party.</content>
public sealed partial class MainHub
{
    /// <summary>Goes on where it was broken off, in the middle of a word.</summary>
    private PartyScreen? toldBefore;

    /// <summary>Rises on the journey that somebody has asked for; none once it is told.</summary>
    private Curtain? road;

    /// <summary>Nobody hears a tale while walking past.</summary>
    public void ShowTales()
    {
        if (Life.Map.Traveller.IsWalking)
            Tips.ShowTip(ChallengeTexts.NotOnTheRoad);
        else
            Show(new ChallengeLayout(this));
    }

    /// <summary>The valley waits while somebody tells of the party that once walked round it.</summary>
    public void TellJourney()
    {
        if (Journey is not null || road is not null)
            return;

        if (Life.Map.Traveller.IsWalking)
        {
            Tips.ShowTip(ChallengeTexts.NotOnTheRoad);
            return;
        }

        // The valley stays in sight until there is another road to look at.
        var pictures = Stage.Services.Pictures;
        road = new Curtain(() => pictures.IsSettled(RingRoadLayout.Land) & pictures.IsSettled(ArenaGround.PictureOf(Life.Party.LandHere)));
        LookForRoad(0);
    }

    /// <summary>Back to the valley, where not an hour has passed.</summary>
    public void EndJourney()
    {
        Journey?.Remove();
        Journey = null;
        Map.Visible = true;
        Frame.ShowAll(true);
        ComeUp();
    }

    private void LookForRoad(float seconds)
    {
        // Whoever has gone somewhere else meanwhile is not called back from there.
        if (Life.IsInBattle || Life.Map.Traveller.IsWalking)
            road = null;

        if (road?.Rises(seconds) != true)
            return;

        road = null;
        Map.Visible = false;
        Frame.ShowAll(false);
        Journey = view.Add(toldBefore ??= new PartyScreen(this));
    }
}
