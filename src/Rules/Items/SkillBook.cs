using Mistvale.Skills;

namespace Mistvale.Items;

/// <summary>Teaches a skill. A page is a part of one; enough pages make the book.</summary>
public sealed class SkillBook : Item
{
    /// <summary>The skill as the book teaches it.</summary>
    public required Skill Skill { get; init; }

    public bool IsPage { get; init; }

    /// <summary>Pages that make one whole book.</summary>
    public int PagesNeeded { get; init; } = 1;

    public override bool IsCarried => false;
}
