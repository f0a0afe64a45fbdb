using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>What the hero does with what he knows: carries it into fights, takes it further, forgets it.</summary>
/// <param name="owner">Somebody else whom the player chooses for: a friend on the road.</param>
public sealed class HeroSkills(Realm realm, Unit? owner = null)
{
    /// <summary>Flasks of oil that a breakthrough burns.</summary>
    private const int FlasksNeeded = 3;

    public Unit Hero => owner ?? realm.Hero;

    /// <summary>What the next level costs: lore, or oil where a breakthrough is due.</summary>
    public Portion PriceOf(Skill skill) => skill.NeedsBreakthrough
        ? new Portion(skill.BreakthroughOil!, FlasksNeeded)
        : new Portion(Stock.Lore, skill.UpgradeCost(realm.Progress.Bonuses.Total(BonusKind.CheaperSkills)));

    /// <summary>The oil that it takes after so many more levels; none where lore will do, and where there is no further level.</summary>
    public Portion? OilAfter(Skill skill, int levels)
    {
        var then = new Skill(skill.Row, skill.Level + levels);
        return then.NeedsBreakthrough && !then.IsMastered ? PriceOf(then) : null;
    }

    /// <summary>Why it can't rise now; none when only the price is left to ask. Learnings rise for anyone who pays.</summary>
    public string? RaiseRefusal(Skill skill)
    {
        if (skill.IsMastered)
            return string.Format(SkillsTexts.CannotRise, skill.Name);
        if (skill.Category == SkillCategory.Learning)
            return null;
        if (Hero.Level < skill.UpgradeLevelNeeded)
            return string.Format(SkillsTexts.NeedsLevel, skill.Name, skill.UpgradeLevelNeeded, Hero.Level);

        var potential = PotentialFor(skill);
        return potential < skill.UpgradeVigourNeeded
            ? string.Format(SkillsTexts.NeedsPotential, skill.Name, skill.UpgradeVigourNeeded, potential)
            : null;
    }

    /// <summary>Says which weapon a move waits for as long as none of its kind is in the bag; none for whatever can be used.</summary>
    public string? WeaponMissingFor(Skill skill) =>
        skill.Category != SkillCategory.Move || skill.Style is FightingStyle.Hand or FightingStyle.Palm || Hero.Inventory.Bag.Exists(item => (int)item.Kind == (int)skill.Style)
            ? null
            : string.Format(SkillsTexts.NoWeaponFor, skill.Style.Label().ToLowerInvariant());

    /// <summary>What the hero will draw when a fight begins; none where he would rather fight with his hands.</summary>
    public Weapon? InHand => FirstWeapon.Of(
        [.. Hero.Inventory.Bag.OfType<Weapon>().Where(weapon => weapon is not ThrownWeapon)],
        Hero.Equipped[(int)SkillCategory.Move],
        realm.Progress.Means.WeaponInHand,
        realm.Catalogues.Items);

    /// <summary>Says that a move doesn't go with what the hero draws first, whatever else is in the bag; none where it does.</summary>
    public string? NotInHand(Skill skill) =>
        skill.Category == SkillCategory.Move && InHand is { } first && !skill.GoesWith(first.Style)
            ? string.Format(SkillsTexts.NotInHand, first.Style.Label().ToLowerInvariant())
            : null;

    /// <summary>Asks for the price and takes the skill further: as many levels at once as the lore lasts for. A breakthrough stands alone.</summary>
    public void Raise(Skill skill)
    {
        if (realm.Refuses(RaiseRefusal(skill) ?? realm.MissingFor(PriceOf(skill))))
            return;

        if (skill.NeedsBreakthrough)
        {
            realm.Prompts.Confirm(
                SkillNotices.BeforeBreakthrough(skill, realm.Catalogues.Items.TextOf(PriceOf(skill))),
                () => Raise(skill, levels: 1));
            return;
        }

        var prices = NextPrices(skill).ToList();
        realm.Prompts.PickQuantity(
            string.Format(SkillsTexts.RaiseQuestion, skill.Name),
            prices.Count,
            levels => Raise(skill, levels),
            levels => string.Format(SkillsTexts.RaisePrice, skill.Level + levels, realm.Catalogues.Items.TextOf(new Portion(Stock.Lore, prices.Take(levels).Sum())))
                + $"\n{SkillDescription.OfRisingTo(skill.Level + levels, skill)}{StepAfter(skill, levels)}");
    }

    /// <summary>Whoever pays for the last level that lore can buy hears what the next one takes.</summary>
    private string StepAfter(Skill skill, int levels) => OilAfter(skill, levels) is { } oil
        ? "\n" + string.Format(SkillsTexts.OilNext, skill.Level + levels + 1, realm.Catalogues.Items.TextOf(oil))
        : "";

    /// <summary>
    /// Carries a skill into fights, in place of the one in that slot. A move from another slot trades places with it.
    /// Tempers and habits don't change in the middle of a fight.
    /// </summary>
    public bool Carry(Skill skill, int slot = 0)
    {
        if (skill.Category != SkillCategory.Move && realm.Refuses(realm.Scene is null ? null : SkillsTexts.NotInAFight))
            return false;

        var carried = Hero.Equipped[(int)skill.Category];
        var before = carried.IndexOf(skill);
        if (slot >= carried.Count)
        {
            if (before < 0)
                carried.Add(skill);
        }
        else
        {
            if (before >= 0)
                carried[before] = carried[slot];

            carried[slot] = skill;
        }

        Changed();
        return true;
    }

    /// <summary>Asks, and forgets a skill with everything that it gave. What is carried has to be put down first.</summary>
    public void Forget(Skill skill, Action? done = null)
    {
        if (realm.Refuses(ForgetRefusal(skill)))
            return;

        realm.Prompts.Confirm(string.Format(SkillsTexts.ForgetQuestion, skill.Name), () =>
        {
            if (realm.Refuses(ForgetRefusal(skill)))
                return;

            Hero.ForgetSkill(skill);
            Changed();
            realm.Mention(SkillNotices.Forgotten(skill, Hero.GainsBySkills));
            done?.Invoke();
        });
    }

    /// <summary>Why it can't be forgotten; none when it can.</summary>
    public string? ForgetRefusal(Skill skill) =>
        skill.Category != SkillCategory.Learning && Hero.Equipped[(int)skill.Category].Contains(skill)
            ? string.Format(SkillsTexts.ForgetInUse, skill.Name)
            : null;

    /// <summary>For a move, mastery of its weapon counts a quarter on top; thrown things are a bowman's trade.</summary>
    private int PotentialFor(Skill skill)
    {
        if (skill.Category != SkillCategory.Move)
            return Hero.Vigour;

        var mastery = skill.Style switch
        {
            FightingStyle.Hand or FightingStyle.Palm => Hero.MasteryAverage,
            FightingStyle.Dart => Hero.BowMastery,
            _ => Hero.Mastery(skill.Style),
        };
        return (int)((1 + (0.25f * mastery)) * Hero.Vigour);
    }

    private void Raise(Skill skill, int levels)
    {
        var (level, sets) = (skill.Level, skill.BonusSets);
        while (skill.Level < level + levels && !realm.Refuses(RaiseRefusal(skill)) && realm.Pay(PriceOf(skill)))
            Hero.Gain(() => Hero.RaiseSkill(skill));

        if (skill.Level == level)
            return;

        Changed();
        realm.Mention(SkillNotices.Raised(skill, sets));
    }

    /// <summary>Lore for one level after the other, until there is no more of it or something else is asked for.</summary>
    private IEnumerable<int> NextPrices(Skill skill)
    {
        var lore = realm.Progress.Stocks.Lore;
        for (var next = new Skill(skill.Row, skill.Level); !next.NeedsBreakthrough && RaiseRefusal(next) is null; next.Level++)
        {
            var price = PriceOf(next).Count;
            lore -= price;
            if (lore < 0)
                yield break;

            yield return price;
        }
    }

    private void Changed()
    {
        realm.SaveSoon();
        realm.Messages.Broadcast(new HeroChanged(Hero));
        realm.Messages.Broadcast(new HeroValuesChanged());
    }
}
