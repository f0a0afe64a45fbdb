using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>A fight that breaks out while the hero is a guest at a seat, or at home. It has its own end; the visit goes on.</summary>
internal abstract class HallFight(BattleController battle)
{
    /// <summary>Why the hero can't walk out now; none when he can.</summary>
    public abstract string? WhyNotLeave { get; }

    /// <summary>A rank is at stake: nothing else is to be had.</summary>
    public virtual bool IsForRank => false;

    /// <summary>Told after a defeat that ends only the fight, with its cost; none when a defeat ends the visit.</summary>
    public virtual string? LostText => null;

    protected BattleController Battle => battle;

    protected Realm Realm => battle.Realm;

    /// <summary>Those who fight the hero, once they have been told to.</summary>
    protected BattleSide? Side { get; set; }

    public abstract void Begin();

    /// <summary>Each round: who enters.</summary>
    public abstract void Deploy();

    /// <summary>Everybody who was against the hero has fallen.</summary>
    public virtual bool IsWon => Side?.IsBeaten ?? false;

    /// <summary>What the victory brings.</summary>
    public virtual void Win()
    {
    }

    /// <summary>What is said about it.</summary>
    public virtual void TellVictory()
    {
    }

    /// <summary>The hero has lost: everybody goes home, and nobody mentions it.</summary>
    public virtual void CallOff()
    {
        if (Side is null)
            return;

        Side.Reserve.Clear();
        foreach (var unit in Side.FieldUnits.ToArray())
            Side.Withdraw(unit);

        Battle.Sides.Remove(Side);
    }

    protected void Deploy(int count, int limit)
    {
        for (var i = 0; i < count; i++)
            Side?.DeployUpTo(animate: true, limit);
    }

    /// <summary>A talk of the hero with somebody; what comes of it happens after its last line.</summary>
    protected void Say(string script, Unit? other = null, Action? dismissed = null)
    {
        Realm.Talk(script, other, dismissed);
        Realm.Dialogue.Show();
    }
}
