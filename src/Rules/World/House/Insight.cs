using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// The hero watches another hall at practice, and now and then understands what he sees. Each step is a tick of
/// the world's clock. The tier decides how fine the skills are, and how closely he has to stand.
/// </summary>
public sealed class Insight
{
    private const int Tiers = 3;
    private const int ProgressPerStep = 2;
    private const int Complete = 101;
    private const float SlipsPerGrade = 40;

    private readonly Realm realm;
    private readonly IReadOnlyList<SkillId> taught;
    private readonly RandomSource random;
    private int progress;
    private bool isAsking;

    /// <summary>Begins to watch at the seat where the hero is.</summary>
    public Insight(Realm realm, int tier)
    {
        this.realm = realm;
        Tier = tier;
        var place = realm.Progress.CurrentPlace!;
        taught = realm.Factions.FindFaction(place)?.Library ?? [];
        random = realm.PlaceRandom(place, tier * ((realm.Progress.Calendar.TicksElapsed / GameConstants.TicksPerDay) + 20));
    }

    public int Tier { get; }

    /// <summary>What was to be seen, line by line.</summary>
    public List<string> Log { get; } = [];

    public bool IsOver { get; private set; }

    private bool IsOutsider => realm.IsHeroFounder || realm.IsHeroOutcast;

    public void Step()
    {
        if (IsOver || isAsking)
            return;

        realm.AdvanceTick();
        progress += ProgressPerStep;
        Log.Add(HouseTexts.InsightWaits);
        if (random.Next(101) > 90 && taught.Count > 0)
            Glimpse(random.Pick(TaughtInTier())!);

        if (progress < Complete || isAsking || IsOver)
            return;

        Leave();
        realm.Prompts.Tip(HouseTexts.InsightOver);
    }

    public void Leave() => IsOver = true;

    /// <summary>A third of what is taught, the finer the higher the tier. Small halls show all they have.</summary>
    private IReadOnlyList<SkillId> TaughtInTier()
    {
        var third = taught.Count / Tiers;
        return third == 0 ? taught : [.. taught.Skip(third * (Tier - 1)).Take(Tier == Tiers ? int.MaxValue : third)];
    }

    private void Glimpse(SkillId id)
    {
        var skill = realm.Catalogues.Skills.MakeSkill(id);
        if (realm.Factions.PlayerFaction?.Library.Contains(id) == true)
        {
            Log.Add(string.Format(HouseTexts.InsightKnown, skill.Name));
            return;
        }

        isAsking = true;
        var slips = (int)(skill.Grade * SlipsPerGrade);
        realm.Prompts.Choose(
            string.Format(HouseTexts.InsightQuestion, skill.Name, slips),
            [HouseTexts.InsightDescribe, HouseTexts.InsightLearn, HouseTexts.InsightSkip],
            answer => answer switch
            {
                0 => Describe(skill),
                1 => Learn(skill, slips),
                _ => EndQuestion(),
            });
    }

    private bool Describe(Skill skill)
    {
        realm.Prompts.Tip($"{skill.Name}\n{skill.Description}");
        return false;
    }

    private bool Learn(Skill skill, int slips)
    {
        if (!realm.Hero.Inventory.Remove(ItemIds.ReadingSlip, slips))
        {
            realm.Prompts.Tip(string.Format(HouseTexts.NoReadingSlips, slips));
            return false;
        }

        Leave();
        realm.Prompts.Tip(IsOutsider
            ? string.Format(HouseTexts.InsightLearntOutside, skill.Name, GameConstants.PrizeSkillLimit - 1 - realm.Progress.Means.PrizeSkillCount)
            : string.Format(HouseTexts.InsightLearnt, skill.Name));
        realm.Messages.Broadcast(new InsightGained(random.Next(120 - (30 * Tier)) < progress, skill, Tier));
        return EndQuestion();
    }

    private bool EndQuestion()
    {
        isAsking = false;
        return true;
    }
}
