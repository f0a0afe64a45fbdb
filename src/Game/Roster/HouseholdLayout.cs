/*
 * Shows friends, children and ancestors on three tabs, as a list with the chosen person and a yard
 * beside it, and one main button whose deed depends on the tab. The number of the chosen tab ties
 * it together: it is cast to Kin and also picks the entry in News and WhenEmpty. Refresh settles
 * the tabs, the choice, the list and the empty note, then hands over to ShowDetail; a click on a
 * row goes through Choose, which skips the rest. While nobody is chosen both footer buttons are
 * hidden, and their handlers rely on that when they use chosen without a check.
 */
using Mistvale.Battle;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The hero's own people: friends to call on, children of whom one takes over the lamp, ancestors on the wall.</summary>
public sealed class HouseholdLayout : BaseLayout
{
    /// <summary>
    /// Indexed by tab number, so the order must be that of Kin.
    /// </summary>
    private static readonly NoticeSlot[] News = [NoticeSlot.Friends, NoticeSlot.Children, NoticeSlot.Ancestors];

    /// <summary>
    /// Also in the order of Kin. The text passes through string.Format with the word for the other
    /// gender as argument 0, so a brace meant literally would have to be doubled.
    /// </summary>
    private static readonly (string Drawing, string Text)[] WhenEmpty =
        [("stills/kettle", HouseholdTexts.NoFriends), ("stills/horse", HouseholdTexts.NoChildren), ("stills/frame", HouseholdTexts.NoAncestors)];

    private readonly Household household;
    private readonly Tabs tabs;
    private readonly LongList<Unit> list;
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 8 };
    private readonly YardView yard;
    private readonly Row page;
    private readonly EmptyNote nobody = new();
    private readonly Button more;
    private readonly Button act;
    /// <summary>
    /// Null when the page has nobody on it, and for the moment between a change of page and the
    /// refresh that follows.
    /// </summary>
    private Unit? chosen;

    public HouseholdLayout(MainHub hub)
        : base(hub)
    {
        household = new Household(Life);
        Format = PanelFormat.Spread;
        Title = HouseholdTexts.Title;
        Seal = "menu.household";
        tabs = new Tabs(_ => ChangePage());
        yard = new YardView(hub);
        list = new(MakeRow) { Width = 460, Fill = Fill.Height };
        more = new Button(HouseholdTexts.More, () => hub.ShowUnit(chosen!));
        act = new Button("", Act) { IsMain = true };
        page = new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [detail, yard] }) { Margin = new(0, 44, 0, 0) };
        Content.Add(tabs, page, nobody);
        Footer.Add(more, act);
    }

    /// <summary>
    /// The values are tab numbers: 0, 1 and 2. A further page needs its entry at the same position
    /// in News, in WhenEmpty and in the tab words, and its own case in the switches, whose default
    /// arms mean the ancestors.
    /// </summary>
    private enum Kin
    {
        Friends,
        Children,
        Ancestors,
    }

    private Kin Page => (Kin)tabs.Chosen;

    private FactionRegistry People => Life.Factions;

    private List<Unit> Shown => Page switch
    {
        Kin.Friends => People.Friends,
        Kin.Children => People.Children,
        _ => People.Ancestors,
    };

    protected override void Refresh()
    {
        // The open page counts as seen, so its notice is put out before the marks are set on the
        // tabs.
        Life.Progress.Notices[News[tabs.Chosen]] = false;
        tabs.Words =
        [
            string.Format(HouseholdTexts.Friends, People.Friends.Count),
            string.Format(HouseholdTexts.Children, People.Children.Count),
            string.Format(HouseholdTexts.Ancestors, People.Ancestors.Count),
        ];
        // Needs one child in tabs for each entry of News, in the same order.
        for (var page = 0; page < News.Length; page++)
            NewsMark.On(tabs.Children[page], Hub, News[page]);

        // A choice survives a refresh as long as the person is still on the page. Otherwise the
        // heir comes first, then whoever heads the list: of A, B and C with B as heir, B is
        // chosen. On an empty page the result is null.
        if (chosen is null || !Shown.Contains(chosen))
            chosen = Shown.Find(unit => unit.IsHeir) ?? Shown.FirstOrDefault();

        var (drawing, text) = WhenEmpty[tabs.Chosen];
        // The gender that the hero is not, to be put into the text for an empty page.
        var other = Life.Hero.Gender == Gender.Woman ? PersonTexts.Man : PersonTexts.Woman;
        nobody.Drawing = drawing;
        // An outcast hero gets texts of his own for friends and children; for ancestors the
        // general one still holds.
        nobody.Text = Page switch
        {
            Kin.Friends when Life.IsHeroOutcast => HouseholdTexts.NoFriendsForTheUnlit,
            Kin.Children when Life.IsHeroOutcast => LifeTexts.NoHeirAmongTheUnlit,
            _ => string.Format(text, other.ToLowerInvariant()),
        };
        nobody.Visible = chosen is null;
        page.Visible = chosen is not null;
        list.Items = Shown;
        ShowDetail();
    }

    private void ChangePage()
    {
        // Forgetting the choice lets Refresh pick the first person to show on the new page, the
        // heir included.
        chosen = null;
        Refresh();
    }

    private void Choose(Unit unit)
    {
        chosen = unit;
        // MakeRow sets IsChosen while it builds a row, so the mark moves only when the rows are
        // made again.
        list.Refresh();
        ShowDetail();
    }

    private PersonRow MakeRow(Unit unit) => new(
        unit,
        RoleOf(unit),
        () => Choose(unit),
        new Label(NoteOn(unit), TextStyle.Note) { Colour = Palette.SoftInk })
    {
        IsChosen = unit == chosen,
        Face = Faces.Of(Life, unit) ?? "",
    };

    /// <summary>While all of them are at home, nobody has to say so.</summary>
    private string NoteOn(Unit unit) => Page switch
    {
        Kin.Friends when household.VisitRefusal(unit) is null && People.Friends.Exists(other => household.VisitRefusal(other) is not null) => HouseholdTexts.AtHome,
        Kin.Children when unit.IsHeir => HouseholdTexts.Heir,
        _ => "",
    };

    private void ShowDetail()
    {
        detail.Clear();
        more.Visible = act.Visible = chosen is not null;
        if (chosen is null)
            return;

        // A child stands in the land of the hero's faction, anybody else in that of their own.
        // Where that faction is null, the practice yard takes its place.
        yard.Land = Life.Catalogues.Places.LandOf((Page == Kin.Children ? Life.Hero.Faction : chosen.Faction) ?? PlaceIds.PracticeYard);
        if (Page == Kin.Children)
            yard.ShowChild(chosen, Faces.Of(Life, chosen)!);
        else
            yard.Show(chosen, picture: null, blow: null);

        act.Text = Page switch
        {
            Kin.Friends => HouseholdTexts.Visit,
            Kin.Children => HouseholdTexts.MakeHeir,
            _ => HouseholdTexts.LetRest,
        };

        // A portrait that has come down stays down.
        act.IsMain = Page != Kin.Ancestors;
        // Null means that nothing stands in the way. It must be set before the end of this method,
        // where the same reason is also written out below the person.
        act.WhyNot = Page switch
        {
            Kin.Friends => household.VisitRefusal(chosen),
            Kin.Children when chosen.IsHeir => HouseholdTexts.IsHeirAlready,
            _ => null,
        };
        detail.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 18,
            Children =
            [
                new Portrait(Faces.Of(Life, chosen) ?? "") { Size = new(150), Frame = FactionColours.Of(chosen.Faction) },
                new Column
                {
                    Fill = Fill.Width,
                    Spacing = 4,
                    Children =
                    [
                        new Label(chosen.DisplayName, TextStyle.Speaker) { Fill = Fill.Width },
                        new Label(RoleOf(chosen), TextStyle.Second) { Fill = Fill.Width },
                    ],
                },
            ],
        });
        if (Page == Kin.Children)
            DescribeChild(chosen);
        else
            DescribeCompany(chosen);

        if (act.WhyNot is { } why)
            detail.Add(new Label(why, TextStyle.Note) { Fill = Fill.Width });
    }

    private string RoleOf(Unit unit)
    {
        // Outside the children's page the role comes from Life. A child is named after its parent
        // instead, with a general word when ParentId leads to nobody.
        if (Page != Kin.Children)
            return Life.RoleOf(unit);

        var parent = Life.FindPerson(unit.ParentId)?.DisplayName ?? HouseholdTexts.SomebodyDear;
        return string.Format(unit.Gender == Gender.Woman ? HouseholdTexts.DaughterOf : HouseholdTexts.SonOf, parent);
    }

    /// <summary>
    /// A child without Growth is described with the default value, so the line is still written.
    /// The grid leaves out weapons that come to 0 percent.
    /// </summary>
    private void DescribeChild(Unit child) => detail.Add(
        new Label($"{UnitWords.GrowthText(child.Growth ?? default)} {HouseholdTexts.GrowingUp}") { Fill = Fill.Width },
        new Column
        {
            Fill = Fill.Width,
            Children =
            [
                new ValueLine("value.potential", $"{child.Vigour}"),
                new ValueLine("value.charm", $"{child.BaseCharm}"),
                UnitWords.ElixirLine(child),
            ],
        },
        new MasteryGrid(child, onlyGifts: true));

    private void DescribeCompany(Unit unit)
    {
        detail.Add(new Label(Page == Kin.Friends ? HouseholdTexts.FriendsHelp : HouseholdTexts.AncestorsHelp, TextStyle.Second) { Fill = Fill.Width });
        // Goodwill is shown for friends only; an ancestor has the power line alone.
        detail.Add(new Column { Fill = Fill.Width, Children = Page == Kin.Friends ? [UnitWords.PowerLine(unit), UnitWords.GoodwillLine(Life, unit)] : [UnitWords.PowerLine(unit)] });
        if (UnitWords.HelpOf(Life, unit) is { } help)
            detail.Add(new Label(help.When, TextStyle.Name), new Label(help.Text) { Fill = Fill.Width });
    }

    private void Act()
    {
        // The button is visible only with somebody chosen, hence no check for null. The local
        // keeps the visit with the person asked about, even if the choice moves on before the
        // answer comes.
        var unit = chosen!;
        switch (Page)
        {
            case Kin.Friends:
                // The deed waits for Ask to call back with the hours. This page closes before the
                // message goes out, so whoever answers OpenVisit finds it gone.
                Visit.Ask(Life, unit, string.Format(HouseholdTexts.VisitQuestion, unit.DisplayName), hours =>
                {
                    Close();
                    Life.Messages.Broadcast(new OpenVisit(unit, hours));
                });
                break;
            case Kin.Children:
                // This class registers for no messages, so it refreshes by hand to show the new
                // heir. LetRest gets Refresh as a callback for the same purpose.
                household.ChooseHeir(unit);
                Refresh();
                break;
            default:
                household.LetRest(unit, Refresh);
                break;
        }
    }
}
