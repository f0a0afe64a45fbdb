using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The Unlit keep some of those whom they beat, until it is clear what becomes of their strength.</summary>
public sealed class Captives(BattleController battle)
{
    private const int ChanceToTake = 49;

    private readonly List<Unit> units = [];

    private Realm Realm => battle.Realm;

    /// <summary>Whoever of some rank falls to the hero's own hand may be taken along.</summary>
    public void Consider(BattleUnit fallen)
    {
        if (!Realm.IsHeroOutcast || fallen.IsHero || fallen.Unit.Rank < 1 || !FactionRegistry.IsMainFaction(fallen.Unit.Faction)
            || fallen.LastAttacker is not { IsHero: true } || Realm.Random.Percent() >= ChanceToTake)
        {
            return;
        }

        units.Add(fallen.Unit);
        battle.Log(string.Format(PlaceFightTexts.CaptiveTaken, fallen.Unit.DisplayName));
    }

    /// <summary>The fight is over. Half of them have slipped away meanwhile; the others are asked about one by one.</summary>
    public void Offer()
    {
        if (!Realm.IsHeroOutcast)
            return;

        if (units.Count == 0)
        {
            Realm.Talk(PlaceFightTexts.NoCaptives);
        }
        else
        {
            var slipped = units.Count / 2;
            for (var i = 0; i < slipped; i++)
                Realm.Random.Take(units);

            Realm.Progress.Means.Captives.AddRange(units.Select(unit => unit.Id));
            units.Clear();
            Realm.SaveSoon();
            Realm.Talk(
                slipped > 0 ? string.Format(PlaceFightTexts.CaptivesSlipped, slipped) : PlaceFightTexts.OneCaptive,
                dismissed: new CaptiveQuestion(Realm).Ask);
        }

        Realm.Dialogue.Show();
    }

    /// <summary>True when somebody is still tied up, and the player is asked whether he means to go. Yes ends the battle.</summary>
    public bool AskBeforeLeaving()
    {
        if (units.Count == 0)
            return false;

        Realm.Prompts.Confirm(
            PlaceFightTexts.LeaveCaptives,
            () =>
            {
                units.Clear();
                battle.EndBattle(WayOut.Left);
            });
        return true;
    }
}
