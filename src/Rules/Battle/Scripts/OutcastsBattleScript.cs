/*
 * Runs the fight in the Snuffed Hall, which is either a trial for an outcast hero below the
 * second-highest rank or an assault on the master and his whole hall. OnSetUp settles which, and
 * the later steps branch on isTrial. OnStart queues the talk, and the battle waits until
 * StartTrial or Begin resumes it; for an assault the hosts and ancestors go into their reserves
 * before that. OnDeploy brings fighters in from the reserves, and OnWon raises the rank or pays
 * jade. OppositionFor builds the same line-ups from the realm alone, without a battle.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// The Snuffed Hall. The Unlit try their own members there before they let them rise; everybody else comes to ask
/// about the lamps, and finds Nobody Dusk at home with all the guards that are left.
/// </summary>
public sealed class OutcastsBattleScript(BattleController battle) : BattleScript(battle)
{
    private const int TestersAtOnce = 6;
    private const int HallAtOnce = 4;
    private const int Reward = 5000;
    private const float MostPower = 10;
    private const int Dark = 2;

    private const string Elder = "unit.unlit-whisper";
    private const string Disciple = "unit.unlit-prowler";

    /// <summary>What each difficulty adds to the master.</summary>
    private static readonly int[] Strength = [0, 3, 6];

    /// <summary>
    /// Shares its index with Strength, so both need an entry for each difficulty. Out of 5000 jade
    /// the shares come to 1000, 2500 and 5000.
    /// </summary>
    private static readonly float[] RewardShare = [0.2f, 0.5f, 1];

    private Unit master = null!;
    private int difficulty;
    private bool isTrial;

    public override bool HoldsClock => !Battle.IsWon;

    public override bool RemovesBeatenSides => false;

    public override bool IsDecided => Hosts.IsBeaten;

    public override bool IsFoughtAlone => isTrial;

    /// <summary>Nobody stays in an empty house. Whoever has risen in it lives there.</summary>
    public override bool EndsWithVictory => !isTrial;

    private BattleSide Hosts => Battle.CrowdSide;

    /// <summary>Who is at home: those who test a member, or the whole hall.</summary>
    public static Opposition OppositionFor(Realm realm) => IsTrialFor(realm)
        ? Opposition.Of(Testers(realm), TestersAtOnce)
        : Opposition.Of([MakeMaster(realm), .. Hall(realm)], HallAtOnce);

    /// <summary>
    /// Settled once and kept, because Rise changes the rank that IsTrialFor reads: asked again
    /// after the last trial, it would answer no, and the branches of the assault would be taken.
    /// </summary>
    public override void OnSetUp(BattleData data) => isTrial = IsTrialFor(Realm);

    public override bool OnStart(BattleData data)
    {
        Hosts.FactionName = FactionIds.Outcasts;
        // Must exist before the first Talk, which puts his id into the cast. In a trial he only
        // speaks; GatherHall is what puts him among the fighters.
        master = MakeMaster(Realm);
        if (!IsAgain)
            Talk(OutcastTexts.Opening);

        if (isTrial)
        {
            Talk(OutcastTexts.TrialTalk, StartTrial);
        }
        else
        {
            GatherHall();
            Talk(IsAgain ? OutcastTexts.TalkAgain : Realm.IsHeroOutcast ? OutcastTexts.MemberTalk : GuestTalk());
            AskHowHard();
        }

        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy()
    {
        if (isTrial)
        {
            for (var i = 0; i < TestersAtOnce; i++)
                Hosts.DeployUpTo(animate: true, TestersAtOnce);
            return;
        }

        for (var i = 0; i < 3; i++)
            Battle.HeroSide.DeployUpTo(animate: true, limit: 3);
        // Stops at the first call that brings nobody. Strengthen adds to the factors the master
        // already has, so it is tied to his entry and not to a pass over the field.
        for (var i = 0; i < HallAtOnce && Hosts.DeployUpTo(animate: true, HallAtOnce) is { } entered; i++)
        {
            if (entered.Unit == master)
                Strengthen(entered);
        }
    }

    public override void OnWon()
    {
        if (isTrial)
        {
            Rise(OutcastTexts.Risen);
            return;
        }

        var lineage = Realm.Progress.Lineage;
        Realm.Progress.Milestones.SeatBattleWon = true;
        lineage.NightLampsWon++;
        lineage.NightLampWonIn = lineage.RunCount;
        Realm.Events.ForgetTheImpossible();
        PayReward();
    }

    public override void TellVictory()
    {
        if (!isTrial)
            Talk(OutcastTexts.Won, () => Realm.Messages.Broadcast(new EightLampsLit()));
    }

    /// <summary>What would help is not to be found in any bag.</summary>
    public override void OnLost(int healing) => Realm.Prompts.Tip(isTrial ? OutcastTexts.LostTrial : OutcastTexts.Lost);

    private static bool IsTrialFor(Realm realm) => realm.IsHeroOutcast && realm.Hero.Rank < GameConstants.TopRank - 1;

    private static Unit MakeMaster(Realm realm) => Member(realm, FigureIds.MasterOfTheUnlit, GameConstants.MaxLevel, faction: null);

    /// <summary>Who tests a member depends on the rank that is asked for.</summary>
    private static IReadOnlyList<Unit> Testers(Realm realm) => realm.Hero.Rank switch
    {
        2 when realm.Progress.Whispers.Count > 0 => [.. Followers(realm, Disciple, 50)],
        3 => [.. Members(realm, Elder, 80, 14)],
        _ => [.. Members(realm, Disciple, 30, 10)],
    };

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

    /// <summary>
    /// Runs once the trial talk is dismissed. At rank 3 Testers gives fourteen at level 80; at rank
    /// 2 it gives one follower for each whisper, and without whispers the same ten at level 30 as
    /// at other ranks.
    /// </summary>
    private void StartTrial()
    {
        foreach (var tester in Testers(Realm))
            Hosts.AddToReserve(tester);

        Battle.Resume();
    }

    private void GatherHall()
    {
        // A copy, because adding a follower to the hosts can take him out of the hero's reserve.
        // Whoever is in the copy but no longer in the reserve has changed sides and is named
        // below.
        var company = Battle.HeroSide.Reserve.ToArray();
        Hosts.AddToReserve(master);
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
        // The count is read afresh for each ancestor, so the range grows with the reserve;
        // starting at 1 leaves index 0 alone.
        foreach (var ancestor in Realm.Factions.Ancestors)
            Battle.HeroSide.AddToReserve(ancestor, Realm.Random.Next(1, Battle.HeroSide.Reserve.Count + 1));

        Battle.HeroSide.CountKeyUnits();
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
        // The position of an answer is its difficulty, so the texts must keep the order of
        // Strength. With no guard missing the offers show a power of 1, 2.5 and 4, and jade of
        // 1000, 2500 and 5000.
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
        // Both factors are bounded, since the deductions could otherwise push damage taken to zero
        // or below. Starting from 1, at level 2 with two guards missing, he deals 1 + 3 + 0.4 =
        // 4.4 and takes 1 - 0.6 - 0.08 = 0.32.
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

    private void Rise(string text)
    {
        var rank = Math.Min(Realm.Hero.Rank + 1, GameConstants.TopRank);
        Realm.Hero.Rank = rank;
        var title = FactionCatalogue.RankTitle(FactionIds.Outcasts, rank);
        Realm.Prompts.Tip(string.Format(text, title));
        Realm.Goals.Report(GoalKind.Rank, rank);
        // Goes on only after the trial that lifts him to one below the top. The tip also needs a
        // child to hand on to; the notice does not.
        if (!isTrial || rank != GameConstants.TopRank - 1)
            return;

        if (Realm.Factions.Children.Count > 0)
            Realm.Prompts.Tip(string.Format(OutcastTexts.MayHandOn, title));

        Realm.Progress.Notices[NoticeSlot.Succession] = true;
    }

    /// <summary>
    /// Evaluated lazily: each pass over the result creates new units, so go through it once or
    /// spread it into a list, as Testers and Hall do.
    /// </summary>
    private static IEnumerable<Unit> Members(Realm realm, string template, int level, int count) =>
        Enumerable.Range(0, count).Select(_ => Member(realm, template, level, FactionIds.Outcasts));

    private static IEnumerable<Unit> Followers(Realm realm, string standIn, int level) => realm.Progress.Whispers.Select(
        whisper => realm.Factions.FindUnit(whisper.UnitId) ?? Member(realm, standIn, level, FactionIds.Outcasts));

    private static Unit Member(Realm realm, string template, int level, string? faction)
    {
        var member = realm.Units.Create(template, faction);
        member.Faction = faction;
        member.LevelUpTo(level);
        return member;
    }

    private void Talk(string script, Action? dismissed = null) =>
        Realm.Dialogue.AddTalk(script, new Cast { { "hero", Realm.Hero.Id }, { "unit", master.Id } }, dismissed);
}
