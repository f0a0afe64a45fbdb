namespace Mistvale.Battle;

/// <summary>Who was struck by whom, with what and how hard, in this round and the one before.</summary>
public sealed class BlowLog(BattleController battle)
{
    private readonly Queue<Blow> blows = [];

    /// <summary>What somebody has taken lately, the first blow first.</summary>
    public IEnumerable<Blow> On(BattleUnit unit) => blows.Where(blow => blow.Struck == unit && blow.Round >= battle.Round - 1);

    internal void Add(Hit hit, int damage)
    {
        while (blows.TryPeek(out var oldest) && oldest.Round < battle.Round - 1)
            blows.Dequeue();

        blows.Enqueue(new Blow(battle.Round, hit, damage));
    }
}
