using System.Diagnostics.CodeAnalysis;
using Mistvale.Core;

namespace Mistvale.Skills;

/// <summary>All skills of the valley.</summary>
public sealed class SkillCatalogue
{
    private readonly Dictionary<SkillId, SkillRow> byId;
    private readonly Dictionary<string, SkillRow> byTextId;

    public SkillCatalogue()
    {
        Rows = [.. Moves.Rows, .. Tempers.Rows, .. Habits.Rows, .. Learnings.Rows];
        byId = Rows.ToDictionary(row => row.Id);
        byTextId = Rows.ToDictionary(row => row.TextId);
        byId[SkillId.None] = new SkillRow(SkillId.None, 0, SkillBonuses.None);

        if (Enum.GetValues<SkillId>().FirstOrDefault(id => !byId.ContainsKey(id)) is not SkillId.None and var unknown)
            throw new TableException("SkillId.cs", unknown.ToString(), "no list of skills has numbers for it");

        // A skill without words is found out now and not when somebody asks.
        foreach (var row in Rows)
            _ = (row.Name, row.Gist, row.Description);

        SkillRow.Texts.RefuseStrays(byTextId.Keys.ToHashSet());
    }

    public IReadOnlyList<SkillRow> Rows { get; }

    public SkillRow this[SkillId id] => byId[id];

    /// <summary>Finds a skill by the id that saves and tables use.</summary>
    public bool TryFind(string textId, [NotNullWhen(true)] out SkillRow? row) => byTextId.TryGetValue(textId, out row);

    /// <summary>The moves for one kind of weapon.</summary>
    public IEnumerable<SkillRow> MovesOf(FightingStyle kind) =>
        Rows.Where(row => row.Category == SkillCategory.Move && row.Style == kind);

    public Skill MakeSkill(SkillId id, int level = 1) => new(byId[id], level);

    /// <summary>The skill of that id; a fault in the table that asks for it stops the start.</summary>
    public Skill MakeSkill(string textId, int level = 1) =>
        TryFind(textId, out var row) ? new(row, level) : throw new TableException("skills", textId, "there is no such skill");
}
