using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The hero goes into a place: finds out what the visit is, and begins it.</summary>
internal sealed class Arrival(Realm realm)
{
    public void Begin(EnterPlace visit)
    {
        var pending = realm.Map.PendingVisit;
        realm.Map.PendingVisit = null;
        var place = realm.Map.FindPlace(visit.Place);
        if (place is not null)
            MoveTo(place);

        if (place is { Kind: PlaceKind.Contest })
            OfferContest(place);
        else if (visit.Battle is { } battle)
            realm.Messages.Broadcast(new StartBattle(battle));
        else if (pending is not null && pending.Place == visit.Place)
            BattleData.StartBattle(realm, visit.Place, pending.Kind);
        else if (realm.Territory.HeldPlaceBattle(visit.Place) is { } fight)
            realm.Messages.Broadcast(new StartBattle(fight));
        else
            BattleData.StartBattle(realm, visit.Place, BattleKind.PlaceVisit);
    }

    private void MoveTo(WorldMapPlace place)
    {
        if (realm.Map.Traveller.Node == place)
            return;

        realm.Map.Traveller.StopWalk();
        realm.Map.Traveller.PlaceAt(place);
    }

    private void OfferContest(WorldMapPlace place)
    {
        // Where the story asks for a contest, everybody is there once more.
        var wasHeld = realm.Progress.Contests.WasAt(place.Id) && realm.Events.StoryEvent?.Place != place.Id;
        var question = place.Id switch
        {
            PlaceIds.AnvilFair => AnvilFairQuestion(),
            PlaceIds.MagpieWood => PlaceTexts.MagpieWoodQuestion,
            _ when realm.IsHeroFounder => PlaceTexts.NoonStoneQuestionOfFounder,
            _ => PlaceTexts.NoonStoneQuestion,
        };

        if (Refusal(wasHeld) is { } refusal)
        {
            realm.Prompts.Tip(refusal);
            return;
        }

        realm.Prompts.ChooseAt(place.Id, question, [PlaceTexts.TakePart, PlaceTexts.NotToday], leave: 1, chosen: option =>
        {
            if (option == 0)
                BattleData.StartBattle(realm, place.Id, ContestBench.KindAt(place.Id), BattleParty.HeroAlone);

            return true;
        });
    }

    /// <summary>Why the hero may not take part; none when he may.</summary>
    private string? Refusal(bool wasHeld)
    {
        if (realm.IsHeroOutcast)
            return PlaceTexts.ContestNeedsFaction;
        if (realm.Hero.Rank < 1 && !realm.IsHeroFounder)
            return PlaceTexts.ContestNeedsRank;

        return !wasHeld ? null : realm.IsHeroFounder ? PlaceTexts.ContestHeldByFounder : PlaceTexts.ContestHeld;
    }

    private string AnvilFairQuestion() => string.Format(PlaceTexts.AnvilFairQuestion, FeaturedName());

    private string FeaturedName() => FeaturedWeapon.NameOf(FeaturedWeapon.Of(realm.Progress)).ToLowerInvariant();
}
