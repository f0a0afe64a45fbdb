using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Rules of one battle: who fights, who enters when, when it is won and what that brings. The battle asks for each of
/// them in its turn: what a fight brings is settled as soon as it is decided, then saved, and only then talked about.
/// By default nobody enters but the hero, and whoever has beaten everybody has won.
/// </summary>
public abstract partial class BattleScript(BattleController battle)
{
    /// <summary>People live here and go about their day; a fight is only one of the things that can happen.</summary>
    public virtual bool IsVisit => false;

    /// <summary>Who leaves a foreign place may claim it instead.</summary>
    public virtual bool OffersClaim => false;

    /// <summary>Beaten sides leave the battle; a script that counts on their order keeps them.</summary>
    public virtual bool RemovesBeatenSides => true;

    /// <summary>When nobody opposes the hero, his allies stay on the field instead of resting.</summary>
    public virtual bool KeepsAllies => false;

    /// <summary>Whoever came along with the hero watches.</summary>
    public virtual bool IsFoughtAlone => false;

    /// <summary>Nobody is in sight, and yet it is not over: somebody else is still to come, or it begins anew.</summary>
    public virtual bool HasMoreToCome => false;

    /// <summary>The hero fights with what he has in hand; his pages stay shut until it is over.</summary>
    public virtual bool ShutsBelongings => false;

    /// <summary>Nobody walks out of this, as things stand.</summary>
    public virtual bool HoldsEverybody => false;

    /// <summary>What the player is told when he wants to leave; none for the usual question.</summary>
    public virtual string? LeaveWarning => null;

    /// <summary>What the player is told about this fight when he asks; none when there is nothing to know.</summary>
    public virtual string? Hint => null;

    /// <summary>What is said when nobody has fallen for so long that nobody has the breath to heal.</summary>
    public virtual string WornOut => BattleTexts.WornOut;

    /// <summary>What is fought for, by an id: whoever loses it comes back to it. None where nobody would.</summary>
    public virtual string? Stake => IsApart ? null : battle.Data.PlaceId;

    /// <summary>What it costs to lose.</summary>
    public virtual DefeatKind Defeat => DefeatKind.Healing;

    /// <summary>The fight takes no hour of the valley's time.</summary>
    public virtual bool HoldsClock => false;

    /// <summary>The valley never hears of this fight: nobody is paid, nursed or carried home for it.</summary>
    public virtual bool IsApart => false;

    /// <summary>Everybody who had to fall has fallen. Asked after a fall, and only while the hero stands.</summary>
    public virtual bool IsDecided => battle.IsFieldClear;

    /// <summary>With the victory there is nothing more to do here.</summary>
    public virtual bool EndsWithVictory => false;

    /// <summary>A defeat ends only the fight; the hero is put back on his feet and stays.</summary>
    public virtual bool GoesOnAfterDefeat => false;

    protected BattleController Battle => battle;

    protected Realm Realm => battle.Realm;

    /// <summary>The hero lost this the last time, or left, and knows how it begins.</summary>
    protected bool IsAgain => Stake is { } stake && Realm.Progress.Contests.Defeats.ContainsKey(stake);

    /// <summary>What a unit fights with in place of its own things; none lets it keep them.</summary>
    public virtual List<Item>? GearFor(Unit unit) => null;

    /// <summary>Each message, before the battle handles it.</summary>
    public virtual void OnMessage(Message message)
    {
    }

    /// <summary>Before the sides are built: teams that are added here take part.</summary>
    public virtual void OnSetUp(BattleData data)
    {
    }

    /// <summary>The sides stand. True when the script will resume the battle itself.</summary>
    public virtual bool OnStart(BattleData data) => false;

    /// <summary>The battle is about to go on; the script may halt it again.</summary>
    public virtual void OnResume()
    {
    }

    /// <summary>Each round, after the hero was put on the field: who else enters.</summary>
    public virtual void OnDeploy()
    {
    }

    public virtual void OnUnitPlaced(BattleUnit unit)
    {
    }

    /// <summary>After a fall. Others may have fallen with him, also the hero.</summary>
    public virtual void OnUnitFallen(BattleUnit unit)
    {
    }

    /// <summary>From the second round on.</summary>
    public virtual void OnRoundStart()
    {
    }

    /// <summary>The fight is won: does everything that the victory brings. Notices wait until it is told.</summary>
    protected virtual void OnWon()
    {
    }

    /// <summary>Everything is settled and saved. What is said now changes nothing any more, but for an open choice.</summary>
    protected virtual void TellVictory()
    {
    }

    /// <summary>The same for a defeat, which <paramref name="healing"/> hit points have to be made good for.</summary>
    protected virtual void OnLost(int healing)
    {
    }

    /// <summary>The hero is back on his feet, here or at home, and hears what became of it all.</summary>
    protected virtual void TellDefeat()
    {
    }

    /// <summary>The player asks to leave. True when the script refuses, or asks for itself.</summary>
    public virtual bool OnLeaveRequest() => false;

    /// <summary>The hero is about to go, on his feet. True when something keeps him.</summary>
    public virtual bool HoldsHimBack() => false;

    /// <summary>Once, whatever the way out: gives back what the script changed.</summary>
    public virtual void OnEnd()
    {
    }

    /// <summary>A fight apart is over, and its field is empty.</summary>
    public virtual void OnFieldLeft()
    {
    }
}
