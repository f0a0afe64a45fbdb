using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>People who have opinions about other people's money: so much a head, or a fight.</summary>
internal sealed class Toll(string label, string opening, string thanks, int coppersEach, string speaker, string unit, string? alone = null) : RoadEvent(label)
{
    public override void Run(Encounter at, int count)
    {
        var price = count * coppersEach;
        at.Say(speaker, string.Format(count == 1 ? alone ?? opening : opening, count, price));
        at.Offer([string.Format(JourneyTexts.PayCoppers, price), RoadTexts.Refuse], answer =>
        {
            if (answer == 0 && at.Pay(price))
                at.Say(speaker, thanks);
            else
                at.Fight(count, [count == 1 && alone is not null ? speaker : unit]);
        });
    }
}
