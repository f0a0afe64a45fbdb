using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// At the seat of a faction, nobody fights until somebody starts: the hero for a rank or for sport, or the house when
/// it finds him where he had no business to be.
/// </summary>
public sealed class FactionHomeMode(BattleController battle) : BattleMode(battle)
{
    private const float LessonOfABout = 0.3f;

    /// <summary>Rounds after which everybody would like to go home.</summary>
    private const int LongestFight = 100;

    private readonly StolenSkill stolen = new(battle.Realm);
    private HallFight? fight;
    private int fightBegan;
    private HallFight? settled;
    private int herbs;
    private bool wasFoundVisiting;
    private bool wasFoundTraining;

    /// <summary>What the hero has learnt here by watching, and has yet to take home.</summary>
    public Skill? Prize { get; private set; }

    public override bool IsDecided => fight?.IsWon ?? base.IsDecided;

    /// <summary>A rank is worth coming back for; a bout in the yard is only a bout.</summary>
    public override string? Stake => fight is { IsForRank: true } ? RankFight.StakeAt(Battle.Data.PlaceId) : null;

    public override bool HoldsClock => fight is { IsForRank: true };

    /// <summary>After a friendly fight there is soup, and the visit goes on.</summary>
    public override bool GoesOnAfterDefeat => settled?.LostText is not null;

    /// <summary>The house has not minded a visit yet, and has people to spare.</summary>
    public bool MayBeFoundVisiting => !wasFoundVisiting && fight is null;

    /// <summary>The same for whoever uses its yard.</summary>
    public bool MayBeFoundTraining => !wasFoundTraining && fight is null;

    public override void OnMessage(Message message)
    {
        if (fight is not null)
            return;

        switch (message)
        {
            case StartPromotionBrawl brawl:
                Begin(new PromotionBrawl(Battle, brawl.Opponents));
                break;
            case StartFinalPromotion chair:
                Begin(new ChairFight(Battle, chair.Opponents));
                break;
            case ChallengeUnit bout:
                Begin(new Bout(Battle, bout.Opponent));
                break;
            case StartHandicapDuel bout:
                Begin(new HandicapBout(Battle, bout.Opponent, bout.MissingHealth, Begin));
                break;
            case RaidVisit raid:
                wasFoundVisiting = true;
                Begin(new GuardRaid(Battle, raid.Guards, HallTexts.FoundVisiting));
                break;
            case AmbushTraining raid:
                wasFoundTraining = true;
                Begin(new GuardRaid(Battle, raid.Guards, HallTexts.FoundTraining));
                break;
            case InsightGained insight:
                Prize = insight.Skill;
                if (insight.Noticed)
                    Begin(new PrizeGuards(Battle, insight.Tier));
                else
                    stolen.Secure(insight.Skill);

                break;
        }
    }

    /// <summary>One of the Unlit hears first what he can take from those whom he beats here.</summary>
    public override bool OnStart(BattleData data)
    {
        if (!Realm.IsHeroOutcast)
            return false;

        var share = (int)(FactionRegistry.StrongAbsorbShare * 100);
        Realm.Dialogue.AddTalk(string.Format(HallTexts.OutcastVisit, share), [], () => Battle.Resume());
        Realm.Dialogue.Show();
        return true;
    }

    public override void OnDeploy() => fight?.Deploy();

    public override bool HoldsEverybody => fight?.WhyNotLeave is not null;

    public override bool OnLeaveRequest()
    {
        if (fight?.WhyNotLeave is not { } reason)
            return false;

        if (Battle.Round > fightBegan + LongestFight)
        {
            fight.CallOff();
            fight = null;
            return false;
        }

        Realm.Prompts.Tip(reason);
        return true;
    }

    protected override void OnWon()
    {
        (settled, fight) = (fight, null);
        settled?.Win();
        if (Prize is not null)
            stolen.Secure(Prize);
    }

    protected override void TellVictory() => settled?.TellVictory();

    /// <summary>Everybody who stood against him goes, and nobody mentions it.</summary>
    protected override void OnLost(int healing)
    {
        (settled, fight) = (fight, null);
        if (settled is not { LostText: not null })
        {
            stolen.Forget();
            if (Prize is not null)
                Realm.Prompts.Tip(string.Format(HallTexts.NotesLost, Prize.Name));

            return;
        }

        herbs = Realm.Progress.Stocks.TakeOnCredit(Stock.Herbs, healing / 3);
    }

    protected override void TellDefeat()
    {
        settled!.CallOff();
        Realm.Prompts.Tip(herbs == 0 ? settled.LostText! : string.Format(HallTexts.WrappedUp, settled.LostText, Realm.Catalogues.Items.TextOf(new Portion(Stock.Herbs, herbs))));
    }

    public override void OnEnd()
    {
        if (Battle.IsHeroDown)
            return;

        if (Prize is not null)
            stolen.Secure(Prize);

        stolen.TakeHome();
    }

    protected override bool IsCredited(BattleUnit fallen, BattleUnit hero) => fight is not { IsForRank: true } && base.IsCredited(fallen, hero);

    protected override int ExperienceFor(BattleUnit unit) =>
        fight is Bout bout && bout.IsAgainst(unit) ? (int)(LessonOfABout * base.ExperienceFor(unit)) : base.ExperienceFor(unit);

    private void Begin(HallFight begun)
    {
        fight = begun;
        fightBegan = Battle.Round;
        begun.Begin();
    }
}
