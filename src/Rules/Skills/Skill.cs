namespace Mistvale.Skills;

/// <summary>One skill as somebody knows it: what it is, how far it is learnt, what it gives.</summary>
public sealed class Skill
{
    public required string Id { get; init; }

    /// <summary>Number of the skill's rule, 1 to 207.</summary>
    public required int Number { get; init; }

    public ActionKind ActionKind { get; init; }

    public SkillCategory Category { get; init; }

    public int Level { get; set; } = 1;

    public string Name => throw new NotImplementedException();
}
