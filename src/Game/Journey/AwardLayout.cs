using Mistvale.Engine;
using Mistvale.Journey;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A table with prizes. With the last one that may be taken, all of them are the party's.</summary>
public sealed class AwardLayout : BaseLayout
{
    private readonly AwardChoice choice;
    private readonly Column prizes = new() { Fill = Fill.Width, Spacing = 6 };

    public AwardLayout(MainHub hub, AwardChoice choice)
        : base(hub)
    {
        this.choice = choice;
        Format = PanelFormat.Page;
        Title = choice.Title;
        Seal = "menu.rewards";
        CanClose = false;
        DimsBehind = true;
        Content.Add(new ScrollView(prizes));
    }

    protected override void Refresh()
    {
        prizes.Clear();
        for (var i = 0; i < choice.Awards.Count; i++)
            prizes.Add(new Prize(this, i));
    }

    private void Take(int index)
    {
        choice.Toggle(index);
        if (choice.IsTaken)
            Close();
        else
            Refresh();
    }

    private string IconOf(Award award) =>
        award.IsPerson ? "icons/menu.companions" : award.IsForPurse ? "icons/" + award.Id : Icons.Of(Life.Catalogues.Items.Find(award.Id)!);

    private sealed class Prize : ListRow
    {
        private readonly string name;

        public Prize(AwardLayout layout, int index)
        {
            var award = layout.choice.Awards[index];
            name = award.NameIn(layout.Life.Catalogues);
            IsChosen = layout.choice.Picked.Contains(index);
            Clicked = () => layout.Take(index);
            Held = award.IsPerson ? () => layout.Hub.Show(new UnitDetailLayout(layout.Hub, layout.Life.Units.Create(award.Id))) : null;
            Tip = layout.Life.Catalogues.Items.Find(award.Id) is { } item ? new HoverTip(item.Name, item.Description)
                : award.IsPerson ? (HoverTip)PartyScreenTexts.ComesAlong
                : new HoverTip(name, Core.Words.Explain(award.Id));
            var icon = layout.IconOf(award);
            Height = 56;
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(14, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(icon) { Size = new(34), Tint = Icons.TintOf(icon) },
                    new Label(name, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                    new Label($"× {award.Count:N0}", TextStyle.Amount) { Visible = award.Count > 1 },
                    new Picture("icons/sign.tick") { Size = new(26), Tint = Palette.Red, Visible = IsChosen },
                ],
            });
        }

        public override string Says => name;
    }
}
