/*
 * Checks what a defended hall does to guests and hosts. The host is a foe on the test field, and
 * each test declares that foe's side the defender of some faction's ground, then starts rounds or
 * compares values on both sides.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.Tests.Battle;

/// <summary>Whoever defends a hall knows it better.</summary>
public sealed class HomeGroundTests
{
    private readonly TestField field = new();
    /// <summary>
    /// Made in the constructor, so each case gets its own unwounded host at 10000.
    /// </summary>
    private readonly BattleUnit host;

    public HomeGroundTests() => host = this.field.AddFoe(TestField.Knowing(TestField.Somebody(hp: 10000), SkillId.ShutTheGate, level: 10));

    [Theory]
    [InlineData(FactionIds.RollingDrum, 0)]
    [InlineData(FactionIds.SaffronHive, 1000)]
    public void EachRoundTheGuestsPay(string faction, int healed)
    {
        // Without a wound there would be no room for healing to show. Where the ground heals, 5000
        // becomes 6000.
        host.ChangeHp(-5000);
        Defend(faction).BeginRound(field.Battle);

        Assert.True(field.Hero.HpRatio < 1);
        Assert.Equal(5000 + healed, host.Hp);
    }

    [Fact]
    public void OnTheReedsGroundGuestsSicken()
    {
        var ground = Defend(FactionIds.AshenReed);
        ground.BeginRound(field.Battle);
        ground.BeginRound(field.Battle);

        // These are the strengths after two rounds, not one.
        Assert.Equal((6, 6), (field.Hero.Status.Poison.Strength, field.Hero.Status.Weakness.Strength));
        Assert.Equal(0, host.Status.NegativeTotal);
    }

    [Theory]
    [InlineData(FactionIds.CopperToll, 3)]
    [InlineData(FactionIds.QuietLedger, 3)]
    [InlineData(FactionIds.PatientClay, 10)]
    public void GuestsForgetMostOfTheirArts(string faction, int level)
    {
        var guest = field.AddFriend(TestField.Knowing(TestField.Somebody(), SkillId.ShutTheGate, level: 10));
        Defend(faction);

        Assert.Equal(level, guest.Moves[0].EffectiveLevel);
        Assert.Equal(10, host.Moves[0].EffectiveLevel);
    }

    [Fact]
    public void HostsAreGuardedAndStrong()
    {
        // Measured before the ground exists, as the yardstick for the guarded blow.
        var before = host.TakeHit(null, 1000, source: HitSource.Splash);
        Defend(FactionIds.WinterNeedle).HostGuard = 0.5f;
        // The tolerance of 1 allows for rounding when the damage is halved.
        Assert.Equal(before / 2f, host.TakeHit(null, 1000, source: HitSource.Splash), 1f);
    }

    /// <summary>
    /// Puts the ground into the battle and returns the same object, so a test can begin rounds on
    /// it or change it.
    /// </summary>
    private HomeGround Defend(string faction) => field.Battle.HomeGround = new HomeGround(faction, host.SideTag);
}
