using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>The practice yard: a straw man and a few hints. Nothing can go wrong, and the clock stands.</summary>
public sealed class GuidedBattleScript(BattleController battle) : BattleScript(battle)
{
    private const string StrawMan = "unit.straw-man";

    /// <summary>Enough for a handful of blows, and nobody misses the first one of his life.</summary>
    private const int Straw = 850;
    private const int SureHand = 500;

    /// <summary>What is told from round to round, once the straw man has felt a blow.</summary>
    private readonly Queue<int> hints = new([4, 5, 2]);

    private BattleSide? opponents;
    private bool isWelcomed;

    public override bool HoldsClock => true;

    public override void OnSetUp(BattleData data)
    {
        Realm.Hero.HpLocked = true;
        var straw = Realm.Units.Create(StrawMan);
        straw.SetCoreStats(straw.Core with { MaxHp = Straw });
        data.AddTeam([straw]);
    }

    public override bool OnStart(BattleData data)
    {
        opponents = Battle.Sides[^1];
        Realm.Dialogue.AddLine(null, BattleTexts.PracticeWelcome);
        Realm.Dialogue.AddLine(null, BattleTexts.PracticeMove, () =>
        {
            isWelcomed = true;
            Battle.Tell(new BattleEvent.HintShown(1));
            Battle.Resume();
        });
        Realm.Dialogue.Show();
        return true;
    }

    /// <summary>The straw man comes in as soon as the hero has had a turn to look around.</summary>
    public override void OnRoundStart()
    {
        if (!isWelcomed || opponents is not { Reserve.Count: > 0 })
        {
            if (Battle.Units.Exists(unit => !unit.IsHero && unit.Hp < unit.MaxHp) && hints.TryDequeue(out var hint))
                Battle.Tell(new BattleEvent.HintShown(hint));

            return;
        }

        Battle.HeroUnit!.AddAccuracy(SureHand);
        Battle.Tell(new BattleEvent.HintShown(2));
        opponents.DeployNext(animate: true, area: Battle.Field.EntryArea);
    }

    public override void OnUnitFallen(BattleUnit unit)
    {
        if (!unit.IsHero)
            Battle.Tell(new BattleEvent.HintShown(3));
    }

    public override void OnEnd() => Realm.Hero.HpLocked = false;
}
