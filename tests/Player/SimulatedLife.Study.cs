using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Player;

/// <content>What he learns, how far he takes it, and what of it he carries into fights.</content>
public sealed partial class SimulatedLife
{
    private const int MostSteps = 20;

    /// <summary>What helps in every fight comes first, then what teaches sooner.</summary>
    internal static int WorthOf(BonusKind talent) => talent switch
    {
        BonusKind.AllDamage or BonusKind.Toughness => 3,
        BonusKind.DefeatExperience or BonusKind.CheaperSkills => 2,
        BonusKind.GoodsRewards or BonusKind.LoreRewards or BonusKind.BeastDamage => 1,
        _ => 0,
    };

    /// <summary>Once a month he may change.</summary>
    private void ChangeTalents()
    {
        var draw = new TalentDraw(life);
        var (poorest, best) = (draw.Own.MinBy(talent => WorthOf(talent.Kind)), draw.Offers.MaxBy(WorthOf));
        if (poorest is not null && WorthOf(best) > WorthOf(poorest.Kind))
            draw.Swap(poorest, best);
        else
            draw.Finish();
    }

    /// <summary>Reads, practises what he knows, the cheapest step first, and takes the finest of it along.</summary>
    private void Study()
    {
        var pack = new HeroPack(life);
        foreach (var book in Hero.Inventory.SkillBooks.OfType<SkillBook>().Where(HeroPack.CanBeLearned).ToList())
        {
            if (pack.LearnRefusal(book) is null && life.MissingFor(HeroPack.PriceOf(book)) is null)
                pack.Learn(book);
        }

        var skills = new HeroSkills(life);
        for (var step = 0; step < MostSteps && NextStep(skills) is { } next; step++)
            skills.Raise(next);

        TakeAlong(skills, SkillCategory.Move);
        TakeAlong(skills, SkillCategory.Temper);
        TakeAlong(skills, SkillCategory.Habit);
    }

    private Skill? NextStep(HeroSkills skills) => Hero.AllLearned
        .Where(skill => skills.RaiseRefusal(skill) is null && life.MissingFor(skills.PriceOf(skill)) is null)
        .MinBy(skill => skills.PriceOf(skill).Stock is null ? 0 : skill.UpgradeCost());

    /// <summary>Moves for his own weapon before all others; then the finest.</summary>
    private void TakeAlong(HeroSkills skills, SkillCategory category)
    {
        var best = Hero.Learned[(int)category]
            .OrderByDescending(skill => category != SkillCategory.Move || (ItemKind)skill.Style == OwnWeapon || skill.Style is FightingStyle.Hand or FightingStyle.Palm)
            .ThenByDescending(skill => skill.Worth)
            .Take(Roster.Unit.SlotsOf(category))
            .ToList();
        for (var slot = 0; slot < best.Count; slot++)
        {
            var carried = Hero.Equipped[(int)category];
            if (slot >= carried.Count || carried[slot] != best[slot])
                skills.Carry(best[slot], slot);
        }
    }

    /// <summary>Takes a lesson in the own hall. Whoever has no room left forgets something plainer first.</summary>
    private bool TakeLesson()
    {
        for (var tier = 3; tier >= 1; tier--)
        {
            if (Hero.Rank < (2 * tier) - 2)
                continue;

            var lessons = new HallLessons(life, tier);
            var wanted = lessons.Offers.Where(offer => Hero.Level >= offer.RequiredLevel && Stocks.Merit >= offer.Cost).MaxBy(offer => offer.Skill.Grade);
            if (wanted is null || !MakeRoomFor(wanted.Skill))
                continue;

            lessons.Learn(wanted);
            return Hero.Knows(wanted.Skill.Id);
        }

        return false;
    }

    private bool MakeRoomFor(Skill wanted)
    {
        if (Hero.LearnedCount < Hero.SkillCapacity)
            return true;

        var skills = new HeroSkills(life);
        if (Hero.AllLearned.Where(skill => skills.ForgetRefusal(skill) is null && skill.Grade + 1 < wanted.Grade).MinBy(skill => skill.Grade) is not { } plain)
            return false;

        skills.Forget(plain);
        return true;
    }
}
