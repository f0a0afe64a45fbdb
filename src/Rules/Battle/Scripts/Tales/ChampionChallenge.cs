using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The Same Man Thrice. He comes out in rounds 1, 4 and 8, whether he has been beaten yet or not.</summary>
public sealed class ChampionChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string SameMan = "unit.same-man";
    private const int RoundsBetween = 4;

    public override string Hint => TaleTexts.SameManHint;

    internal static TaleCast People { get; } = new(3, [SameMan, SameMan, SameMan]) { IsStaggered = true };

    protected override Cast Voices => new() { { "man", SameMan } };

    protected override string Opening => TaleTexts.SameManOpening;

    protected override string OpeningAgain => TaleTexts.SameManAgain;

    protected override string Epilogue => TaleTexts.SameManEnding;

    /// <summary>He has nothing but his hands, and the coat.</summary>
    public override List<Item>? GearFor(Unit unit) => unit.TemplateId == SameMan ? [] : null;

    public override void OnDeploy()
    {
        if (Battle.Round == 1 || Battle.Round % RoundsBetween == 0)
            Foes.DeployUpTo(animate: true, People.AtOnce);
    }

    /// <summary>Nobody drinks near the coat.</summary>
    protected override void OnOpened() => Battle.RemediesAllowed = false;
}
