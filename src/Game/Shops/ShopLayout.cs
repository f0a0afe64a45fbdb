using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Wares at the left, the chosen one at the right: what it does, what it takes, and the button that gets it.</summary>
public abstract class ShopLayout : BaseLayout
{
    private const float ListWidth = 440;

    private readonly LongList<Ware> list;
    private readonly ScrollView sheet = new();
    private readonly Column price = new() { Fill = Fill.Width, Spacing = 2 };
    private readonly Column page;
    private readonly Button take;
    private object? chosen;

    /// <param name="verb">What the button says: buy, make, learn.</param>
    protected ShopLayout(MainHub hub, string verb)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Tabs = new Tabs(_ => TurnTo()) { Visible = false };
        list = new LongList<Ware>(MakeRow) { Width = ListWidth, Fill = Fill.Height, WhenEmpty = ShopTexts.Empty };
        take = new Button(verb, () => Chosen?.Take()) { IsMain = true };
        page = new Column { Fill = Fill.Both, Spacing = 8, Children = [sheet, price] };
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 12,
            Children = [Tabs, new Row { Fill = Fill.Both, Spacing = 24, Align = Align.Start, Children = [list, page] }],
        });
        Footer.Add(take);
        ListenTo<Notice>(_ =>
        {
            PlaySound("trade");
            Refresh();
        });
        RefreshOn<StockChanged>();
    }

    /// <summary>Hidden until it is given words.</summary>
    protected Tabs Tabs { get; }

    /// <summary>What is said where nothing is on show.</summary>
    protected string WhenEmpty
    {
        set => list.WhenEmpty = value;
    }

    protected Ware? Chosen => list.Items.FirstOrDefault(ware => ware.Key.Equals(chosen));

    /// <summary>Everything on show now.</summary>
    protected abstract IReadOnlyList<Ware> Wares { get; }

    protected override void Refresh()
    {
        Tabs.Visible = Tabs.Children.Count > 0;
        list.Items = Wares;
        Choose(Chosen ?? list.Items.FirstOrDefault());
    }

    /// <summary>What a panel has to say beside the sheet of the chosen ware.</summary>
    protected virtual void OnChosen(Ware ware)
    {
    }

    private void TurnTo()
    {
        chosen = null;
        list.Offset = default;
        if (IsOpen)
            Refresh();
    }

    private void Choose(Ware? ware)
    {
        chosen = ware?.Key;
        list.Refresh();
        take.Visible = ware is not null;
        page.Visible = ware is not null;
        if (ware is null)
            return;

        take.WhyNot = ware.WhyNot;
        sheet.Content = ware.Sheet();
        price.Clear();
        foreach (var part in ware.Price)
            price.Add(PriceLine(part));
        if (ware.Purse is { } purse)
            price.Add(PriceLine(new PriceTag(purse), purse.Name, purse.Held));

        if (ware.WhyNot is { } why)
            price.Add(new Label(why, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.Red });

        OnChosen(ware);
    }

    /// <summary>"Silver: 300 of 12,480". What lies about somewhere in the valley leads there.</summary>
    private Row PriceLine(Portion part)
    {
        var line = PriceLine(new PriceTag(Life, part), Life.NameOf(part), Life.Held(part));
        if (part.ItemId is { } item && Life.Map.SourcesOf(item) is { Count: > 0 } places)
        {
            line.Add(new Button("", () => AskWhere(Life.NameOf(part), places))
            {
                Name = Life.NameOf(part),
                Icon = "icons/menu.place",
                Size = new(36, 32),
                Tip = new HoverTip(ShopTexts.WhereFrom, string.Join(", ", places.Select(place => place.Name))),
            });
        }

        return line;
    }

    private static Row PriceLine(PriceTag tag, string name, int held)
    {
        tag.Width = 116;
        return new Row
        {
            Fill = Fill.Width,
            Spacing = 10,
            Children =
            [
                tag,
                new Label(name) { Fill = Fill.Width, MaxLines = 1 },
                new Label(string.Format(ShopTexts.Have, held.ToString("N0")), TextStyle.Note) { Colour = Palette.SoftInk },
            ],
        };
    }

    private void AskWhere(string what, IReadOnlyList<WorldMapPlace> places) =>
        Hub.Show(new ChoiceLayout(what, ShopTexts.WhereTo, [.. places.Select(place => place.Name)], index =>
        {
            Hub.GoTo(places[index].Id);
            return true;
        }));

    private WareRow MakeRow(Ware ware) => new(Hub, ware, ware.Key.Equals(chosen), () => Choose(ware));
}
