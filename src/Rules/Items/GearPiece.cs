using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Items;

/// <summary>A sash, bracer or pendant with bonuses of its own. Only the hero wears such things.</summary>
public sealed class GearPiece
{
    private const float RefinesPerGrade = 3.3f;

    public GearSlot Slot { get; init; }

    /// <summary>1 plain, 2 good, 3 fine, 4 famous.</summary>
    public int Grade { get; init; } = 1;

    public int RefinesLeft { get; set; } = RefinesOf(1);

    public bool IsWorn { get; set; }

    /// <summary>The bonuses in the order in which they were rolled; the first is the main one and is never refined.</summary>
    public List<GearBonus> Stats { get; init; } = [];

    /// <summary>1 when new, and one more with each refining.</summary>
    public int RefineLevel => RefinesOf(Grade) - RefinesLeft + 1;

    /// <summary>"Fine Sash of Agility".</summary>
    public string Title => Stats.Count == 0
        ? string.Format(GearTexts.PlainTitle, ItemDescription.GradeName(Grade), SlotName)
        : string.Format(GearTexts.Title, ItemDescription.GradeName(Grade), SlotName, GearDescription.TitleWord(Stats[0].Stat));

    public string SlotName => NameOf(Slot);

    /// <summary>One line for each bonus, the main one first.</summary>
    public string Description => string.Join('\n', Stats.Select(bonus => GearDescription.Line(bonus)));

    /// <summary>What it is mostly good for: "Agility +20".</summary>
    public string MainLine => Stats.Count == 0 ? "" : GearDescription.Line(Stats[0]);

    public static string NameOf(GearSlot slot) => slot switch
    {
        GearSlot.Sash => GearTexts.Sash,
        GearSlot.Bracer => GearTexts.Bracer,
        GearSlot.Pendant => GearTexts.Pendant,
    };

    public static string GradeNameOf(int grade) => ItemDescription.GradeName(Math.Min(grade, GearFactory.MostGrades));

    /// <summary>How often a new piece of the grade can be refined.</summary>
    public static int RefinesOf(int grade) => (int)(grade * RefinesPerGrade) + 7;

    /// <summary>Raises one of the lesser bonuses and answers by how much. The same piece in the same state always gains the same.</summary>
    public GearBonus Refine()
    {
        var state = Stats.Sum(bonus => bonus.Amount * ((int)bonus.Stat + 1));
        var random = new RandomSource(state * RefinesLeft);
        var index = random.Next(1, Stats.Count);
        var stat = Stats[index].Stat;
        var gain = new GearBonus(stat, random.Next(1, 3) * GearFactory.RefineStep(stat));

        Stats[index] = new GearBonus(stat, Stats[index].Amount + gain.Amount);
        RefinesLeft--;
        return gain;
    }
}
