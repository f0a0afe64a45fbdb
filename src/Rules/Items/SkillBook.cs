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

    /// <summary>Level that each of the three readings of a text teaches, and the pages it is written on.</summary>
    private static readonly (int Level, int Pages)[] Readings = [(3, 11), (5, 15), (7, 19)];

    [SetsRequiredMembers]
    public SkillBook(SkillRow skill, bool isPage)
    {
        Id = (isPage ? PagePrefix : BookPrefix) + skill.TextId[SkillPrefix.Length..];
        Count = 1;
        IsPage = isPage;
        (var level, PagesNeeded) = skill switch
        {
            { Id: >= SkillId.FirstReadingOfTheRain } => Readings[(skill.Id - SkillId.FirstReadingOfTheRain) % Readings.Length],
            { Category: SkillCategory.Special } => (1, 7),
            _ => (1, Math.Max(1, skill.Price / PricePerPage)),
        };
        Skill = new Skill(skill, level);
    }

    /// <summary>The skill as the book teaches it.</summary>
    public Skill Skill { get; }

    public bool IsPage { get; }

    /// <summary>Pages that make one whole book.</summary>
    public int PagesNeeded { get; }

    public override bool IsCarried => false;

    public override string Name => string.Format(IsPage ? ItemTexts.PageName : ItemTexts.BookName, Skill.Name);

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
        [IsPage ? string.Format(ItemTexts.PageDescription, PagesNeeded) : ItemTexts.BookDescription, Skill.Description];
}
