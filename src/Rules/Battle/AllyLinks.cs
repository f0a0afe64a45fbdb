using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>Friends who stand by a unit on the field and lend it something. Of two with the same gift the better one counts.</summary>
public sealed class AllyLinks(BattleUnit unit)
{
    private const int Kinds = 11;

    private readonly List<BattleUnit> allies = [];
    private readonly float[] bonuses = new float[Kinds];

    public float this[AllyKind kind] => bonuses[(int)kind];

    public void Add(BattleUnit ally)
    {
        if (allies.Contains(ally))
            return;

        allies.Add(ally);
        Refresh();
    }

    /// <summary>The unit leaves the field: nobody keeps what another had lent.</summary>
    public void Clear()
    {
        var former = allies.ToArray();
        allies.Clear();
        Refresh();
        foreach (var ally in former)
            ally.Links.Drop(unit);
    }

    private void Drop(BattleUnit former)
    {
        allies.Remove(former);
        Refresh();
    }

    private void Refresh()
    {
        allies.RemoveAll(ally => ally.IsDown);
        Array.Clear(bonuses);
        foreach (var ally in allies)
        {
            var kind = ally.Unit.AllyBonusKind;
            bonuses[kind] = Math.Max(bonuses[kind], AllyBonus.Percent(kind, ally.Unit.AllyBonusLevel) / 100f);
        }
    }
}
