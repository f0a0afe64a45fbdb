/*
 * Stages the battle for a place that has both an owner and an attacker. OnSetUp fields the teams,
 * and OnStart names the hero's targets once its talk is dismissed. FeudMode strikes off each
 * beaten target and after the last calls OnAllBeaten, which rewrites the place's holders.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Two factions are fighting for the place. One of them may be the hero's.</summary>
public sealed class ContestedPlaceMode(BattleController battle) : FeudMode(battle)
{
    /// <summary>
    /// Kept from when the mode is made, so IsOurs and Rival don't shift once the state is
    /// rewritten.
    /// </summary>
    private readonly string owner = battle.Data.State.Owner!;
    private readonly string attacker = battle.Data.State.Attacker!;

    private string Own => Realm.Hero.Faction!;

    private bool IsOurs => owner == Own || attacker == Own;

    private string Rival => owner == Own ? attacker : owner;

    public override void OnSetUp(BattleData data)
    {
        if (IsOurs)
        {
            var team = data.Teams[0];
            // Fills the hero's team up and never cuts it: with 2 in it and 5 followers due, 3
            // ordinary members join.
            while (team.Count < Forces.FollowersOf(Own))
                team.Add(Realm.Factions.MakeOrdinaryMember(Own));

            data.AddTeam(Forces.Gather(Rival));
            return;
        }

        data.AddTeam(Forces.Gather(owner));
        data.AddTeam(Forces.Gather(attacker));
    }

    public override bool OnStart(BattleData data)
    {
        if (IsOurs)
        {
            Talk(PlaceFightTexts.ContestedOurs, null, () => BeginAgainst(Rival), FactionCatalogue.NameOf(Rival));
        }
        else
        {
            Talk(
                Realm.IsHeroOutcast ? PlaceFightTexts.ContestedOutcast : PlaceFightTexts.Contested,
                null,
                () => BeginAgainst(owner, attacker),
                FactionCatalogue.NameOf(owner),
                FactionCatalogue.NameOf(attacker));
        }

        Realm.Dialogue.Show();
        return true;
    }

    protected override void OnAllBeaten()
    {
        Battle.Scroll.Announce(string.Format(IsOurs ? PlaceFightTexts.ContestedKept : PlaceFightTexts.ContestedFreed, Battle.PlaceName));
        // A stranger to the feud leaves the place without a holder; otherwise the hero's faction
        // owns it, even if it came as attacker.
        if (!IsOurs)
        {
            Free();
            return;
        }

        (State.Owner, State.Attacker) = (Own, null);
        Realm.Map.TellOfNewHolders();
        Realm.Events.Report(Deed.ClaimedPlace, Battle.Data.PlaceId);
    }
}
