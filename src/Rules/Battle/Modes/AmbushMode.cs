using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody travels with the hero whom others would like to meet. They have put a cart across the road.</summary>
public sealed class AmbushMode(BattleController battle) : PlaceBattleMode(battle)
{
    private const int LeastAmbushers = 3;

    private Unit? guest;

    protected override bool HurriesToHelp => true;

    protected override string VisitorsBeaten => PlaceFightTexts.AmbushBeaten;

    public override void OnSetUp(BattleData data)
    {
        if (Realm.Events.CompanyTask?.UnitId is { } id)
        {
            guest = Realm.Units.Create(id, Realm.Hero.Faction);

            // He is no worse on his feet than those who want his purse.
            guest.LevelUpTo(Realm.Hero.Level);
            data.Teams[0].Insert(1, guest);
        }

        data.AddTeam(Realm.Factions.MakeTemplateSquad(Realm.Hero.Level, Realm.Hero.Rank + LeastAmbushers));
        Realm.Prompts.Tip(string.Format(Realm.Wording.OneOf(PlaceFightTexts.Ambush), guest?.DisplayName ?? Realm.Hero.DisplayName));
    }

    public override bool OnStart(BattleData data)
    {
        Visitors = Battle.Sides[^1];
        return false;
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        base.OnUnitFallen(unit);
        if (unit.Unit != guest || Realm.Events.CompanyTask is not { } company)
            return;

        Battle.Scroll.Announce(string.Format(PlaceFightTexts.GuestHurt, guest.DisplayName));
        Realm.Events.RemoveEvent(company);
    }
}
