using System.Diagnostics.CodeAnalysis;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Items;

/// <summary>Teaches a skill. A page is a part of one; enough pages make the book.</summary>
public sealed class SkillBook : Item
{
    private const string SkillPrefix = "skill.";
    private const string BookPrefix = "book.";
    private const string PagePrefix = "page.";
    private const int PricePerPage = 1000;

    [SetsRequiredMembers]
    public SkillBook(SkillRow skill, bool isPage)
    {
        Id = (isPage ? PagePrefix : BookPrefix) + skill.TextId[SkillPrefix.Length..];
        Count = 1;
        IsPage = isPage;
        Skill = new Skill(skill);

        // First, second and third readings have no grade of their own; each is a longer book than the last.
        Depth = skill.IsReading ? (2 * ((skill.Id - SkillId.FirstReadingOfTheRain) % 3)) + 3 : skill.Grade;
        Grade = Depth switch { >= 5 => 3, >= 3.1f => 2, _ => 1 };
        PagesNeeded = skill.Category == SkillCategory.Learning ? (int)(Depth * 2) + 5 : Math.Max(1, skill.Price / PricePerPage);
    }

    /// <summary>The skill as the book teaches it.</summary>
    public Skill Skill { get; }

    public bool IsPage { get; }

    /// <summary>Pages that make one whole book.</summary>
    public int PagesNeeded { get; }

    /// <summary>How much there is to learn from it: the grade of the skill, or 3, 5 and 7 for the readings.</summary>
    public float Depth { get; }

    /// <summary>Silver for one copy.</summary>
    public int SalePrice => (int)(15 * (Depth + 0.3f) * (IsPage ? 1 : Grade));

    public override bool IsCarried => false;

    /// <summary>A reading is a book already, and called like one.</summary>
    public override string Name => Skill.Row.IsReading && !IsPage ? Skill.Name : string.Format(IsPage ? ItemTexts.PageName : ItemTexts.BookName, Skill.Name);

    /// <summary>The book that enough pages make.</summary>
    public SkillBook Whole => new(Skill.Row, isPage: false);

    public static string BookOf(string skillId) => BookPrefix + skillId[SkillPrefix.Length..];

    public static string PageOf(string skillId) => PagePrefix + skillId[SkillPrefix.Length..];

    /// <summary>The book or page of this id; none when it names neither, or no skill.</summary>
    internal static SkillBook? Find(string id, SkillCatalogue skills)
    {
        var isPage = id.StartsWith(PagePrefix, StringComparison.Ordinal);
        if (!isPage && !id.StartsWith(BookPrefix, StringComparison.Ordinal))
            return null;

        return skills.TryFind(SkillPrefix + id[BookPrefix.Length..], out var skill) ? new SkillBook(skill, isPage) : null;
    }

    protected override IEnumerable<string> Describe() =>
        [IsPage ? string.Format(ItemTexts.PageDescription, PagesNeeded) : Skill.Category == SkillCategory.Learning ? ItemTexts.ReadingDescription : ItemTexts.BookDescription, Skill.Description, Skill.Gist];
}
