using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// The hero watches another hall at practice, and now and then understands what he sees.
/// The tier decides how fine the skills are, and how closely he has to stand.
/// </summary>
public sealed class Insight : Pastime
{
    /// <summary>Whoever has no hall among the seven learns no more than so many by watching.</summary>
    public const int MostOfAnOutsider = 5;

    private const int Tiers = 3;
    private const int ProgressPerStep = 2;
    private const int Complete = 101;
    private const float SlipsPerGrade = 40;

    private readonly IReadOnlyList<SkillId> taught;
    private readonly RandomSource random;
    private int progress;

    /// <summary>Begins to watch at the seat where the hero is.</summary>
    public Insight(Realm realm, int tier)
        : base(realm)
    {
        Tier = tier;
        var place = realm.Progress.CurrentPlace!;
        taught = realm.Factions.FindFaction(place)?.Library ?? [];
        random = realm.PlaceRandom(place, tier * ((realm.Progress.Calendar.TicksElapsed / GameConstants.TicksPerDay) + 20));
    }

    public int Tier { get; }

    /// <summary>The nearer he stands, the sooner somebody looks up; and the longer he has stood there.</summary>
    private int DiceToBeSeen => 120 - (30 * Tier);

    public override (string Text, float Share) Outlook
    {
        get
        {
            var left = Math.Max(0, Complete - progress);
            return (string.Format(HouseTexts.PracticeLeft, Calendar.DurationText((left + 1) / ProgressPerStep)), 1 - ((float)left / Complete));
        }
    }

    protected override void SpendHour()
    {
        if (progress >= Complete)
        {
            End(HouseTexts.InsightOver);
            return;
        }

        PassHour();
        progress += ProgressPerStep;
        if (random.Next(101) > 90 && taught.Count > 0)
            Glimpse(random.Pick(TaughtInTier())!);
        else
            Tell(Realm.Wording.OneOf(HouseTexts.InsightWaits));
    }

    /// <summary>A third of what is taught, the finer the higher the tier. Small halls show all they have.</summary>
    private IReadOnlyList<SkillId> TaughtInTier()
    {
        var third = taught.Count / Tiers;
        return third == 0 ? taught : [.. taught.Skip(third * (Tier - 1)).Take(Tier == Tiers ? int.MaxValue : third)];
    }

    private void Glimpse(SkillId id)
    {
        var skill = Realm.Catalogues.Skills.MakeSkill(id);
        if (IsOldNews(id))
        {
            Tell(Realm.Wording.OneOf(HouseTexts.InsightKnown), skill.Name);
            return;
        }

        Tell(HouseTexts.InsightSees, skill.Name);
        var slips = (int)(skill.Grade * SlipsPerGrade);
        Realm.Prompts.Choose(
            string.Format(HouseTexts.InsightQuestion, skill.Name, slips, Realm.Held(new Portion(ItemIds.ReadingSlip, slips)), Math.Min(100, 100 * progress / DiceToBeSeen)),
            [HouseTexts.InsightDescribe, HouseTexts.InsightLearn, HouseTexts.InsightSkip],
            leave: 2,
            chosen: answer => answer switch
            {
                0 => Describe(skill),
                1 => Learn(skill, slips),
                _ => true,
            });
    }

    /// <summary>His hall teaches it already; or he has none that could learn it, and knows it himself.</summary>
    private bool IsOldNews(SkillId id) =>
        Realm.Factions.PlayerFaction?.Library.Contains(id) == true || (Realm.IsHeroOutsider && Realm.Hero.Knows(id));

    private bool Describe(Skill skill)
    {
        Realm.Prompts.Tip($"{skill.Name}\n{skill.Gist}\n{skill.Description}");
        return false;
    }

    private bool Learn(Skill skill, int slips)
    {
        if (Realm.MissingFor(new Portion(ItemIds.ReadingSlip, slips)) is not null)
        {
            Realm.Prompts.Tip(HouseTexts.NoReadingSlips);
            return false;
        }

        var noticed = random.Next(DiceToBeSeen) < progress;
        if (noticed)
            Realm.KeepBeforePrice();

        Realm.Hero.Inventory.Remove(ItemIds.ReadingSlip, slips);
        var left = MostOfAnOutsider - 1 - Realm.Progress.Means.PrizeSkillCount;
        var told = noticed || !Realm.IsHeroOutsider ? string.Format(HouseTexts.InsightLearnt, skill.Name)
            : Realm.IsHeroOutcast ? string.Format(HouseTexts.InsightLearntUnlit, skill.Name)
            : left <= 0 ? string.Format(HouseTexts.InsightLearntLast, skill.Name)
            : string.Format(HouseTexts.InsightLearntOutside, skill.Name, left);
        if (noticed)
            BreakOff(told);
        else
            End(told);

        Realm.Messages.Broadcast(new InsightGained(noticed, skill, Tier));
        return true;
    }
}
