using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Skills;

/// <summary>What everybody who knows a skill has in common: one line of the tables <see cref="Moves"/>, <see cref="Tempers"/>, <see cref="Habits"/> and <see cref="Learnings"/>.</summary>
public sealed record SkillRow
{
    internal static readonly TableTexts Texts = new("Skills");

    private readonly Func<int, int, SkillValues> formula;
    private readonly SkillValues?[] values = new SkillValues?[GameConstants.MaxSkillLevel + 1];

    /// <param name="id">Which skill it is.</param>
    /// <param name="grade">How fine a skill it is, from 1 to 8. Price, worth, charge and the level that it asks for follow from it.</param>
    /// <param name="formula">Its numbers, from the level and from the level that leaps ahead by three at 5, 10 and 15.</param>
    /// <param name="bonuses">What it gives its learner for good.</param>
    internal SkillRow(SkillId id, float grade, Func<int, int, SkillValues> formula, SkillBonuses? bonuses = null)
    {
        Id = id;
        TextId = "skill." + string.Concat(id.ToString().Select((letter, i) => char.IsUpper(letter) && i > 0 ? $"-{letter}" : $"{letter}")).ToLowerInvariant();
        Grade = grade;
        Bonuses = bonuses ?? SkillBonuses.None;
        this.formula = formula;
    }

    internal SkillRow(SkillId id, float grade, SkillBonuses bonuses)
        : this(id, grade, (_, _) => new(), bonuses)
    {
    }

    public SkillId Id { get; }

    /// <summary>The id that saves and texts know, as "skill.shut-the-gate".</summary>
    public string TextId { get; }

    public float Grade { get; }

    public SkillBonuses Bonuses { get; }

    public FightingStyle Style { get; init; }

    public SkillCategory Category { get; init; }

    /// <summary>How often one foe may be struck in a chain; 0 sets no limit.</summary>
    public int HitsPerTarget { get; init; }

    /// <summary>One reads it for its own sake; it teaches nothing.</summary>
    public bool IsReading { get; init; }

    /// <summary>Libraries, shops and books may offer it.</summary>
    public bool IsListed { get; init; } = true;

    /// <summary>People who bring it along take it up only at <see cref="RequiredLevel"/>.</summary>
    public bool IsLevelGated { get; init; } = true;

    /// <summary>Each step up costs five times as much.</summary>
    public bool HasDearUpgrade { get; init; }

    public string Name => Texts.Get(TextId, "name");

    /// <summary>What it is good for, in a few plain words.</summary>
    public string Gist => IsReading ? SkillsTexts.ReadingGist : Texts.Get(TextId, "gist");

    /// <summary>The whole rule, with places for values; <see cref="SkillDescription"/> fills them.</summary>
    public string Description => Texts.Get(TextId, "description");

    /// <summary>Two letters for a small button: those that its first two words begin with.</summary>
    public string ShortName
    {
        get
        {
            var words = Name.Split(' ');
            return words.Length > 1 ? $"{words[0][0]}{words[1][0]}".ToUpperInvariant() : Name[..2];
        }
    }

    /// <summary>The computer uses the ready skill of greatest worth.</summary>
    public int Worth => HasGrade ? (int)((Grade - 1) * 20000) + 10000 : 3000;

    /// <summary>What a book of it is worth. To learn from one costs a tenth of that.</summary>
    public int Price => HasGrade ? Worth / (Category == SkillCategory.Learning ? 15 : 10) : 300;

    public int RequiredLevel => Grade switch
    {
        0 => 100,
        < 1.5f => 1,
        < 3.1f => 18,
        _ => (int)(Grade * 10),
    };

    /// <summary>What must gather in a fight before the skill can be used.</summary>
    public int ChargeNeeded => HasGrade ? (int)((Grade - 1) * 700) + 1000 : 100;

    private bool HasGrade => Grade > 0;

    /// <summary>The numbers at a level; those below the first and above the last read as these.</summary>
    public SkillValues ValuesAt(int level)
    {
        level = Math.Clamp(level, 1, GameConstants.MaxSkillLevel);
        return values[level] ??= formula(level, level + (level / 5 * 3));
    }
}
