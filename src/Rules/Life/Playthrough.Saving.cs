using Mistvale.Battle;
using Mistvale.Texts;

namespace Mistvale.Life;

/// <content>Saving: at once, soon, and never in the middle of a fight.</content>
public sealed partial class Playthrough
{
    /// <summary>The world as it was before opponents took the field.</summary>
    private byte[]? beforeFight;

    /// <summary>The same of the last fight that was lost.</summary>
    private byte[]? beforeDefeat;

    /// <summary>Called once a frame: saves when somebody wished it, and tells when saving failed.</summary>
    public void Update(double seconds)
    {
        host.Profile.PlaySeconds += seconds;
        TakeServerTime();
        Duels.Update();
        Sieges.Update();
        if (IsSaveWanted)
            Save();
        if (host.Saves?.TakeFault() is { } fault)
            Prompts.Tip(string.Format(LifeTexts.SaveFailed, fault.Message));
    }

    /// <summary>Hands the world over to be written; the game goes on meanwhile.</summary>
    public void Save()
    {
        IsSaveWanted = false;
        if (isOver)
            return;

        host.Saves?.Write(beforeFight ?? Write());
        host.KeepProfile();
    }

    /// <summary>Saves, and returns when everything is on the disk.</summary>
    public void Close()
    {
        Save();
        host.Saves?.Finish();
    }

    /// <summary>Makes the moment before the lost fight the saved one. Whoever calls loads it and forgets this life.</summary>
    public void TakeBackDefeat()
    {
        if (beforeDefeat is not null)
            host.Saves?.Write(beforeDefeat);
    }

    /// <summary>Opponents came or went. Those who still wait their turn count: between two waves the fight goes on.</summary>
    private void OnBattleEvent(BattleEvent what)
    {
        if (host.Saves is null || what is not (BattleEvent.UnitEntered or BattleEvent.SidesChanged or BattleEvent.Ended))
            return;

        if (what is BattleEvent.Ended ended)
        {
            if (ended.IsLost)
                beforeDefeat = beforeFight;

            beforeFight = null;
        }
        else if (Battle.HeroUnit is { IsDown: false })
        {
            beforeFight = Battle.IsFieldClear ? null : beforeFight ?? WriteBeforeFight();
        }
    }

    private byte[] WriteBeforeFight()
    {
        Progress.IsBeforeFight = true;
        var world = Write();
        Progress.IsBeforeFight = false;
        return world;
    }

    /// <summary>The whole world as bytes.</summary>
    public byte[] Write()
    {
        Progress.LastClockTime = host.Clock.Now;
        return new WorldWriter(this).Write(host.Profile.AccountId);
    }
}
