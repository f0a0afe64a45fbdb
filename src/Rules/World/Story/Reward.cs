namespace Mistvale.World;

/// <summary>One thing that a task pays.</summary>
public readonly record struct Reward(RewardKind Kind, int Amount)
{
    /// <summary>
    /// What the hero's talents make of it. Tasks that lead somewhere pay three fifths of their goods,
    /// unless they pay <paramref name="inFull"/>, as jobs do.
    /// </summary>
    public Reward For(BonusBoard talents, bool inFull) => Kind switch
    {
        RewardKind.Lore or RewardKind.Merit => Scaled(Amount, talents.Total(BonusKind.LoreRewards)),
        < RewardKind.Lore => Scaled(inFull ? Amount : Amount * 6 / 10, talents.Total(BonusKind.GoodsRewards)),
        _ => this,
    };

    private Reward Scaled(int amount, float bonus) => this with { Amount = (int)((1 + bonus) * amount) };
}
