using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Are you sure? And would you like to keep the place?</summary>
internal sealed class LeaveQuestion(BattleController battle, string? next = null)
{
    private Realm Realm => battle.Realm;

    private bool MayClaim => Realm.Territory.IsOrdinaryPlace(battle.Data.PlaceId)
        && battle.Data.State.Owner != Realm.Hero.Faction
        && !Realm.IsHeroOutcast
        && battle.Script is { OffersClaim: true };

    /// <summary>He has only asked for the way to somewhere else, and would pay for the way back.</summary>
    private bool HasPaidToStay => next is not null && battle.IsFieldClear && Realm.Progress.Map.PaidDoor == battle.Data.PlaceId;

    public void Ask()
    {
        // In peace little is at stake. Whoever might have claimed the place, had he not enough of them, hears that on his way.
        var refusal = MayClaim ? ClaimRefusal : null;
        if (battle.Visit.CanWait || (battle.IsFieldClear && !HasPaidToStay && (!MayClaim || refusal is not null) && battle.Script?.LeaveWarning is null))
        {
            if (refusal is not null)
                Realm.Mention(refusal);

            Leave();
            return;
        }

        // Where people live, the beaten stay beaten. Anything else begins anew.
        var question = battle.Script?.LeaveWarning
            ?? (HasPaidToStay ? BattleTexts.LeaveAPaidDoor
            : battle.IsFieldClear ? BattleTexts.LeavePeacefully
            : battle.Script is not { IsVisit: true } ? BattleTexts.LeaveForNothing
            : battle.Field.IsOnlyAJarLeft ? BattleTexts.LeaveAJar
            : BattleTexts.LeaveAFight);
        if (!MayClaim)
        {
            Realm.Prompts.Confirm(question, Leave);
            return;
        }

        var claim = refusal ?? (battle.IsFieldClear
            ? string.Format(BattleTexts.OrClaimIt, Calendar.DurationText(Claim.Turns))
            : string.Format(BattleTexts.OrClaimItAmongFoes, Claim.Turns, HitResolver.ClaimingFactor));
        Realm.Prompts.Choose($"{question}\n\n{claim}", [BattleTexts.Leave, refusal is null ? BattleTexts.Claim : "", BattleTexts.Stay], leave: 2, chosen: choice =>
        {
            if (choice == 0)
                Leave();
            else if (choice == 1)
                battle.HeroUnit!.Claim.Begin(next);

            return true;
        });
    }

    /// <summary>Who has no hall to be carried to does not give up.</summary>
    public void OfferToGiveUp()
    {
        if (Realm.IsHeroOutsider)
        {
            Realm.Prompts.Tip(BattleTexts.NobodyToGiveUpTo);
            return;
        }

        Realm.Prompts.Choose(BattleTexts.NoWayOut, [BattleTexts.GiveUp, BattleTexts.Stay], leave: 1, chosen: choice =>
        {
            if (choice == 0)
                Realm.Prompts.Confirm(BattleTexts.GiveUpQuestion, GiveUp);

            return true;
        });
    }

    private void GiveUp()
    {
        Realm.Hero.Wound(Realm.Hero.Hp);
        battle.EndBattle();
    }

    private void Leave()
    {
        Realm.Territory.FocusPlace = next;
        battle.EndBattle(WayOut.Left);
    }

    /// <summary>A faction can hold more places the higher the hero stands, and a leader's as many as he likes.</summary>
    private string? ClaimRefusal => Realm.Territory.MayHoldAnother || IsAskedFor
        ? null
        : string.Format(BattleTexts.TooManyPlaces, Territory.PlacesAllowed(Realm.Hero.Rank));

    /// <summary>The story waits for this place, or for any.</summary>
    private bool IsAskedFor => Realm.Events.StoryEvent is { } step
        && (step.Place is null ? Realm.Events.StoryWants(Deed.ClaimedPlace) : step.Place == battle.Data.PlaceId);
}
