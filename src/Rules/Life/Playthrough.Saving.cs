using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Life;

/// <content>Saving: at once, soon, and never in the middle of a fight.</content>
public sealed partial class Playthrough
{
    /// <summary>Some things take no hour of the valley's time; whoever does them for a minute finds them saved.</summary>
    private const double SecondsBetweenSaves = 60;

    private double secondsSinceSave;

    /// <summary>The world as it was before opponents took the field.</summary>
    private byte[]? beforeFight;

    /// <summary>The world before something was paid for a fight that is about to begin.</summary>
    private byte[]? beforePrice;

    /// <summary>The same of the last fight that was lost. As long as the hero hasn't got over it, it is part of the save.</summary>
    private byte[]? beforeDefeat;

    /// <summary>The life goes on, and the hero has come round from whatever he was in when it was closed.</summary>
    private bool isUp;

    /// <summary>The world before something that is not over yet, such as a talk on the road.</summary>
    private byte[]? keptMoment;

    public override void KeepMoment() => keptMoment = host.Saves is null ? null : Write();

    public override void KeepBeforePrice() => beforePrice = host.Saves is null ? null : WriteBeforeFight();

    public override void LetMomentGo()
    {
        keptMoment = null;
        SaveSoon();
    }

    /// <summary>Called once a frame: saves when somebody wished it, and tells when saving failed.</summary>
    public void Update(double seconds)
    {
        host.Profile.PlaySeconds += seconds;
        TakeServerTime();
        Duels.Update();
        Sieges.Update();
        secondsSinceSave += seconds;
        if (IsSaveWanted || secondsSinceSave > SecondsBetweenSaves)
            Save();
        if (host.Saves?.TakeFault() is { } fault)
            Prompts.Tip(string.Format(LifeTexts.SaveFailed, DiskWords.Of(fault)));
    }

    /// <summary>Hands the world over to be written; the game goes on meanwhile.</summary>
    public void Save()
    {
        IsSaveWanted = false;
        secondsSinceSave = 0;
        if (isOver)
            return;

        // While something isn't over, the world before it is saved. SaveSoon waits for the next frame, so that whatever ends now no longer counts.
        host.Saves?.Write(keptMoment ?? beforeFight ?? beforePrice ?? Write());
        host.KeepProfile();
    }

    /// <summary>Saves, and returns when everything is on the disk.</summary>
    public void Close()
    {
        Save();
        host.Saves?.Finish();
    }

    /// <summary>The game was closed over a defeat; the moment before it can still be gone back to.</summary>
    internal void KeepBeforeDefeat(byte[] world) => beforeDefeat = world;

    public override bool CanTakeBackDefeat => beforeDefeat is not null;

    /// <summary>Makes the moment before the lost fight the saved one. Whoever calls loads it and forgets this life.</summary>
    public void TakeBackDefeat()
    {
        if (beforeDefeat is not null)
            host.Saves?.Write(beforeDefeat);
    }

    /// <summary>Another try at a fight that was lost: the dice fall anew, and the hero still knows that he lost.</summary>
    public void TryAgainAfter(Playthrough lost)
    {
        Random.State = lost.Random.State;
        Progress.Contests.Defeats = lost.Progress.Contests.Defeats;
    }

    /// <summary>
    /// While opponents are about, the moment before them is what is saved. As soon as it is decided, all that the fight
    /// has brought is settled, and the save goes on from there.
    /// </summary>
    private void OnBattleEvent(BattleEvent what)
    {
        if (host.Saves is null)
            return;

        if (what is BattleEvent.LastBlowFell or BattleEvent.FightDecided or BattleEvent.Ended)
            beforePrice = null;

        switch (what)
        {
            case BattleEvent.LastBlowFell { IsWon: false } or BattleEvent.Ended { IsLost: true }:
                beforeDefeat = beforeFight ?? beforeDefeat;
                beforeFight = null;
                break;
            case BattleEvent.StakeWon when beforeFight is not null:
                beforeFight = WriteBeforeFight();
                SaveSoon();
                break;
            case BattleEvent.LastBlowFell or BattleEvent.FightDecided or BattleEvent.Ended:
                // Whoever goes while others still stand there reads first what he has won, and has it by then.
                beforeFight = null;
                break;
            case BattleEvent.UnitEntered or BattleEvent.SidesChanged when Battle.HeroUnit is { IsDown: false }:
                beforeFight = Battle.IsFightOpen ? beforeFight ?? beforePrice ?? WriteBeforeFight() : null;
                break;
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
        (Progress.LastClockTime, Progress.LastDate) = (host.Clock.Now, host.Clock.Date);

        // Whoever has not been looked after since lies where the game was closed.
        Progress.IsInPlace = Scene is not null || (Progress.IsInPlace && !isUp);
        if (Progress.LostFight is null)
            beforeDefeat = null;

        return new WorldWriter(this).Write(host.Profile.AccountId, beforeDefeat);
    }
}
