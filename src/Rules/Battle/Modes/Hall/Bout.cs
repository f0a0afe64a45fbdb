/*
 * Sets a single bystander against the hero during a visit: Begin places him, IsWon watches him
 * alone, and Win or CallOff closes the bout.
 */
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>The hero has called a bystander out.</summary>
internal sealed class Bout(BattleController battle, Unit opponent) : HallFight(battle)
{
    private const string Tag = "bout";

    private BattleUnit? called;

    public override string WhyNotLeave => HallTexts.NoLeaveBout;

    public override string LostText => HallTexts.LostBout;

    public bool IsAgainst(BattleUnit unit) => unit == called;

    public override void Begin()
    {
        Battle.Turns.BreakOff();
        called = Battle.HeroSide.PlaceExtraUnit(opponent, Tag);
    }

    public override void Deploy()
    {
    }

    /// <summary>
    /// Side stays null in a bout, so the inherited test would never come true.
    /// </summary>
    public override bool IsWon => called is { IsDown: true };

    public override void Win()
    {
        Battle.HeroUnit!.Restore();
        Realm.Events.ReportBout(opponent);
    }

    /// <summary>
    /// The inherited version would do nothing without a Side; he was placed through the hero's side
    /// and is withdrawn from there.
    /// </summary>
    public override void CallOff()
    {
        if (called is not null)
            Battle.HeroSide.Withdraw(called);
    }
}
