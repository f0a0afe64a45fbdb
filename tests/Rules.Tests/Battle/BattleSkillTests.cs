using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;
using static Mistvale.Skills.SkillId;

namespace Mistvale.Tests.Battle;

/// <summary>
/// Each temper and habit by the one thing that it alone does, at level 1. The bearer has lost 2000 of 4000 hit points,
/// its attack is 400, its defence 250, its agility 300 and its spirit 200; the foe has lost 1000 of 3000 and has 500,
/// 200, 150 and 100. They stand 300 paces apart.
/// </summary>
public class BattleSkillTests
{
    private static readonly Action<SmallField> Nothing = _ => { };

    /// <summary>What becomes of the bearer's blow of 1000 at close quarters in round 3.</summary>
    public static TheoryData<SkillId, Action<SmallField>, int> Dealt => new()
    {
        { CalmWhenBleeding, Nothing, 1220 },
        { CheeredByBadNews, Nothing, 1080 },
        { InNoHurryAtAll, Nothing, 1090 },
        { SulksBetweenStorms, Nothing, 1015 },
        { SulksBetweenStorms, field => field.Round = 4, 1000 },
        { FondOfYouFromAfar, Nothing, 1021 },
        { CorneredBadger, Nothing, 1100 },
        { SmallButStubborn, Nothing, 1065 },
        { SmallButStubborn, field => field.Foe.AddAttack(-200), 1000 },
        { ProudOfAThickCoat, Nothing, 1120 },
        { ProudOfAThickCoat, field => field.Foe.AddDefence(100), 1000 },
        { SniffsOutWeakness, field => field.Foe.Status.InflictWeakness(4, stacks: false), 1200 },
        { SoftOnTheirOwnKind, Nothing, 270 },
        { SoftOnTheirOwnKind, field => field.Foe.Unit.Gender = Gender.Woman, 1240 },
        { SoftOnTheirOwnKind, field => field.Foe.Unit.Kind = UnitKind.Beast, 1000 },
    };

    /// <summary>What becomes of the foe's blow of 1000 in round 4, before defence.</summary>
    public static TheoryData<SkillId, Action<SmallField>, int> Taken => new()
    {
        { CalmWhenBleeding, Nothing, 820 },
        { CalmWhenBleeding, field => field.Bearer.ChangeHp(-1999), 641 },
        { ChangeableMood, Nothing, 968 },
        { ChangeableMood, field => field.Round = 5, 1000 },
        { NeedsALittleRoom, Nothing, 670 },
        { DoesNotHearShouting, field => field.Bearer.ChangeHp(2000), 911 },
        { DoesNotHearShouting, Nothing, 851 },
        { YawnsAndOthersFollow, Nothing, 895 },
        { OpensAllTheCurtains, Nothing, 895 },
    };

    /// <summary>What is left of a loss of 1000 when the dice are kind.</summary>
    public static TheoryData<SkillId, Action<SmallField>, int> Lost => new()
    {
        { LetsTheBathRunOver, Nothing, -250 },
        { SmilesAtTheHardOnes, Nothing, -250 },
        { NeverFallsEmptyHanded, Nothing, -790 },
        { WearsAllTheWaistcoats, Nothing, -760 },
        { WasExpectingYou, Nothing, -900 },
        { GarglesBeforeBreakfast, Nothing, -958 },
        { HasNotSneezedInYears, Nothing, -895 },
    };
}
