/*
 * Lets the party walk past three brawlers or speak up, which lifts morale and leads to a fight.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Three Mud Kings hold court in the square. Somebody ought to tell them.</summary>
internal sealed class Brawl() : RoadEvent(RoadTexts.BrawlLabel)
{
    private const string Duke = "unit.ditch-duke";
    private const string Knight = "unit.ditch-knight";

    public override void Run(Encounter at, int count)
    {
        at.Tell(RoadTexts.BrawlOpening);
        at.Offer([RoadTexts.BrawlPass, RoadTexts.BrawlSpeak], answer =>
        {
            if (answer == 0)
            {
                at.Reply(RoadTexts.BrawlPassed);
                return;
            }

            // Given for speaking up, before the fight, so it stays even if that is lost. Fight
            // gets no callback and tells the end itself.
            at.Team.AddMorale(4);
            at.Say(Duke, RoadTexts.BrawlBegins, () => at.Fight(3, [Duke, Knight, Knight]));
        });
    }
}
