using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// What a lost fight costs. The hero is carried home, and his wounds want herbs, or time, or he asks for another try.
/// Until one of them is chosen the question is part of the save.
/// </summary>
public sealed class DefeatCost(Realm realm)
{
    private const int HerbsPerHealing = 2;
    private const int DaysInBed = 3;

    /// <summary>Notes what the hero owes, before anybody says a word about it.</summary>
    public void Settle(DefeatKind cost, int healing)
    {
        if (cost != DefeatKind.None)
            realm.Progress.LostFight = new LostFight { Herbs = cost == DefeatKind.Healing ? HerbsPerHealing * healing : null };
    }

    /// <summary>Carries him home and asks what is open, if anything is; <paramref name="home"/> runs when he has heard that he lost.</summary>
    public void Tell(Action? home = null)
    {
        realm.Hero.HealFraction(1);
        if (realm.Progress.LostFight is not { } lost)
        {
            home?.Invoke();
            return;
        }

        realm.Messages.Broadcast(new EnterPlace(realm.IsHeroOutsider ? NextTown : realm.Hero.Faction!));
        if (lost.Herbs is { } herbs)
        {
            Ask(herbs);
            return;
        }

        realm.Progress.LostFight = null;
        realm.Prompts.Tip(realm.Wording.OneOf(realm.IsHeroOutsider ? BattleTexts.LostAbroad : BattleTexts.LostAndCarriedHome), () =>
        {
            // What became of it is told to its end before anybody speaks of the next thing.
            using (realm.Dialogue.Hush())
            {
                home?.Invoke();
                HearWhatIsNext();
            }

            realm.Dialogue.Show();
        });
    }

    /// <summary>Not one where he only has to arrive, or where the story waits: nobody keeps a promise by being carried in.</summary>
    private string NextTown => realm.Territory.RandomOtherTown(
        [.. realm.Events.Active.Where(task => task.IsStory || realm.Events.DeedOf(task) == Deed.Arrived).Select(task => task.Place)]);

    /// <summary>Nobody has a task for the hero before it is clear what he owes for the last one, and whether he would like to practise first.</summary>
    private void HearWhatIsNext()
    {
        if (!realm.IsHeroOutsider && !realm.Visitors.AreHere && !new FirstLesson(realm).OfferAgain(skipped: TellNext))
            TellNext();
    }

    private void TellNext() => realm.Events.TellNext(realm.Scene?.Host);

    private void Ask(int herbs) => realm.Prompts.Choose(
        string.Format(realm.Wording.OneOf(realm.IsHeroOutsider ? BattleTexts.LostAbroadQuestion : BattleTexts.LostQuestion), herbs),
        [string.Format(BattleTexts.LostPayHerbs, herbs), string.Format(BattleTexts.LostWait, DaysInBed), realm.CanTakeBackDefeat ? BattleTexts.LostLoad : ""],
        choice => Answer(choice, herbs),
        whyNot: choice => choice == 0 ? HerbsMissing(herbs) : null);

    /// <summary>Why he can't pay; none when he can.</summary>
    private string? HerbsMissing(int herbs) => realm.Progress.Stocks.Herbs switch
    {
        var held when held >= herbs => null,
        var held and < 0 => string.Format(BattleTexts.LostInDebt, herbs, -held),
        var held => string.Format(BattleTexts.LostTooFewHerbs, herbs, held),
    };

    /// <summary>Whoever can't pay keeps the question.</summary>
    private bool Answer(int choice, int herbs)
    {
        switch (choice)
        {
            case 0 when realm.Refuses(HerbsMissing(herbs)):
                return false;
            case 0:
                realm.Progress.Stocks.Add(Stock.Herbs, -herbs);
                Close();
                return true;
            case 1:
                realm.RewardOffers.Ask(StayInBed);
                return true;
            default:
                realm.Messages.Broadcast(new LastSaveWanted());
                return true;
        }
    }

    /// <summary>Whoever has callers gets up.</summary>
    private void StayInBed()
    {
        for (var tick = 0; tick < DaysInBed * GameConstants.TicksPerDay && !realm.Visitors.AreHere; tick++)
            realm.AdvanceTick();

        if (realm.Visitors.AreHere)
            realm.Mention(BattleTexts.LostBedCutShort);

        Close();
    }

    private void Close()
    {
        realm.Progress.LostFight = null;
        realm.SaveSoon();
        HearWhatIsNext();
    }
}
