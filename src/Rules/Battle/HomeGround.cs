using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>What those who defend their own ground have ahead of their guests.</summary>
public sealed class HomeGround
{
    public const int FullPoints = 400;

    /// <summary>With the arts of the faction that defends it.</summary>
    /// <param name="faction">Whose ground it is.</param>
    /// <param name="hostSide">Side tag of those who defend it.</param>
    public HomeGround(string? faction, string hostSide)
    {
        HostSide = hostSide;
        switch (faction)
        {
            case FactionIds.SaffronHive or FactionIds.Outcasts:
                RoundDrain = 1;
                break;
            case FactionIds.WinterNeedle or FactionIds.Founded:
                OthersUnguarded = true;
                break;
            case FactionIds.PatientClay:
                ChargeCut = 0.7f;
                break;
            case FactionIds.CopperToll:
                ActionSkillCut = BattleSkillCut = 60;
                break;
            case FactionIds.QuietLedger:
                ActionSkillCut = BattleSkillCut = 70;
                break;
            case FactionIds.AshenReed:
                StatusPerRound = 3;
                break;
            case FactionIds.RollingDrum:
                RoundStrike = 0.8f;
                break;
        }
    }

    /// <summary>What strikes the guests, by name.</summary>
    public string Cause { get; init; } = BattleTexts.TheBreathStone;

    /// <summary>Side tag of the hosts.</summary>
    public string HostSide { get; }

    /// <summary>Guests cannot gather more action points.</summary>
    public int PointCap { get; set; } = FullPoints;

    /// <summary>Percent of their level that the moves of guests lose.</summary>
    public int ActionSkillCut { get; set; }

    /// <summary>The same for their tempers and habits.</summary>
    public int BattleSkillCut { get; set; }

    /// <summary>Share that the skills of guests lose in charge.</summary>
    public float ChargeCut { get; set; }

    /// <summary>Guests are struck as if pierced.</summary>
    public bool OthersUnguarded { get; set; }

    /// <summary>Share of the damage that hosts do not take.</summary>
    public float HostGuard { get; set; }

    /// <summary>Share that the blows of hosts gain.</summary>
    public float HostPower { get; set; }

    /// <summary>Each round every guest takes this share of the hosts' attack.</summary>
    public float RoundStrike { get; set; }

    /// <summary>Each round every guest takes this share of the hosts' health, and a tenth of it heals them.</summary>
    public float RoundDrain { get; set; }

    /// <summary>Each round every guest is poisoned and weakened by so much more.</summary>
    public int StatusPerRound { get; set; }

    /// <summary>What the ground of a faction does to its guests, in words.</summary>
    public static string ArtOf(string? faction) => faction switch
    {
        FactionIds.SaffronHive or FactionIds.Outcasts => SeatTexts.GroundHive,
        FactionIds.WinterNeedle or FactionIds.Founded => SeatTexts.GroundNeedle,
        FactionIds.PatientClay => SeatTexts.GroundClay,
        FactionIds.CopperToll => SeatTexts.GroundToll,
        FactionIds.QuietLedger => SeatTexts.GroundLedger,
        FactionIds.AshenReed => SeatTexts.GroundReed,
        FactionIds.RollingDrum => SeatTexts.GroundDrum,
        _ => SeatTexts.GroundCrows,
    };

    /// <summary>Everyone for himself is nobody's host, so the whole tag must fit.</summary>
    public bool IsHost(BattleUnit unit) => unit.SideTag == HostSide;

    internal void BeginRound(BattleController battle)
    {
        var living = battle.Units.Where(unit => !unit.IsDown && !unit.Unit.IsObject).ToArray();
        var hosts = living.Where(IsHost).ToArray();
        var guests = living.Except(hosts).ToArray();
        if (StatusPerRound > 0)
            Sicken(guests);
        if (RoundDrain > 0)
            Drain(hosts, guests);
        if (RoundStrike > 0)
            Strike(guests, (int)(RoundStrike * hosts.Sum(host => host.Attack)), HitSource.Ranged);
    }

    private void Sicken(BattleUnit[] guests)
    {
        foreach (var guest in guests)
        {
            guest.Status.InflictPoison(StatusPerRound, stacks: true);
            guest.Status.InflictWeakness(StatusPerRound, stacks: true);
        }
    }

    private void Drain(BattleUnit[] hosts, BattleUnit[] guests)
    {
        var drained = (int)(RoundDrain * hosts.Sum(host => host.MaxHp));
        foreach (var host in hosts)
            host.ChangeHp(drained / 10);

        Strike(guests, drained, HitSource.Splash);
    }

    private void Strike(BattleUnit[] guests, int force, HitSource source)
    {
        foreach (var guest in guests)
        {
            guest.TakeHit(null, force, source: source, cause: Cause);
            guest.Battle.Tell(new BattleEvent.EffectShown(guest, BattleEffect.GroundStruck));
        }
    }
}
