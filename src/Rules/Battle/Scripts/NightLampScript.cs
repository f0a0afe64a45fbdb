using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The fight for the eighth lamp. Nobody Dusk is at home, with all the guards that are left.</summary>
public sealed class NightLampScript(BattleController battle) : SnuffedHallScript(battle)
{
    private const int AtOnce = 4;
    private const int Reward = 5000;
    private const float MostPower = 10;
    private const int Dark = 2;

    /// <summary>What each difficulty adds to the master.</summary>
    private static readonly int[] Strength = [0, 3, 6];

    private static readonly float[] RewardShare = [0.2f, 0.5f, 1];

    private int difficulty;

    /// <summary>Nobody stays in an empty house.</summary>
    public override bool EndsWithVictory => true;

    public static Opposition OppositionIn(Realm realm) => Opposition.Of([MakeMaster(realm), .. Hall(realm)], AtOnce).MetInCompany(realm, realm.Factions.Ancestors);

    public override void OnDeploy()
    {
        for (var i = 0; i < 3; i++)
            Battle.HeroSide.DeployUpTo(animate: true, limit: 3);
        for (var i = 0; i < AtOnce && Hosts.DeployUpTo(animate: true, AtOnce) is { } entered; i++)
        {
            if (entered.Unit == Master)
                Strengthen(entered);
        }
    }

    protected override void OnWon()
    {
        var lineage = Realm.Progress.Lineage;
        Realm.Progress.Milestones.SeatBattleWon = true;
        lineage.NightLampsWon++;
        lineage.NightLampWonIn = lineage.RunCount;
        Realm.Events.ForgetTheImpossible();
        PayReward();
    }

    protected override void TellVictory() => Talk(OutcastTexts.Won, () => Realm.Messages.Broadcast(new EightLampsLit()));

    /// <summary>What would help is not to be found in any bag.</summary>
    protected override void OnLost(int healing) =>
        Realm.Prompts.Tip(Realm.IsHeroOutcast && Realm.Factions.Children.Count == 0 ? OutcastTexts.LostWithoutHeir : OutcastTexts.Lost);

    protected override void Open()
    {
        GatherHall();
        Talk(IsAgain ? OutcastTexts.TalkAgain : Realm.IsHeroOutcast ? OutcastTexts.MemberTalk : GuestTalk());
        AskHowHard();
    }

    /// <summary>The guards who are left, whoever was talked round, and those who live there.</summary>
    private static IEnumerable<Unit> Hall(Realm realm) =>
    [
        .. Enumerable.Range(0, realm.Progress.Lineage.SeatGuardsLeft).Select(i => Member(realm, FigureIds.Wicks[i % 2], GameConstants.MaxLevel, faction: null)),
        .. Followers(realm, Elder, 100).Where(follower => !new Whispers(realm).KeepsOut(follower)),
        .. Members(realm, Disciple, 60, 10),
    ];

    /// <summary>Nobody Dusk knows a family by those who have beaten him.</summary>
    private string GuestTalk() => Realm.Progress.Lineage.NightLampsWon switch
    {
        0 => OutcastTexts.FirstTalk,
        1 => OutcastTexts.SecondTalk,
        _ => OutcastTexts.LaterTalk,
    };

    private void GatherHall()
    {
        var company = Battle.HeroSide.Reserve.ToArray();
        Hosts.AddToReserve(Master);
        foreach (var member in Hall(Realm))
            Hosts.AddToReserve(member);

        var turncoats = company.Except(Battle.HeroSide.Reserve).ToList();
        if (turncoats.Count > 0)
            Talk(string.Format(OutcastTexts.WentOver, string.Join(", ", turncoats.Select(unit => unit.DisplayName))));

        CallAncestors();
    }

    /// <summary>Those who kept the lamp before him have been waiting for this. They come in any order, and he goes first.</summary>
    private void CallAncestors()
    {
        foreach (var ancestor in Realm.Factions.Ancestors)
            Battle.HeroSide.AddToReserve(ancestor, Realm.Random.Next(1, Battle.HeroSide.Reserve.Count + 1));

        Battle.HeroSide.CountAncestors();
        Talk(SeatScript.AncestorsOf(Realm));
    }

    private void AskHowHard()
    {
        if (Realm.IsHeroOutcast)
        {
            Talk(OutcastTexts.AssaultDark, () => Begin(Dark));
            return;
        }

        Talk(OutcastTexts.AssaultChoice);
        string[] answers = [OutcastTexts.Gentle, OutcastTexts.Even, OutcastTexts.Dark];
        Realm.Dialogue.AddChoice([.. answers.Select((answer, level) => string.Format(answer, Math.Min(MostPower, 1 + PowerMore(level)), JadeAt(level)))]).Chosen += answer =>
        {
            Realm.Dialogue.Resume();
            Begin(answer);
        };
    }

    private void Begin(int chosen)
    {
        difficulty = chosen;
        Battle.Resume();
    }

    /// <summary>Each guard that has gone home is missed, and makes the master fight harder.</summary>
    private int GuardsMissing => Lineage.SeatGuards - Realm.Progress.Lineage.SeatGuardsLeft;

    private float PowerMore(int level) => (Strength[level] * 0.5f) + (GuardsMissing * 0.2f);

    private static int JadeAt(int level) => (int)(Reward * RewardShare[level]);

    private void Strengthen(BattleUnit entered)
    {
        entered.DamageDealtFactor = Math.Min(MostPower, entered.DamageDealtFactor + PowerMore(difficulty));
        entered.DamageTakenFactor = Math.Max(0.1f, entered.DamageTakenFactor - (Strength[difficulty] * 0.1f) - (GuardsMissing * 0.04f));
    }

    private void PayReward()
    {
        if (Realm.IsHeroOutcast)
        {
            Rise(OutcastTexts.TookTheChair);
            Realm.Events.EndStory();
            return;
        }

        var jade = JadeAt(difficulty);
        Realm.Progress.Stocks.Add(Stock.Jade, jade);
        Realm.Prompts.Tip(string.Format(OutcastTexts.Paid, jade));
    }
}
