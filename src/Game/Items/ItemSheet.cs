using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Everything there is to read about one thing: what it does first, and what people say about it last.</summary>
public sealed class ItemSheet : Column
{
    private readonly Item? item;

    public ItemSheet(Item item)
        : this(item, item.Description)
    {
    }

    /// <summary>The same in other words, where it does something else.</summary>
    public ItemSheet(Item item, string description)
        : this(Icons.Of(item), item.Name, KindOf(item), "")
    {
        this.item = item;
        var lines = description.Split('\n');
        if (lines.Length == 1)
        {
            Add(new Label(description) { Fill = Fill.Width });
            return;
        }

        Add(new Label(lines[^1], TextStyle.Button) { Fill = Fill.Width });
        if (lines.Length > 2)
            Add(new Label(string.Join('\n', lines[1..^1])) { Fill = Fill.Width });

        Add(new Label(lines[0], TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk });
    }

    /// <summary>For wares that are no items.</summary>
    public ItemSheet(string icon, string name, string kind, string description)
    {
        Fill = Fill.Width;
        Spacing = 10;
        Add(
            new Row
            {
                Order = -2,
                Fill = Fill.Width,
                Spacing = 16,
                Children =
                [
                    new Picture(icon) { Size = new(80), Tint = Icons.TintOf(icon) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children = [new Label(name, TextStyle.Name) { Fill = Fill.Width, TextScale = 1.15f }, new Label(kind, TextStyle.Second) { Visible = kind != "" }],
                    },
                ],
            },
            new Label(description) { Fill = Fill.Width, Visible = description != "" });
    }

    /// <summary>Says of a book what would come of it in a fight, and of a material what the house makes of it. An oil has said it already, and whatever goes into nothing is still a present.</summary>
    public void TellPurpose(Playthrough life)
    {
        if (item is SkillBook { Skill: { Row.IsReading: false, Category: not SkillCategory.Learning } skill })
            Add(new Label(SkillWords.UseFor(life, skill)) { Order = -1, Fill = Fill.Width });

        if (item is null or SkillBook or MenuConsumable or { IsCarried: true } || life.Catalogues.Skills.Rows.Any(row => new Skill(row).BreakthroughOil == item.Id))
            return;

        var goods = string.Join(", ", new Workshop(life).MadeFrom(item).Select(good => good.Name));
        Add(new Label(goods == "" ? BagTexts.ForPresents : string.Format(BagTexts.GoesInto, goods), TextStyle.Second) { Fill = Fill.Width });
    }

    /// <summary>A book says at once who is old enough for it.</summary>
    private static string KindOf(Item item) => item switch
    {
        SkillBook { Skill: { Row.IsReading: false, RequiredLevel: > 1 } skill } => string.Format(BagTexts.BookFromLevel, item.GradeName, SkillWords.KindOf(skill), skill.RequiredLevel),
        SkillBook { Skill: { Row.IsReading: false } skill } => $"{item.GradeName} · {SkillWords.KindOf(skill)}",
        _ => item.GradeName,
    };
}
