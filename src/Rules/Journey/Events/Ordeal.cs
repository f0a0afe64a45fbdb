/*
 * Trades part of the leader's health for tea and a little morale. The leader's state is checked
 * before the choice is put, so a party without a fit leader never sees it.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>The hermit's tea is excellent. The hermit lives above the thorns.</summary>
internal sealed class Ordeal() : RoadEvent(RoadTexts.OrdealLabel)
{
    private const float LeastHealth = 0.4f;
    private const float Cost = 0.4f;
    private const string Prize = "item.black-root-tea";

    public override void Run(Encounter at, int count)
    {
        at.Tell(RoadTexts.OrdealOpening);
        // Exactly 0.4 is still enough; a missing leader counts as too weak.
        if (at.Team.Leader is not { } leader || leader.HpRatio < LeastHealth)
        {
            at.Reply(RoadTexts.OrdealTooWeak);
            return;
        }

        at.Offer([RoadTexts.OrdealClimb, RoadTexts.OrdealStay], answer =>
        {
            if (answer == 1)
            {
                at.Reply(RoadTexts.OrdealStayed);
                return;
            }

            var wound = at.HurtLeader(Cost);
            at.Team.AddMorale(3);
            // Find is called while the text is put together, so dropping this message would drop
            // the prize as well.
            at.Tell(string.Format(RoadTexts.OrdealClimbed, at.Find(Prize), at.Team.Leader?.DisplayName, wound));
        });
    }
}
