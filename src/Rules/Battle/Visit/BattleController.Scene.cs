using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Battle;

/// <content>The battle as a place that talks and visitors come to.</content>
public sealed partial class BattleController : IPlaceScene
{
    public string PlaceId => Data.PlaceId;

    public void NoteDone(string done, bool isStory)
    {
        Ending.NoteResult(done);
        if (isStory)
            Auto.StopWithWhatHeCameFor();
    }

    public void LeaveOut(Action meanwhile) => Ending.LeaveOut(meanwhile);

    /// <summary>He speaks on after he has gone back to his work.</summary>
    public IEventGiver? Host => Data.LeadUnit is not { } lead ? null : Tokens.Find(token => token.Unit == lead) ?? new UnitToken(this, lead);

    public bool HoldsClock => Script is { HoldsClock: true };

    public bool IsHeroClaiming => HeroUnit?.Claim.IsOn == true;

    public bool IsAbout(string template) => Tokens.Exists(token => token.Unit.TemplateId == template);

    public bool MayBeFoundVisiting => Script is FactionHomeMode { MayBeFoundVisiting: true };

    public bool MayBeFoundTraining => Script is FactionHomeMode { MayBeFoundTraining: true };

    /// <summary>Nobody drops in on a tale, a contest, a seat or an ambush, and no band comes twice.</summary>
    public bool AdmitsBand(string id) =>
        Script is { IsVisit: true } and not AmbushMode && Realm.Territory.AllowsArrivals(Data.PlaceId)
        && !Units.Exists(unit => unit.Unit.Faction == id || (id == AnnouncedVisit.LongTable && FactionIds.Main.Contains(unit.Unit.Faction)));
}
