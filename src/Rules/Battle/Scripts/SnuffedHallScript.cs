using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// A fight in the Snuffed Hall. The Unlit try their own members there before they let them rise; everybody else comes to
/// ask about the lamps.
/// </summary>
public abstract class SnuffedHallScript(BattleController battle) : BattleScript(battle)
{
    protected const string Elder = "unit.unlit-whisper";
    protected const string Disciple = "unit.unlit-prowler";

    public override bool HoldsClock => !Battle.IsWon;

    public override bool RemovesBeatenSides => false;

    public override bool IsDecided => Hosts.IsBeaten;

    protected BattleSide Hosts => Battle.CrowdSide;

    /// <summary>Nobody Dusk, who does the talking.</summary>
    protected Unit Master { get; private set; } = null!;

    public static SnuffedHallScript For(BattleController battle) =>
        IsTrialFor(battle.Realm) ? new UnlitTrialScript(battle) : new NightLampScript(battle);

    /// <summary>Who is at home: those who test a member, or the whole hall.</summary>
    public static Opposition OppositionFor(Realm realm) =>
        IsTrialFor(realm) ? UnlitTrialScript.OppositionIn(realm) : NightLampScript.OppositionIn(realm);

    public override bool OnStart(BattleData data)
    {
        Hosts.FactionName = FactionIds.Outcasts;
        Master = MakeMaster(Realm);
        if (!IsAgain)
            Talk(OutcastTexts.Opening);

        Open();
        Realm.Dialogue.Show();
        return true;
    }

    /// <summary>Says what it is about, and lets the fight begin.</summary>
    protected abstract void Open();

    protected void Rise(string text)
    {
        var rank = Math.Min(Realm.Hero.Rank + 1, GameConstants.TopRank);
        Realm.Hero.Rank = rank;
        Realm.Prompts.Tip(string.Format(text, FactionCatalogue.RankTitle(FactionIds.Outcasts, rank)));
        Realm.Goals.Report(GoalKind.Rank, rank);
    }

    protected void Talk(string script, Action? dismissed = null) => Realm.Talk(script, Master, dismissed);

    protected static Unit MakeMaster(Realm realm) => Member(realm, FigureIds.MasterOfTheUnlit, GameConstants.MaxLevel, faction: null);

    protected static IEnumerable<Unit> Members(Realm realm, string template, int level, int count) =>
        Enumerable.Range(0, count).Select(_ => Member(realm, template, level, FactionIds.Outcasts));

    /// <summary>Whoever was talked round; where one is not to be found, somebody stands in for him.</summary>
    protected static IEnumerable<Unit> Followers(Realm realm, string standIn, int level) => realm.Progress.Whispers.Select(
        whisper => realm.Factions.FindUnit(whisper.UnitId) ?? Member(realm, standIn, level, FactionIds.Outcasts));

    protected static Unit Member(Realm realm, string template, int level, string? faction)
    {
        var member = realm.Units.CreateOneOf(template, faction);
        member.Faction = faction;
        member.LevelUpTo(level);
        return member;
    }

    private static bool IsTrialFor(Realm realm) => realm.IsHeroOutcast && realm.Hero.Rank < GameConstants.TopRank - 1;
}
