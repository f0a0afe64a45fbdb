/*
 * Shows six of the party's figures in a row, each with its icon, name and explanation.
 */
using Mistvale.Core;
using Mistvale.Journey;

namespace Mistvale.Screens;

/// <summary>What the party has, always in sight. It has nothing to do with the stores of the house.</summary>
public sealed class PurseStrip : Strip
{
    /// <summary>
    /// Each figure is handed over as a function and not as a number, so it can be read again after
    /// the purse changes.
    /// </summary>
    public PurseStrip(PartyJourney game)
    {
        Padding = new(18, 4);
        Spacing = 2;
        Add(new Amount("purse.coppers", 122, () => game.Team.Money));
        Add(new Amount("purse.provisions", 112, () => game.Team.Provisions));
        Add(new Amount("purse.morale", 92, () => game.Team.Morale));
        Add(new Amount("purse.merit", 82, () => game.Team.Merit));
        Add(new Amount("purse.lessons", 104, () => game.Team.TrainingPoints));
        Add(new Amount("purse.coins", 104, () => game.Progress.Coins));
    }

    private sealed class Amount : Node
    {
        /// <summary>
        /// The id serves twice: "purse.coins" finds the words and also the picture
        /// "icons/purse.coins". A new amount needs both.
        /// </summary>
        public Amount(string id, float width, Func<int> amount)
        {
            Name = Words.Name(id);
            Size = new(width, NamedAmount.High);
            TakesPointer = true;
            Tip = new HoverTip(Words.Name(id), Words.Explain(id));
            Add(new NamedAmount("icons/" + id, Name, amount));
        }
    }
}
