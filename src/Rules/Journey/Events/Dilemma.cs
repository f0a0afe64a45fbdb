/*
 * Puts two answers to the player and applies the costs and gains of the one picked.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Something that can be taken in two ways, each with its price.</summary>
internal sealed class Dilemma(string opening, Answer first, Answer second)
{
    public void Put(Encounter at)
    {
        at.Tell(opening);
        at.Offer([first.Option, second.Option], pick => Take(at, pick == 0 ? first : second));
    }

    private static void Take(Encounter at, Answer answer)
    {
        // The wound is dealt while the text is filled in, and its size goes into it. A share of
        // 0.25 of 200 hit points is 50, but a leader with 30 left loses 29.
        at.Tell(string.Format(answer.Outcome, at.Team.Leader?.DisplayName, at.HurtLeader(answer.Hurt)));
        // Zero leaves a purse alone; a negative amount is a cost.
        if (answer.Coppers != 0)
            at.Team.AddMoney(answer.Coppers);
        if (answer.Provisions != 0)
            at.Team.AddProvisions(answer.Provisions);
        if (answer.Morale != 0)
            at.Team.AddMorale(answer.Morale);
        if (answer.Item is { } item)
            at.Tell(string.Format(RoadTexts.Found, at.Find(item, answer.Items), answer.Items));
    }
}
