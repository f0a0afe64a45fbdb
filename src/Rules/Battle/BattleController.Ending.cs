using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>How a battle ends, and what it costs.</summary>
public sealed partial class BattleController
{
    private const float HealingShare = 0.8f;
    private const int FreeHealing = 2;

    /// <summary>Ends the battle once, unless its mode puts the hero back on his feet.</summary>
    /// <param name="lost">Lost whatever the hero's health says.</param>
    /// <param name="goHome">A victory leads back to the hero's seat.</param>
    /// <param name="left">The hero walked out of it.</param>
    public void EndBattle(bool lost, bool goHome, bool left = false)
    {
        if (HasEnded)
            return;

        HasEnded = true;
        HomeGround = null;
        var healing = (int)(HealingShare * (lost ? Realm.Hero.MaxHp : HeroUnit is null ? 0 : Math.Min(HeroUnit.LostHp, HeroUnit.MaxHp)));
        lost |= HeroUnit is { IsDown: true };
        if (Mode?.OnBattleEnd(lost, healing) ?? false)
            return;

        var goesOn = Script?.OnEnd() ?? true;
        var (mode, script) = (Mode, Script);
        var consequence = Script?.Defeat ?? Mode?.Defeat ?? DefeatCost.Healing;
        Clear();
        if (script is { IsApart: true })
        {
            Tell(new BattleEvent.Ended(lost, left));
            script.OnFieldLeft();
            return;
        }

        Realm.Hero.HealFraction(1);
        Tell(new BattleEvent.Ended(lost, left));
        if (lost)
            Lose(consequence, healing * 2, mode);
        else
            Win(healing / 3, goHome, goesOn);
    }

    /// <summary>Not yet, after all: whoever held the end back lets the battle go on.</summary>
    internal void TakeBackEnd()
    {
        HasEnded = false;
        if (AwaitsCommand)
            Tell(new BattleEvent.CommandAwaited(HeroUnit!));
    }

    /// <summary>The place belongs to the hero's faction now. The battle goes on.</summary>
    public void PlaceVictory()
    {
        const int MeritPerSize = 300;
        const int LeastMerit = 200;
        const float SilverPerMerit = 1.5f;
        const int PlacesOfGoal = 3;

        var merit = (Data.State.SizeClass * MeritPerSize) + LeastMerit;
        var silver = (int)(merit * SilverPerMerit);
        Data.State.Owner = Realm.Hero.Faction;
        Data.State.Attacker = null;
        Realm.Progress.Stocks.Add(Stock.Merit, merit, ignoreCap: true);
        Realm.Progress.Stocks.Add(Stock.Silver, silver, ignoreCap: true);
        Realm.Prompts.Tip(string.Format(BattleTexts.PlaceClaimed, PlaceName, merit, silver));
        Realm.Factions.UpdateRanking();
        Realm.Messages.Broadcast(new PlacesChanged());
        if (Realm.Map.CountOwnSites(Data.State.SizeClass) >= PlacesOfGoal)
            Realm.Goals.ReportTask(TaskKind.Places, Data.State.SizeClass);

        Realm.Events.Report(Deed.ClaimedPlace, Data.BattleName);
    }

    private string PlaceName => Realm.Map.FindPlace(Data.BattleName)?.Name ?? "";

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
        Mode = null;
        Realm.Scene = null;
    }

    private void Lose(DefeatCost consequence, int herbs, BattleMode? mode)
    {
        Realm.Dialogue.Clear();
        if (consequence == DefeatCost.None)
            return;

        var isHomeless = Realm.IsHeroOutcast || Realm.IsHeroFounder;
        Realm.Messages.Broadcast(new EnterPlace(isHomeless ? Realm.Territory.RandomKeyPlace() : Realm.Hero.Faction!));
        if (consequence == DefeatCost.TheWayHome)
        {
            Realm.Prompts.Tip(BattleTexts.LostAndCarriedHome, () => mode?.AfterDefeat());
            return;
        }

        Realm.Prompts.Choose(
            string.Format(BattleTexts.LostQuestion, herbs),
            [string.Format(BattleTexts.LostPayHerbs, herbs), BattleTexts.LostWait, BattleTexts.LostLoad],
            choice => AnswerDefeat(choice, herbs));
    }

    /// <summary>Whoever can't pay keeps the question.</summary>
    private bool AnswerDefeat(int choice, int herbs)
    {
        switch (choice)
        {
            case 0 when !Realm.Progress.Stocks.Pay(Stock.Herbs, herbs):
                Realm.Prompts.Tip(string.Format(BattleTexts.LostTooFewHerbs, herbs, Realm.Progress.Stocks.Herbs));
                return false;
            case 1:
                Realm.RewardOffers.Ask(Realm.SaveSoon);
                return true;
            case 2:
                Realm.Messages.Broadcast(new LastSaveWanted());
                return true;
            default:
                Realm.SaveSoon();
                return true;
        }
    }

    /// <summary>Wounds are dressed from the loft, if it comes to that on a little credit.</summary>
    private void Win(int herbs, bool goHome, bool goesOn)
    {
        if (herbs * 3 > FreeHealing)
            Realm.Prompts.Tip(string.Format(BattleTexts.WoundsDressed, Realm.Progress.Stocks.TakeOnCredit(Stock.Herbs, herbs)));

        if (goHome)
        {
            Realm.Dialogue.Clear();
            Realm.Messages.Broadcast(new EnterPlace(Realm.Hero.Faction!));
        }

        Realm.Messages.Broadcast(new BattleEnded(goesOn));
    }
}
