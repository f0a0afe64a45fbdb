using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The battle as a place that talks and visitors come to.</summary>
internal sealed class PlaceScene(BattleController battle) : IPlaceScene
{
    public string PlaceId => battle.Data.PlaceId;

    /// <summary>He speaks on after he has gone back to his work.</summary>
    public IEventGiver? Host => battle.Data.LeadUnit is not { } lead ? null : battle.Visit.Tokens.Find(token => token.Unit == lead) ?? new UnitToken(battle, lead);

    public bool IsFightOpen => battle.IsFightOpen;

    public bool HoldsClock => battle.Script is { HoldsClock: true };

    public bool IsHeroClaiming => battle.HeroUnit?.Claim.IsOn == true;

    public bool IsAbout(string template) => battle.Visit.Tokens.Exists(token => token.Unit.TemplateId == template);

    public bool MayBeFoundVisiting => battle.Script is FactionHomeMode { MayBeFoundVisiting: true };

    public bool MayBeFoundTraining => battle.Script is FactionHomeMode { MayBeFoundTraining: true };

    /// <summary>Nobody drops in on a tale, a contest, a seat or an ambush, and no band comes twice.</summary>
    public bool AdmitsBand(string id) =>
        battle.Script is { IsVisit: true } and not AmbushMode && battle.Realm.Territory.AllowsArrivals(PlaceId)
        && !battle.Units.Exists(unit => unit.Unit.Faction == id || (id == AnnouncedVisit.LongTable && FactionIds.Main.Contains(unit.Unit.Faction)));

    public void LeaveOut(Action meanwhile) => battle.Scroll.LeaveOut(meanwhile);

    public bool NoteDone(string done, bool isStory)
    {
        battle.Scroll.Note(done);
        return isStory && battle.Parting.Prepare();
    }

    public void Halt() => battle.Halt();

    public void Resume() => battle.Resume();
}
