using Mistvale.Core;
using Mistvale.Journey;

namespace Mistvale.Screens;

/// <summary>What the party has, always in sight. It has nothing to do with the stores of the house.</summary>
public sealed class PurseStrip : Strip
{
    public PurseStrip(PartyJourney game)
    {
        Padding = new(18, 6);
        Spacing = 2;
        Add(new Amount("purse.coppers", 128, () => game.Team.Money));
        Add(new Amount("purse.provisions", 96, () => game.Team.Provisions));
        Add(new Amount("purse.morale", 86, () => game.Team.Morale));
        Add(new Amount("purse.merit", 86, () => game.Team.Merit));
        Add(new Amount("purse.lessons", 104, () => game.Team.TrainingPoints));
        Add(new Amount("purse.coins", 96, () => game.Progress.Coins));
    }

    private sealed class Amount : Node
    {
        public Amount(string id, float width, Func<int> amount)
        {
            Name = Words.Name(id);
            Size = new(width, 28);
            TakesPointer = true;
            Tip = new HoverTip(Words.Name(id), Words.Explain(id));
            Add(new Picture("icons/" + id) { Size = new(28) }, new LiveAmount(amount) { Position = new(34, 2) });
        }
    }
}
