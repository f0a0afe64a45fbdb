using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>What the teaching of its faction does for one unit in a fight.</summary>
public sealed class TraitEffect(BattleUnit bearer)
{
    /// <summary>Uses may fail more often one by one, but never below this.</summary>
    private const int LeastChance = 30;

    private FactionTrait? Trait => bearer.Unit.FactionTrait;

    private FactionTraitKind Kind => Trait?.Kind ?? FactionTraitKind.None;

    /// <summary>Evasion that the Reed gathers from hit to hit.</summary>
    public float Evasion => Kind == FactionTraitKind.AshenReed ? Trait!.Accumulated : 0;

    /// <summary>Defence that the Needle's own defence takes off the other's.</summary>
    public int Penetration => Kind == FactionTraitKind.WinterNeedle ? (int)(Trait!.PrimaryRatio * bearer.Defence) : 0;

    /// <summary>A blow of the bearer, before anything softens it.</summary>
    public int AdjustOutgoing(int damage, bool critical) => Kind switch
    {
        FactionTraitKind.PatientClay => (int)((((1 - bearer.HpRatio) * Trait!.PrimaryRatio) + 1) * damage),
        FactionTraitKind.CopperToll => (int)(((critical ? Trait!.SecondaryRatio : Trait!.PrimaryRatio) * bearer.Spirit) + damage),
        _ => damage,
    };

    /// <summary>A blow on its way to the bearer.</summary>
    public int AdjustIncoming(BattleUnit? attacker, int damage) => Kind switch
    {
        FactionTraitKind.PatientClay => (int)((1 - ((1 - bearer.HpRatio) * Trait!.SecondaryRatio)) * damage),
        FactionTraitKind.Unlit when attacker is not null => Snuff(attacker, damage),
        _ => damage,
    };

    /// <summary>A change of the bearer's hit points, losses being negative.</summary>
    public int AdjustHpChange(int change, BattleUnit? source)
    {
        if (change >= 0)
            return change;

        return Kind switch
        {
            FactionTraitKind.QuietLedger => Audit(change),
            FactionTraitKind.WinterNeedle when Trait!.IsAdvanced => HoldTheSeam(change),
            FactionTraitKind.BorrowedFire when source is not null => WarmUp(change, source),
            FactionTraitKind.OldSlippers => GetUpOnce(change),
            _ => change,
        };
    }

    /// <summary>
    /// The bearer reaches its target. The Drum's first blow carries part of its own health and halves the other's
    /// defence; one taught in full also strikes past tempers with a maul. Answers what the blow gains.
    /// </summary>
    public int Arrive()
    {
        if (Kind != FactionTraitKind.RollingDrum)
            return 0;

        var hasCharge = TakeCharge();
        bearer.IsPiercing = hasCharge;
        bearer.SkipsFirstSlot = hasCharge && Trait!.IsAdvanced && bearer.Weapon?.Kind == ItemKind.Maul;
        return hasCharge ? (int)(Trait!.PrimaryRatio * bearer.MaxHp) : 0;
    }

    /// <summary>Defence that a sabre of the Toll takes off the other's in place of its usual penetration; none for all others.</summary>
    public int? SabrePenetration(BattleUnit target) =>
        Kind == FactionTraitKind.CopperToll && Trait!.IsAdvanced && bearer.Weapon?.Kind == ItemKind.Sabre
            ? (int)(Trait.TertiaryRatio * Math.Abs(bearer.Spirit - target.Spirit))
            : null;

    /// <summary>Whether this blow of the bearer finds the gap beside the other's shield.</summary>
    public bool PassesShield() => Kind == FactionTraitKind.AshenReed && Rolls(Trait!.Rate);

    /// <summary>The bearer was hit, and remembers how.</summary>
    public void AfterHit()
    {
        if (Kind == FactionTraitKind.AshenReed)
            Trait!.Accumulated += Trait.PrimaryRatio * bearer.Agility;
    }

    /// <summary>The bearer evaded; the Reed takes some of the other's defence along.</summary>
    public void AfterDodge(BattleUnit attacker)
    {
        if (Kind != FactionTraitKind.AshenReed)
            return;

        var taken = (int)(Trait!.SecondaryRatio * attacker.Defence);
        bearer.AddAttack(taken / 2);
        bearer.AddAgility(taken / 2);
        attacker.AddDefence(-taken);
        Trait.Accumulated = 0;
        Tell(BattleSkillTexts.TraitAshenReed);
    }

    /// <summary>The bearer was struck; the Hive may take lost health back from whoever did it.</summary>
    public void AfterStruck(BattleUnit attacker)
    {
        if (Kind != FactionTraitKind.SaffronHive || Trait!.ChargesLeft < 1 || !Rolls(Trait.PrimaryPercent))
            return;

        TakeCharge();
        var nectar = (int)(Trait.SecondaryRatio * bearer.LostHp);
        attacker.ChangeHp(-nectar, bearer);
        bearer.ChangeHp(nectar);
        Tell(BattleSkillTexts.TraitSaffronHive);
    }

    /// <summary>A strong blow is softened and costs its striker attack, less surely each time.</summary>
    private int Snuff(BattleUnit attacker, int damage)
    {
        var cap = (int)(Trait!.PrimaryRatio * attacker.Attack);
        if (cap >= damage || Trait.ChargesLeft < 1 || !Rolls(ChanceAfterUse(10)))
            return damage;

        TakeCharge();
        bearer.AddAttack(Trait.Amount);
        attacker.AddAttack(-Trait.Amount);
        Tell(BattleSkillTexts.TraitUnlit);
        return cap;
    }

    /// <summary>A heavy loss is cut down to size, and what was cut off is put to use.</summary>
    private int Audit(int change)
    {
        var cap = (int)(Trait!.PrimaryRatio * bearer.MaxHp);
        if (-change <= cap || Trait.ChargesLeft < 1 || !Rolls(ChanceAfterUse(Trait.Rate)))
            return change;

        TakeCharge();
        var gain = (int)(Trait.SecondaryRatio * ((-change - cap) / 4));
        bearer.AddAttack(gain);
        bearer.AddDefence(gain);
        bearer.AddAgility(gain);
        bearer.AddSpirit(gain);
        Tell(string.Format(BattleSkillTexts.TraitQuietLedger, gain));
        return -cap;
    }

    /// <summary>A blow that would fell the bearer takes no more than a share of its weakest attribute.</summary>
    private int HoldTheSeam(int change)
    {
        var cap = (int)(Trait!.SecondaryRatio * bearer.Unit.WeakestAttribute);
        if (-change <= cap || -change < bearer.Hp)
            return change;

        Tell(BattleSkillTexts.TraitWinterNeedle);
        return -cap;
    }

    /// <summary>The blow of somebody healthier may heal.</summary>
    private int WarmUp(int change, BattleUnit source)
    {
        if (bearer.Hp >= source.Hp || !Rolls(Trait!.Rate))
            return change;

        Tell(BattleSkillTexts.TraitBorrowedFire);
        bearer.ChangeHp((int)(Trait.PrimaryRatio * -change));
        return 0;
    }

    /// <summary>The first loss of a fight makes the bearer stronger. If it would have been the last, it heals instead.</summary>
    private int GetUpOnce(int change)
    {
        if (!TakeCharge())
            return change;

        var gain = (int)(Trait!.PrimaryRatio * -change);
        bearer.AddAttack(gain);
        bearer.AddDefence(gain);
        Tell(string.Format(BattleSkillTexts.TraitOldSlippers, gain));
        if (-change < bearer.Hp)
            return change;

        bearer.ChangeHp((int)(Trait.SecondaryRatio * -change));
        Tell(BattleSkillTexts.TraitOldSlippersRise);
        return 0;
    }

    private bool TakeCharge()
    {
        if (Trait!.ChargesLeft < 1)
            return false;

        Trait.ChargesLeft--;
        return true;
    }

    private int ChanceAfterUse(int step) => Math.Max(LeastChance, 100 - (step * (Trait!.Charges - Trait.ChargesLeft)));

    private bool Rolls(int chance) => bearer.Battle.Random.Percent() < chance;

    private void Tell(string text) => bearer.ShowText(text, TextTone.Heal);
}
