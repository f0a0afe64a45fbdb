using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>One of the Unlit would like to rise, and is tested in the dark. Whoever has risen stays: he lives there.</summary>
public sealed class UnlitTrialScript(BattleController battle) : SnuffedHallScript(battle)
{
    private const int AtOnce = 6;

    public override bool IsFoughtAlone => true;

    public static Opposition OppositionIn(Realm realm) => Opposition.Of(Testers(realm), AtOnce);

    public override void OnDeploy()
    {
        for (var i = 0; i < AtOnce; i++)
            Hosts.DeployUpTo(animate: true, AtOnce);
    }

    protected override void OnWon()
    {
        Rise(OutcastTexts.Risen);
        if (Realm.Hero.Rank != GameConstants.TopRank - 1)
            return;

        if (Realm.Factions.Children.Count > 0)
            Realm.Prompts.Tip(string.Format(OutcastTexts.MayHandOn, FactionCatalogue.RankTitle(FactionIds.Outcasts, Realm.Hero.Rank)));

        Realm.Progress.Notices[NoticeSlot.Succession] = true;
    }

    /// <summary>What would help is not to be found in any bag.</summary>
    protected override void OnLost(int healing) => Realm.Prompts.Tip(OutcastTexts.LostTrial);

    protected override void Open() => Talk(OutcastTexts.TrialTalk, () =>
    {
        foreach (var tester in Testers(Realm))
            Hosts.AddToReserve(tester);

        Battle.Resume();
    });

    /// <summary>Who tests a member depends on the rank that is asked for.</summary>
    private static IReadOnlyList<Unit> Testers(Realm realm) => realm.Hero.Rank switch
    {
        2 when realm.Progress.Whispers.Count > 0 => [.. Followers(realm, Disciple, 50)],
        3 => [.. Members(realm, Elder, 80, 14)],
        _ => [.. Members(realm, Disciple, 30, 10)],
    };
}
