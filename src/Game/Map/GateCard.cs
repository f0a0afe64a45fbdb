/*
 * Builds the panel shown at the gate of a place: a view of its land, a heading, facts about it, a
 * question and the buttons that answer it. Everything is put together once in the constructor from
 * the state of that moment, so a later change of the place does not reach an open card. The place
 * menu supplies the captions and decides, with the kind of place, which facts appear. Siege
 * wording is shared with the marks on the map through a static method.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What one sees from the gate: the land, who keeps it, who lives there and what lies about; and the way in.</summary>
public sealed class GateCard : QuestionPanel
{
    private const float LandHeight = 144;
    private const float FactScale = .85f;
    private const int FacesShown = 5;
    private const int FindsShown = 6;

    private readonly MainHub hub;
    private readonly WorldMapPlace place;
    private readonly PlaceMenu menu;

    /// <param name="leave">The answer that only goes away: the button in the corner says it.</param>
    /// <param name="whyNot">Why an answer can't be given just now.</param>
    public GateCard(MainHub hub, WorldMapPlace place, string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave, Func<int, string?>? whyNot = null)
        : base(chosen)
    {
        this.hub = hub;
        this.place = place;
        // Must be set before the content is built, because the heading, the note and the facts
        // read it; the spread below runs the lazy facts to their end right here.
        menu = new PlaceMenu(hub.Life, place);
        Leave = leave;
        // Without a leaving answer the panel can't be closed, so one of the buttons has to be
        // chosen.
        CanClose = leave is not null;
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 12,
            Children =
            [
                new LandView(hub, place.Land) { Height = LandHeight },
                MakeHeading(),
                new Label(place.Row.Note, TextStyle.Note) { Fill = Fill.Width, Visible = !menu.IsForSeat },
                .. MakeFacts(),
                new Label(question) { Fill = Fill.Width, TextScale = FactScale, Visible = question != "" },
            ],
        });

        // Keeps the numbers and not the texts, so that a chosen answer still carries its index in
        // the caller's list. With options "a", "", "b", "c" and leave 3, shown is 0 and 2.
        var shown = Enumerable.Range(0, options.Count).Where(number => options[number] != "" && number != leave).ToList();
        // Buttons enter the footer from last to first, and the first answer shown is the main one.
        // With no answers the loop doesn't run, so shown[0] is not read. Each reason is asked for
        // once, here, and is not renewed while the card is open.
        foreach (var number in shown.AsEnumerable().Reverse())
            Footer.Add(new Button(options[number], () => Choose(number)) { IsMain = number == shown[0], WhyNot = whyNot?.Invoke(number) });
    }

    public override string Says => place.Name;

    /// <summary>How a siege of the place stands; none when nobody has come.</summary>
    public static string? SiegeOf(PlaceState state) => state.Siege switch
    {
        SiegeState.Running => string.Format(MapTexts.Besieged, Calendar.DurationText(state.SiegeTicksLeft)),
        SiegeState.Lost => MapTexts.Fallen,
        _ => null,
    };

    private Column MakeHeading()
    {
        // A siege, running or lost, speaks before the trade of the seat's faction, and that before
        // the menu's caption. An empty text hides the whole row, seal included.
        var holder = SiegeOf(place.State) ?? (place.Faction is { } seat ? FactionCatalogue.TradeOf(seat) : menu.HolderCaption);
        return new Column
        {
            Fill = Fill.Width,
            Children =
            [
                new Row
                {
                    Fill = Fill.Width,
                    Children =
                    [
                        new Label(place.Name, TextStyle.PanelTitle) { Fill = Fill.Width, MaxLines = 1 },
                        new Label(string.Format(MapTexts.PlaceLevel, place.RequiredLevel), TextStyle.Note) { Colour = Palette.SoftInk, Visible = place.RequiredLevel > 1 },
                    ],
                },
                new Row
                {
                    Spacing = 8,
                    Visible = holder != "",
                    Children =
                    [
                        new Picture("seals/" + (place.Faction ?? place.State.Owner)) { Size = new(26), Visible = (place.Faction ?? place.State.Owner) is not null },
                        new Label(holder, TextStyle.Second),
                    ],
                },
            ],
        };
    }

    private IEnumerable<Node> MakeFacts()
    {
        if (menu.Regard is { } regard)
        {
            // The bar gets the share of the relation needed for friendship; the cast keeps it a
            // division of floats, so half the way gives .5. Once friendly, a word replaces the
            // numbers.
            yield return new Gauge(Words.Name("value.standing"), regard.IsFriendly ? MapTexts.Friends : $"{regard.Relation:N0} / {GameConstants.FriendlyRelation}", regard.Relation / (float)GameConstants.FriendlyRelation)
            {
                Tip = new HoverTip(Words.Name("value.standing"), menu.RegardCaption),
            };
        }

        if (place.State.IsOrdinary)
        {
            var people = hub.Life.Catalogues.Units;
            // Repeated ids are dropped before five are taken, but ids the catalogue can't find are
            // dropped after. One unknown id among the first five therefore leaves four faces, and
            // no sixth moves up.
            yield return MakeFact(
                string.Format(MapTexts.AtHome, place.State.Defenders, GameConstants.PlaceStockCap),
                new HoverTip(MapTexts.WhoLivesHere, place.Row.CrowdNote),
                place.Row.Crowd.Distinct().Take(FacesShown).Select(id => people.Find(id)).OfType<UnitTemplate>().Select(row => new Portrait(row.Portrait) { Size = new(44), Tip = row.Name }));
        }

        // Places that aren't ordinary pass 0, since their count of defenders is not used here.
        if (menu.Opposition is { } foes)
            yield return new Label(foes.Against(hub.Life, place.State.IsOrdinary ? place.State.Defenders : 0)) { Fill = Fill.Width, TextScale = FactScale };
        // Stands in for the place's note, which the constructor hides under the same condition.
        if (menu.IsForSeat)
            yield return new Label(SeatScript.GroundOf(hub.Life, place.Id), TextStyle.Second) { Fill = Fill.Width };

        // What follows counts treasure against the stock cap, which is shown for ordinary places
        // and no others.
        if (!place.State.IsOrdinary)
            yield break;

        var items = hub.Life.Catalogues.Items;
        // Unlike the crowd, repeated finds are kept, so an item listed twice is pictured twice.
        yield return MakeFact(
            string.Format(MapTexts.LyingAbout, place.State.Treasures, GameConstants.PlaceStockCap),
            new HoverTip(MapTexts.WhatLiesThere, place.Row.FindsNote),
            place.Row.Finds.Take(FindsShown).Select(id => items.Find(id)).OfType<Items.Item>().Select(item => new Picture(Icons.Of(item)) { Size = new(32), Tip = item.Name }));
    }

    private static Row MakeFact(string words, HoverTip tip, IEnumerable<Node> pictures) => new()
    {
        Fill = Fill.Width,
        Height = 46,
        Spacing = 8,
        Children = [.. pictures, new Label(words, TextStyle.Second) { Fill = Fill.Width, Align = Align.End, Tip = tip }],
    };
}
