using Mistvale.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>How a life begins: the practice yard for the first of a line, then the hall among its boxes.</content>
public sealed partial class Playthrough
{
    /// <summary>
    /// Called when the screen or a simulation is ready to play: tells the first night, or goes on where the hero stopped.
    /// </summary>
    public void BeginStory()
    {
        if (Progress.IsBeforeFight)
        {
            Progress.IsBeforeFight = false;
            Prompts.Tip(LifeTexts.FightUndone, () =>
            {
                BeginStory();
                ThinkItOver();
            });
            return;
        }

        AskAgain();

        // The line above the map is not saved; whatever draws near says so again.
        Visitors.RefreshBanner();
        if (IsInBattle)
            return;

        if (!Progress.Milestones.OpeningStoryPending)
        {
            // An earlier build may have kept a promise that this one lets go of at once.
            Events.ForgetTheImpossible();
            CatchUp();
            Map.Traveller.Resume();

            // Later steps of the story have the way home on the list until they are taken on. Over the first one he was called away in his hall, which has to tell him again.
            if (Progress.IsInPlace && Events.StoryEvent is null && Progress.Tasks.OpenStep is not null && Hero.Faction is { } home && Progress.CurrentPlace == home)
                Messages.Broadcast(new EnterPlace(home));

            return;
        }

        if (Progress.Lineage.RunCount > 1)
        {
            Progress.Notices[NoticeSlot.Ancestors] = Factions.Ancestors.Count > 0;
            ComeHome();
            return;
        }

        new FirstLesson(this).Offer(skipped: ComeHome);
    }

    /// <summary>Whoever lost here, and would rather not have, may practise before he tries again.</summary>
    private void ThinkItOver()
    {
        if (!IsInBattle && Dialogue.IsEmpty && Progress.CurrentPlace is { } place && Progress.Contests.Defeats.GetValueOrDefault(place) > 0)
            new FirstLesson(this).OfferAtTheGate();
    }

    /// <summary>Whatever was still to be chosen when the game was closed.</summary>
    private void AskAgain()
    {
        if (Progress.LostFight is not null)
            new DefeatCost(this).Tell();
        else if (Progress.IsInPlace && Hero.Hp > 0)
            new Wounds(this).Dress();
        else if (Progress.IsInPlace)
            Hero.HealFraction(1);

        isUp = true;
        new StolenSkill(this).TakeHome();

        new ChallengeRewardOffer(this).Ask();
        new BookInHand(this).Ask();
        new CaptiveQuestion(this).Ask();
        Naming.Ask(this);
        if (!Dialogue.IsEmpty)
            Dialogue.Show();
    }

    private void ComeHome() => BattleData.StartBattle(this, Hero.Faction!, BattleKind.HomeSeat, BattleParty.HeroAlone);
}
