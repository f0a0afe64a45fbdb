using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// One of Odd Ladle's tales, with the hero in it. Each chapter has its foes; when they are beaten, the tale turns or
/// ends. Whoever is beaten in a tale has only lost the thread.
/// </summary>
public abstract class ChallengeScript(BattleController battle) : BattleScript(battle)
{
    private const float GreatSteps = 0.34f;

    private readonly Tales tales = new(battle.Realm);
    private readonly TaleCast people = CastOf(battle.Data.PlaceId);
    private bool isTalking;
    private bool isNew;

    public override bool HoldsClock => true;

    public override bool RemovesBeatenSides => false;

    public override bool ShutsBelongings => true;

    public override DefeatKind Defeat => DefeatKind.None;

    public override string WornOut => TaleTexts.WornOut;

    public override string LeaveWarning => TaleTexts.LeaveWarning;

    /// <summary>Between two chapters nobody is to be seen, and yet it isn't over.</summary>
    public override bool HasMoreToCome => !Battle.IsWon;

    public override bool IsDecided => !isTalking && IsLastChapter && AreFoesBeaten;

    public override bool EndsWithVictory => true;

    /// <summary>0 at first; one more each time that the tale turns.</summary>
    protected int Chapter { get; private set; }

    protected BattleSide Foes { get; private set; } = null!;

    /// <summary>Who speaks beside the hero and Odd Ladle.</summary>
    protected abstract Cast Voices { get; }

    protected abstract string Opening { get; }

    /// <summary>The same for somebody who has just lost the thread.</summary>
    protected abstract string OpeningAgain { get; }

    protected abstract string Epilogue { get; }

    protected virtual bool AreFoesBeaten => Foes.IsBeaten;

    private bool IsLastChapter => Chapter + 1 >= people.Chapters.Count;

    public static ChallengeScript For(BattleController battle) => battle.Data.PlaceId switch
    {
        Tales.KingsBirthday => new FirstChallenge(battle),
        Tales.LastPerformance => new FinalBossChallenge(battle),
        Tales.SameManThrice => new ChampionChallenge(battle),
        Tales.LeakingTower => new ThreePhaseChallenge(battle),
        Tales.TwoLamps => new TwoBossChallenge(battle),
        Tales.Lakebottom => new GiantChallenge(battle),
        var other => throw new InvalidOperationException($"Nobody tells '{other}'."),
    };

    public static TaleCast CastOf(string tale) => tale switch
    {
        Tales.KingsBirthday => FirstChallenge.People,
        Tales.LastPerformance => FinalBossChallenge.People,
        Tales.SameManThrice => ChampionChallenge.People,
        Tales.LeakingTower => ThreePhaseChallenge.People,
        Tales.TwoLamps => TwoBossChallenge.People,
        _ => GiantChallenge.People,
    };

    public override void OnSetUp(BattleData data) => data.AddTeam(FiguresOf(0));

    public override bool OnStart(BattleData data)
    {
        Foes = Battle.Sides[^1];
        Talk(IsAgain ? OpeningAgain : Opening, () =>
        {
            OnOpened();
            TellRules();
        });
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy() => BringFoes();

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (!IsLastChapter && AreFoesBeaten)
            TurnThePage();
    }

    /// <summary>The first time there is a share of the hat, and a choice of what else to take home.</summary>
    protected override void OnWon()
    {
        var (tale, difficulty) = (Battle.Data.PlaceId, Battle.Data.Difficulty);
        isNew = tales.LastTime(tale) is null;
        tales.NoteEnd(tale, difficulty);
        if (!isNew)
            return;

        var rewards = ChallengeRewards.Of(tale);
        Realm.Progress.Stocks.Add(Stock.Lots, rewards.LotsAt(difficulty));
        Realm.Progress.Stocks.Add(Stock.Jade, rewards.JadeAt(difficulty));
        Realm.Progress.Contests.TaleGift = new TaleGift { Tale = tale, Difficulty = difficulty };
    }

    protected override void TellVictory()
    {
        Talk(Epilogue);
        if (!isNew)
        {
            Talk(TaleTexts.HeardBefore);
            return;
        }

        new ChallengeRewardOffer(Realm).Ask();
        var (rewards, difficulty) = (ChallengeRewards.Of(Battle.Data.PlaceId), Battle.Data.Difficulty);
        Realm.Dialogue.AddLine(
            FigureIds.OddLadle,
            string.Format(TaleTexts.Pay, rewards.LotsAt(difficulty), rewards.JadeAt(difficulty)));
    }

    /// <summary>The hero wakes up at his table.</summary>
    protected override void TellDefeat() => Realm.Prompts.Tip(Realm.Wording.OneOf(TaleTexts.Lost));

    public override void OnEnd() => Realm.Messages.Broadcast(new ChallengeEnded());

    /// <summary>The first talk is over, and nobody has moved yet.</summary>
    protected virtual void OnOpened()
    {
    }

    /// <summary>The tale turns: <see cref="Turn"/> tells how.</summary>
    protected virtual void OpenChapter(int chapter)
    {
    }

    /// <summary>Ends a chapter, once, while the hero stands.</summary>
    protected void TurnThePage()
    {
        if (isTalking || Battle.IsHeroDown)
            return;

        isTalking = true;
        Battle.SetAuto(false);
        OpenChapter(++Chapter);
        Realm.Dialogue.Show();
    }

    /// <summary>A talk in mid-tale. Those of the new chapter come in when it is over.</summary>
    protected void Turn(string script) => Talk(script, () =>
    {
        isTalking = false;
        foreach (var newcomer in FiguresOf(Chapter))
            Foes.AddToReserve(newcomer);

        BringFoes();
    });

    private IEnumerable<Unit> FiguresOf(int chapter) => people.Chapters[chapter].Select(id => Figure(Realm, id, Battle.Data.Difficulty));

    /// <summary>Somebody in a tale. The truer it is told, the stronger they all are, and the great stand higher.</summary>
    internal static Unit Figure(Realm realm, string id, int telling)
    {
        var times = telling + 1;
        var figure = realm.Units.CreateChallenger(id);
        figure.Scripted = true;
        figure.SetCoreStats(figure.Core.Scaled(times * 0.5f));
        figure.SetMasteryGrowth(figure.MasteryGrowth.Scaled(times * 0.5f));
        if (figure.Rank >= GameConstants.TopRank)
            figure.Rank = Math.Min(GameConstants.TopRank, (int)(figure.Rank * times * GreatSteps));

        return figure;
    }

    /// <summary>What is different in this tale is said once; after that the question mark knows it.</summary>
    private void TellRules()
    {
        if (Hint is { } rules)
            Realm.Prompts.Tip(rules, () => Battle.ResumeAtOnce());
        else
            Battle.ResumeAtOnce();
    }

    private void BringFoes()
    {
        while (Foes.DeployUpTo(animate: true, people.AtOnce) is not null)
        {
        }
    }

    private void Talk(string script, Action? dismissed = null)
    {
        var cast = Voices;
        cast.Add("hero", Realm.Hero.Id);
        cast.Add("ladle", FigureIds.OddLadle);
        Realm.Dialogue.AddTalk(script, cast, dismissed);
    }
}
