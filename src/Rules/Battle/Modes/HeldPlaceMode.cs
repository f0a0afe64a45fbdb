/*
 * Runs the meeting at a place that another faction owns, which can end in a fight or in talk.
 * OnSetUp gathers the owner's forces as a team; OnStart remembers their side, lets its first
 * reserve unit speak and offers four answers. Fighting goes on through BeginAgainst and leaving
 * ends the battle, while peace and waiting both lead to MakePeace, which removes the holders' side
 * and resumes.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Another faction holds the place, and asks what the hero wants there.</summary>
public sealed class HeldPlaceMode(BattleController battle) : FeudMode(battle)
{
    private BattleSide? holders;

    private string Holder => Battle.Data.State.Owner!;

    protected override bool HurriesToHelp => true;

    private FactionStanding Standing => Realm.Progress.Standings[Holder];

    /// <summary>
    /// Guards only the peace answer; waiting reaches MakePeace without this test.
    /// </summary>
    private bool MayMakePeace => Standing.IsFriendly && !Realm.IsHeroFounder && !Realm.IsHeroOutcast;

    public override void OnSetUp(BattleData data) => data.AddTeam(Forces.Gather(Holder));

    public override bool OnStart(BattleData data)
    {
        // Relies on the team added in OnSetUp being the last side, with at least one unit still in
        // reserve to speak.
        holders = Battle.Sides[^1];
        var speaker = holders.Reserve[0];
        Realm.Dialogue.AddLine(speaker.Id, string.Format(Realm.Wording.OneOf(FactionCatalogue.GreetingAt(Holder) ?? PlaceFightTexts.HeldOpening), Battle.PlaceName));
        // The first match wins, so an outcast hears HeldOutcast even from a friendly faction. With
        // none of the earlier cases, a relation of -1 gives HeldDisliked and 0 gives HeldStranger.
        Talk(
            Realm.IsHeroOutcast ? PlaceFightTexts.HeldOutcast
            : Realm.IsHeroFounder ? PlaceFightTexts.HeldFounder
            : Standing.IsFriendly ? PlaceFightTexts.HeldFriend
            : Standing.IsSubdued ? PlaceFightTexts.HeldPromised
            : Standing.Relation < 0 ? PlaceFightTexts.HeldDisliked
            : PlaceFightTexts.HeldStranger,
            speaker,
            null,
            FactionCatalogue.NameOf(Realm.Hero.Faction!),
            Standing.Relation,
            GameConstants.FriendlyRelation,
            FactionCatalogue.AnswerToStranger(Holder) ?? PlaceFightTexts.HardlyKnown);
        new Menu()
            .Add(PlaceFightTexts.Fight, () => Talk(PlaceFightTexts.HeldFight, speaker, () => BeginAgainst(Holder), FactionCatalogue.WordBeforeFight(Holder) ?? PlaceFightTexts.AsYouLike))
            .Add(PlaceFightTexts.Peace, MakePeace, when: MayMakePeace)
            .AddOpen(PlaceFightTexts.Wait, AskToWait)
            .Add(PlaceFightTexts.Leave, () => Battle.EndBattle(WayOut.Left))
            .Offer(Realm.Dialogue);
        return true;
    }

    public override bool HoldsEverybody => HasTargets || base.HoldsEverybody;

    protected override void OnAllBeaten()
    {
        Battle.Scroll.Announce(string.Format(Realm.Wording.OneOf(PlaceFightTexts.HeldFreed), Battle.PlaceName, FactionCatalogue.NameOf(Holder)));
        Free();
    }

    /// <summary>The menu stays until the hero has really waited.</summary>
    private bool AskToWait()
    {
        // Nothing happens until both the question and the reward offer have gone through; the
        // dialogue is then cleared by hand, because the false below has kept the menu open.
        Realm.Prompts.Confirm(string.Format(PlaceFightTexts.WaitQuestion, Battle.PlaceName), () => Realm.RewardOffers.Ask(() =>
        {
            Realm.Dialogue.Clear();
            Realm.Prompts.Tip(PlaceFightTexts.Waited);
            MakePeace();
        }));
        return false;
    }

    private void MakePeace()
    {
        Battle.Sides.Remove(holders!);
        Battle.Resume();
    }
}
