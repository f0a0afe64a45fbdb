/*
 * Turns an arrival into at most one battle. Begin uses up the pending visit, puts the traveller on
 * the spot if the map has it, then takes the first case that fits: contest, battle brought along,
 * pending kind, fight over a held place, plain visit. Ready battles are broadcast as StartBattle;
 * the others go through BattleData.StartBattle.
 */
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The hero goes into a place: finds out what the visit is, and begins it.</summary>
internal sealed class Arrival(Realm realm)
{
    public void Begin(EnterPlace visit)
    {
        var pending = realm.Map.PendingVisit;
        // Cleared whatever the destination, so a kind chosen for one place is dropped when the
        // hero enters another.
        realm.Map.PendingVisit = null;
        var place = realm.Map.FindPlace(visit.Place);
        if (place is not null)
            MoveTo(place);

        // Comes first, so a contest place asks its question even when the visit brought a battle.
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
        // The founder's wording is reached only for ids other than the two named above it.
        var question = place.Id switch
        {
            PlaceIds.AnvilFair => AnvilFairQuestion(),
            PlaceIds.MagpieWood => PlaceTexts.MagpieWoodQuestion,
            _ when realm.IsHeroFounder => PlaceTexts.NoonStoneQuestionOfFounder,
            _ => PlaceTexts.NoonStoneQuestion,
        };

        if (realm.Refuses(new ContestBench(realm, place.Id).Refusal))
            return;

        // Options count from 0: TakePart is 0, and leave: 1 points at NotToday, which starts
        // nothing.
        realm.Prompts.ChooseAt(place.Id, question, [PlaceTexts.TakePart, PlaceTexts.NotToday], leave: 1, chosen: option =>
        {
            if (option == 0)
                BattleData.StartBattle(realm, place.Id, ContestBench.KindAt(place.Id), BattleParty.HeroAlone);

            return true;
        });
    }

    private string AnvilFairQuestion() => string.Format(PlaceTexts.AnvilFairQuestion, FeaturedName());

    private string FeaturedName() => FeaturedWeapon.NameOf(FeaturedWeapon.Of(realm.Progress)).ToLowerInvariant();
}
