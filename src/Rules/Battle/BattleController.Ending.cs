using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// How a fight is decided and a battle ends. What it brings is settled with the last fall, then saved, and only then
/// told: whoever closes the game in the middle of the telling misses nothing but words.
/// </summary>
public sealed partial class BattleController
{
    /// <summary>For so long everybody looks at the last blow.</summary>
    private const float LastLook = 1.9f;

    /// <summary>The hero falls more slowly.</summary>
    private const float LastLookAtHim = 2;

    /// <summary>What was fought for here is won, and settled.</summary>
    public bool IsWon { get => fight.IsWon; private set => fight.IsWon = value; }

    /// <summary>A fight has just been decided. Nobody moves until all has been said about it.</summary>
    public bool IsConcluding { get => fight.IsConcluding; private set => fight.IsConcluding = value; }

    /// <summary>Opponents are here or on their way, and the fight with them is not settled yet.</summary>
    public bool IsFightOpen => !HasEnded && !IsFieldClear && !IsOver;

    /// <summary>A special battle has one victory; where people live there may always be another fight.</summary>
    private bool IsOver => IsWon && Script is { IsVisit: false };

    /// <summary>Something that was fought for is settled. It is said at once, and the scroll says it again, however long the fight goes on.</summary>
    internal void TellResult(string text)
    {
        fight.Results.Add(text);
        Realm.Prompts.Tip(text);
    }

    /// <summary>The hero's part in this is over. A fallen hero has lost; whoever stands may be held back.</summary>
    public void EndBattle(WayOut way = WayOut.Done)
    {
        if (HasEnded || Script is null)
            return;

        if (fight.IsClearingUp)
        {
            fight.WayOut = way;
            return;
        }

        if (way == WayOut.Lost)
        {
            Settle(SettleDefeat);
            LeaveBeaten();
        }
        else if (HeroUnit is { IsDown: true })
        {
            Judge();
        }
        else if (!Script.HoldsHimBack())
        {
            Leave(way);
        }
    }

    /// <summary>The place belongs to the hero's faction now. The battle goes on.</summary>
    public void PlaceVictory()
    {
        const int MeritPerSize = 300;
        const int LeastMerit = 200;
        const float SilverPerMerit = 1.5f;

        var merit = (Data.State.SizeClass * MeritPerSize) + LeastMerit;
        var silver = (int)(merit * SilverPerMerit);
        var wasHeld = Data.State.Owner is not null;
        Data.State.Owner = Realm.Hero.Faction;
        Data.State.Attacker = null;
        Realm.Progress.Stocks.Add(Stock.Merit, merit, ignoreCap: true);
        Realm.Progress.Stocks.Add(Stock.Silver, silver, ignoreCap: true);
        Tell(new BattleEvent.EffectShown(HeroUnit!, BattleEffect.Promoted));
        Realm.Prompts.Tip(string.Format(Realm.Wording.OneOf(BattleTexts.PlaceClaimed), PlaceName, merit, silver));
        Realm.Map.TellOfNewHolders();
        if (Realm.Map.CountOwnSites(Data.State.SizeClass) >= GoalBoard.PlacesWanted)
            Realm.Goals.Report(GoalKind.Places, Data.State.SizeClass);

        Realm.Events.Report(Deed.ClaimedPlace, Data.PlaceId);
        if (wasHeld)
            Realm.Events.Report(Deed.FreedPlace, Data.PlaceId);
    }

    /// <summary>All who fell together have left the field: is it decided now? Whoever fell with the last opponent has lost.</summary>
    private void Judge()
    {
        if (HasEnded || IsConcluding)
            return;

        if (HeroUnit is { IsDown: true })
            Conclude(isWon: false, SettleDefeat, GetUp);
        else if (fight.HasFallen && !IsOver && Script!.IsDecided)
            Conclude(isWon: true, SettleVictory, Script.TellVictory);
        else
            SayInPassing();

        var hadFallen = fight.HasFallen;
        fight.HasFallen = false;
        if (hadFallen && !IsConcluding && !HasEnded)
            CheckFieldClear();
    }

    /// <summary>The fight goes on, and nobody stops to read.</summary>
    private void SayInPassing()
    {
        foreach (var word in fight.LastWords)
            Realm.Mention(word.Text);

        fight.LastWords.Clear();
        if (!Realm.Dialogue.IsEmpty)
            Realm.Dialogue.Show();
    }

    /// <summary>Somebody has helped himself to the hero's stores in the middle of the fight.</summary>
    internal void NotePlunder(Stock stock, int amount) => fight.Spoils?.Plunder(stock, amount);

    public void LeaveOut(Action meanwhile)
    {
        if (fight.Spoils is { } spoils)
            spoils.LeaveOut(meanwhile);
        else
            meanwhile();
    }

    /// <summary>Settle, save, tell: no script can get this order wrong.</summary>
    private void Conclude(bool isWon, Action settle, Action tell)
    {
        (IsConcluding, fight.IsTold) = (true, false);
        PatientNotice[] notices = [.. fight.LastWords, .. Settle(settle)];
        fight.LastWords.Clear();
        var felledBy = isWon || HeroUnit is null ? null : Blows.On(HeroUnit).LastOrDefault();
        Tell(new BattleEvent.LastBlowFell(isWon));
        Clock.After(isWon ? LastLook : LastLookAtHim, () =>
        {
            Tell(new BattleEvent.FightDecided(new Outcome(isWon ? FightEnd.Won : FightEnd.Lost, fight.Spoils, [.. fight.Results.Union(notices.Select(notice => notice.Text)), .. fight.Spoils?.Missing ?? []], felledBy)));
            fight.Spoils = null;
            fight.Results.Clear();

            // Whatever is read now holds the next step back.
            Clock.After(BattleClock.StepSeconds, () =>
            {
                fight.IsTold = true;
                foreach (var notice in notices)
                    notice.Closed?.Invoke();

                tell();
                if (!Realm.Dialogue.IsEmpty)
                    Realm.Dialogue.Show();
            });
        });
    }

    private IReadOnlyList<PatientNotice> Settle(Action settle)
    {
        var notices = Realm.Settle(settle);
        Realm.SaveSoon();
        return notices;
    }

    private void SettleVictory()
    {
        IsWon = true;
        if (Script!.Stake is { } stake)
            Realm.Progress.Contests.Defeats.Remove(stake);

        Script.OnWon();
        if (Script.EndsWithVictory)
            NurseHero();
    }

    private void SettleDefeat()
    {
        var healing = Wounds.HealingFor(Realm.Hero.MaxHp);
        var advice = Script!.Stake is { } stake ? new Advice(this).AfterAnotherDefeat(stake) : null;
        Script.OnLost(healing);
        if (advice is not null)
            Realm.Prompts.Tip(advice);

        if (Script is { GoesOnAfterDefeat: false, IsApart: false })
            new DefeatCost(Realm).Settle(Script.Defeat, healing);
    }

    /// <summary>The talk is over: the hero goes, or goes on with what he was about to do.</summary>
    private void GoOnWhenTold()
    {
        if (!fight.IsTold || !Realm.Dialogue.IsEmpty)
            return;

        IsConcluding = false;
        if (IsWon && Script is { EndsWithVictory: true })
        {
            Leave(WayOut.Done);
            return;
        }

        CheckFieldClear();
        WaitFor(0);
        if (ActingUnit is { IsBusy: false } unit)
            AskForCommand(unit);
    }

    /// <summary>After a friendly fight there is soup. Any other defeat is the end of it.</summary>
    private void GetUp()
    {
        if (Script is not { GoesOnAfterDefeat: true } script)
        {
            LeaveBeaten();
            return;
        }

        ReviveHero();
        script.TellDefeat();
    }

    /// <summary>He goes whole, whatever he came with. Nobody needs herbs for what happened in a tale.</summary>
    private void NurseHero()
    {
        if (Script is not { IsApart: false } script || HeroUnit is null)
            return;

        if (script.Defeat == DefeatKind.None)
            Realm.Hero.HealFraction(1);
        else
            new Wounds(Realm).Dress();
    }

    private void LeaveBeaten()
    {
        var script = Close();
        Tell(new BattleEvent.Ended(IsLost: true, IsLeft: false));
        if (script.IsApart)
        {
            script.OnFieldLeft();
            return;
        }

        Realm.Dialogue.Clear();
        new DefeatCost(Realm).Tell(script.TellDefeat);
    }

    private void Leave(WayOut way)
    {
        NurseHero();
        if (fight.Spoils is not null)
        {
            // He has heard how it begins.
            if (Script!.Stake is { } stake)
                Realm.Progress.Contests.Defeats.TryAdd(stake, 0);

            Tell(new BattleEvent.FightDecided(new Outcome(FightEnd.Left, fight.Spoils, [.. fight.Results, .. fight.Spoils.Missing])));
        }

        var script = Close();
        Tell(new BattleEvent.Ended(IsLost: false, way == WayOut.Left));
        if (script.IsApart)
        {
            script.OnFieldLeft();
            return;
        }

        if (way == WayOut.Home)
        {
            Realm.Dialogue.Clear();
            Realm.Messages.Broadcast(new EnterPlace(Realm.Hero.Faction!));
        }

        Realm.Messages.Broadcast(new BattleEnded());
    }

    /// <summary>The field is empty, and what the script had changed is as before.</summary>
    private BattleScript Close()
    {
        HasEnded = true;
        HomeGround = null;
        Realm.Progress.Map.PaidDoor = null;
        var script = Script!;
        script.OnEnd();
        Clear();
        return script;
    }

    /// <summary>Everybody leaves; nothing that was waited for happens any more.</summary>
    private void Clear()
    {
        foreach (var side in Sides)
            side.Clear();

        Sides.Clear();
        Tokens.Clear();
        Clock.Clear();
        ActingUnit = null;
        Script = null;
        Realm.Scene = null;
        Realm.Visitors.RefreshBanner();
    }
}
