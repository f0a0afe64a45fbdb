using Mistvale.Core;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>What it knows, what it carries into a fight, and what knowing gives it.</summary>
public sealed partial class Unit
{
    /// <summary>Room for moves, tempers and habits in a fight.</summary>
    private static readonly int[] Slots = [3, 1, 1];

    private SkillBonuses? skillGains;

    /// <summary>Skills that it knows, by category.</summary>
    public IReadOnlyList<List<Skill>> Learned { get; } = [[], [], [], []];

    /// <summary>Skills that it carries into a fight: three moves, one temper, one habit.</summary>
    public IReadOnlyList<List<Skill>> Equipped { get; } = [[], [], []];

    /// <summary>Skills that come to it by themselves, each at its level.</summary>
    public IReadOnlyList<Skill> Calling { get; set; } = [];

    /// <summary>Potential: every three points make room for one more skill.</summary>
    public int Vigour { get; set; } = 30;

    public int SkillCapacity => Vigour / 3;

    /// <summary>How many skills of a category fit into a fight: three moves, one temper, one habit, no learning.</summary>
    public static int SlotsOf(SkillCategory category) => category < SkillCategory.Learning ? Slots[(int)category] : 0;

    /// <summary>Whether one more of a category would go along into a fight at once.</summary>
    public bool HasRoomFor(SkillCategory category) => category < SkillCategory.Learning && Equipped[(int)category].Count < SlotsOf(category);

    public bool Carries(Skill skill) => Equipped.Any(list => list.Contains(skill));

    public IEnumerable<Skill> AllLearned => Learned.SelectMany(list => list);

    public int LearnedCount => Learned.Sum(list => list.Count);

    /// <summary>The skill that it carries in its slot for tempers. Setting one lends it; none empties the slot.</summary>
    public Skill? Temper
    {
        get => Equipped[1].FirstOrDefault();
        set => SetSlot(Equipped[1], value);
    }

    /// <summary>The skill that it carries in its slot for habits.</summary>
    public Skill? Habit
    {
        get => Equipped[2].FirstOrDefault();
        set => SetSlot(Equipped[2], value);
    }

    public Skill? FindSkill(SkillId id) => AllLearned.FirstOrDefault(skill => skill.Id == id);

    public bool Knows(SkillId id) => FindSkill(id) is not null;

    /// <summary>Heroes, and heroes of old, gain for good by what they know. Others only fight with it.</summary>
    public bool GainsBySkills => IsHero || IsAncestor;

    private SkillBonuses SkillGains =>
        GainsBySkills ? skillGains ??= SkillBonuses.Of(AllLearned) : SkillBonuses.None;

    /// <summary>What skills add to hit points and attributes.</summary>
    public CoreStats StatsFromSkills => new(SkillGains.HitPoints, SkillGains.Attack, SkillGains.Defence, SkillGains.Agility, SkillGains.Spirit);

    /// <summary>Learns a skill and carries it at once while there is a free slot. Known ones stay as they are.</summary>
    public bool LearnSkill(Skill skill)
    {
        var category = (int)skill.Category;
        if (Learned[category].Any(known => known.Id == skill.Id))
            return false;

        Learned[category].Add(skill);
        if (HasRoomFor(skill.Category))
            Equipped[category].Add(skill);

        RefreshSkillGains();
        return true;
    }

    /// <summary>Forgets a skill and everything that it gave.</summary>
    public void ForgetSkill(Skill skill)
    {
        foreach (var list in Learned.Concat(Equipped))
            list.Remove(skill);

        RefreshSkillGains();
    }

    public void ClearSkills()
    {
        foreach (var list in Learned.Concat(Equipped))
            list.Clear();

        RefreshSkillGains();
    }

    /// <summary>Takes a skill one step further, with all that this gives.</summary>
    public void RaiseSkill(Skill skill)
    {
        skill.Level++;
        RefreshSkillGains();
    }

    /// <summary>Adds up anew what its skills give it; needed when the level of one was set from outside.</summary>
    public void RefreshSkillGains() => skillGains = null;

    /// <summary>
    /// Learns what it is old enough for and drops what it isn't; what it learnt elsewhere stays.
    /// Answers how many more skills it carries now.
    /// </summary>
    public int RebuildSkills()
    {
        var before = Equipped.Sum(list => list.Count);
        foreach (var skill in Calling)
        {
            if (IsOldEnoughFor(skill))
                LearnSkill(skill);
            else
                ForgetSkill(skill);
        }

        return Equipped.Sum(list => list.Count) - before;
    }

    /// <summary>Brings the levels of its skills to where its own level and grade lead them.</summary>
    public void ScaleSkills(float progress, float times = 1)
    {
        foreach (var skill in Learned.Take(Slots.Length).SelectMany(list => list))
            ScaleSkill(skill, progress, times);

        RefreshSkillGains();
    }

    /// <summary>Carries exactly these into a fight, as far as it knows them.</summary>
    internal void Equip(IReadOnlyCollection<string> ids)
    {
        for (var category = 0; category < Slots.Length; category++)
        {
            var known = Learned[category];
            Equipped[category].Clear();
            Equipped[category].AddRange(ids.Select(id => known.Find(skill => skill.TextId == id)).OfType<Skill>().Take(Slots[category]));
        }
    }

    private void ScaleSkill(Skill skill, float progress, float times)
    {
        // As far as practice alone leads a skill.
        const int cap = 12;
        var resistance = Math.Max(3f, (skill.Grade * 0.7f) + 2f);
        var start = Kind == UnitKind.Beast ? skill.Level : 0;
        var reached = start + (int)((FactionIds.Main.Contains(Faction) ? Terms.GrowthFactor : 1f) * ((cap + 3) * progress / (resistance + progress)));
        skill.Level = Math.Clamp((int)MathF.Round(Math.Min(reached, cap) * times), 1, cap);
    }

    private bool IsOldEnoughFor(Skill skill) =>
        Kind != UnitKind.Person || IsFixed || !skill.Row.IsLevelGated || Level >= skill.RequiredLevel;

    private static void SetSlot(List<Skill> slot, Skill? skill)
    {
        slot.Clear();
        if (skill is not null)
            slot.Add(skill);
    }
}
