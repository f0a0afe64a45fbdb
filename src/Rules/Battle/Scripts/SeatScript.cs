using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>A fight at the seat of a faction. While the breath stone hums, those who live there are stronger.</summary>
public abstract class SeatScript(BattleController battle) : BattleScript(battle)
{
    private const int DrawsPerSet = 40;

    /// <summary>Nobody carries more than that over a lawn.</summary>
    private const int MostOfAThing = 30;

    /// <summary>Whoever has won and stays has hours to spend like anybody else.</summary>
    public override bool HoldsClock => !Battle.IsWon;

    public override bool RemovesBeatenSides => false;

    /// <summary>What the ground does, as long as it does it.</summary>
    public override string? Hint => Battle.HomeGround is null ? null : GroundText(SeatTexts.GroundInfo);

    protected string Faction => Battle.Data.PlaceId;

    protected int Life => Realm.Progress.Lineage.RunCount;

    protected PlaceState Seat => Battle.Data.State;

    protected Unit Host => Battle.Data.LeadUnit ?? Realm.Factions.FirstOfRank(GameConstants.TopRank, Faction);

    /// <summary>Those who know the ground.</summary>
    protected abstract BattleSide Hosts { get; }

    /// <summary>Whoever kept the lamp before him comes along.</summary>
    public override void OnSetUp(BattleData data)
    {
        var team = data.Teams[0];
        foreach (var ancestor in Realm.Factions.Ancestors)
        {
            ancestor.IsAncestor = true;
            team.Insert(Math.Min(1, team.Count), ancestor);
        }
    }

    public override bool OnStart(BattleData data)
    {
        Battle.HomeGround = new HomeGround(Faction, Hosts.SideTag)
        {
            HostGuard = GuardIn(Life),
            HostPower = PowerIn(Life),
        };
        Open();
        Realm.Dialogue.Show();
        return true;
    }

    /// <summary>What those who live there will have ahead of whoever storms it.</summary>
    public static string GroundOf(Realm realm, string faction) => GroundText(
        SeatTexts.GroundInfo, GuardIn(realm.Progress.Lineage.RunCount), PowerIn(realm.Progress.Lineage.RunCount), faction);

    /// <summary>Who kept the lamp before the hero and fights beside him, as a line of a talk; empty when nobody did.</summary>
    internal static string AncestorsOf(Realm realm) => realm.Factions.Ancestors is { Count: > 0 } ancestors
        ? string.Format(SeatTexts.AncestorsCome, TextList.Join([.. ancestors.Select(ancestor => ancestor.DisplayName)]))
        : "";

    private static float GuardIn(int life) => Math.Min(0.2f + (0.01f * life), 0.8f);

    private static float PowerIn(int life) => Math.Min(0.5f + (0.02f * life), 1.5f);

    /// <summary>What is said before the fight. <see cref="TellOfGround"/> ends it.</summary>
    protected abstract void Open();

    protected static void Bring(BattleSide side, int count, int limit)
    {
        for (var i = 0; i < count; i++)
            side.DeployUpTo(animate: true, limit);
    }

    protected void TellOfGround() => Talk($"{AncestorsOf(Realm)}\n{GroundText(SeatTexts.Ground)}", () => Battle.Resume());

    /// <summary>The more sieges there have been, the more people bring along and forget.</summary>
    protected void CollectWhatIsLeft()
    {
        foreach (var prize in Realm.Catalogues.Places.SiegePrizes)
        {
            var count = (int)((1 + ((float)Realm.Progress.Contests.PlaceDraws / DrawsPerSet)) * prize.Count);
            Realm.Give(prize with { Count = prize.ItemId is null ? count : Math.Min(MostOfAThing, count) });
        }
    }

    protected void EndSiege()
    {
        Seat.Siege = SiegeState.None;
        Realm.Visitors.RefreshBanner();
    }

    protected void Talk(string script, Action? dismissed = null, params ReadOnlySpan<object?> words) =>
        Realm.Talk(words.IsEmpty ? script : string.Format(script, words), Host, dismissed);

    private string GroundText(string text) => GroundText(text, Battle.HomeGround?.HostGuard ?? 0, Battle.HomeGround?.HostPower ?? 0, Faction);

    private static string GroundText(string text, float guard, float power, string faction) =>
        string.Format(text, (int)(100 * guard), (int)(100 * power), HomeGround.ArtOf(faction));
}
