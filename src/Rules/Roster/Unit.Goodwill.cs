namespace Mistvale.Roster;

/// <summary>Charm, and what it thinks of the hero.</summary>
public sealed partial class Unit
{
    /// <summary>Before its rank and its faction's name add to it.</summary>
    public int BaseCharm { get; set; } = 10;

    /// <summary>What it thinks of the hero; below 0 it is an enemy.</summary>
    public int Goodwill { get; set; }

    /// <summary>−100 to 100, slower the further it goes.</summary>
    public int GoodwillPercent => Goodwill <= -7500 ? -100 : (int)(Goodwill / (Goodwill + 15000f) * 100);

    /// <summary>How likely it grants a wish of the hero, in percent.</summary>
    public int GoodwillChance => Goodwill <= -30000 ? 0 : Math.Clamp((int)((Goodwill / (Goodwill + 30000f) * 85) + 15), 0, 100);

    /// <summary>Its charm while its faction stands at this place among the factions, 0 for the weakest.</summary>
    public int CharmAt(int powerRank) => (int)(((powerRank * 0.02f) + 1 + (Rank * 0.02f)) * BaseCharm);
}
