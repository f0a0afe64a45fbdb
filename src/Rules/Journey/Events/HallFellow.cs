using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>One of those whom the hall sends out when it matters. In person they are mostly polite.</summary>
/// <param name="company">Who fights when there is a fight, the one spoken to first.</param>
internal sealed class HallFellow(Unit fellow, IReadOnlyList<string> company) : RoadEvent(string.Format(RoadTexts.FellowLabel, fellow.DisplayName))
{
    /// <summary>Whoever has come along isn't at home.</summary>
    public override bool CanHappen(Encounter at) => !at.Team.Has(fellow.Id);

    public override void Run(Encounter at, int count)
    {
        at.Say(fellow.Id, fellow.Line ?? RoadTexts.FellowGreeting);
        at.OfferUntil([JourneyTexts.Decline, count == 1 ? RoadTexts.AskForBout : RoadTexts.AskForFight, RoadTexts.AskWho], answer =>
        {
            if (answer == 1)
                at.Spar(count, [.. company.Take(count)]);
            else if (answer == 2)
                at.Game.Realm.Messages.Broadcast(new ShowUnitProfile(at.Game.MakeFoes(at.Tier, 1, fellow.Id).Members[0]));

            return answer != 2;
        });
    }
}
