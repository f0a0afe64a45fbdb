using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Old Lakebottom, who would like to be left alone. The hero may bring friends; he is that large.</summary>
public sealed class GiantChallenge(BattleController battle) : ChallengeScript(battle)
{
    private const string Lakebottom = "unit.old-lakebottom";
    private const int FriendsARound = 2;

    internal static TaleCast People { get; } = new(1, [Lakebottom]);

    protected override Cast Voices => new() { { "giant", Lakebottom } };

    protected override string Opening => TaleTexts.LakebottomOpening;

    protected override string OpeningAgain => TaleTexts.LakebottomAgain;

    protected override string Epilogue => TaleTexts.LakebottomEnding;

    /// <summary>He has never needed more than his hands.</summary>
    public override List<Item>? GearFor(Unit unit) => unit.TemplateId == Lakebottom ? [] : null;

    public override void OnDeploy()
    {
        for (var i = 0; i < FriendsARound; i++)
            Battle.HeroSide.DeployUpTo(animate: true, GameConstants.FieldLimitPerSide);

        base.OnDeploy();
    }
}
