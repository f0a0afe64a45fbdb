/*
 * Shows one place on the map as a pressable mark, and passes a press on to the map layout as a
 * wish to walk there. Refresh copies what the place and the hero's tasks say into fields and child
 * nodes; drawing, tips and colours then work from these copies. The layout calls it when places or
 * tasks change, and sets IsUnderButton whenever its buttons move. What follows the hour or the
 * pointer, such as the shade of the name and the news sign, is renewed each frame instead.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A place on the map: its houses, its name on paper, the banner of whoever holds it, and what waits there.</summary>
public sealed class PlaceMark : Pressable
{
    private const float Wide = 180;
    private const float High = 150;
    /// <summary>
    /// Height of the ground line below the mark's upper edge. Houses and banners stand on it and
    /// the name hangs under it, so moving it moves them all.
    /// </summary>
    private const float Foot = 104;
    private const float Raised = 1.07f;
    private const float Veiled = .42f;

    private readonly WorldMapLayout map;
    private readonly WorldMapPlace place;
    private readonly string houses;
    private readonly string lamps;
    private readonly Label name = new("", TextStyle.Button) { Anchor = Anchor.Top, Margin = new(0, Foot + 4, 0, 0), MaxLines = 1 };
    private readonly Picture news = new("icons/menu.notice") { Size = new(26), Anchor = Anchor.Top, Position = new(-56, 14), Tint = Palette.Red };
    private readonly Picture errand = new("icons/menu.tasks") { Size = new(26), Anchor = Anchor.Top, Position = new(52, 18), Tint = Palette.Red, Visible = false };
    private readonly Badge tasks = new() { Anchor = Anchor.Top, Position = new(52, 18) };
    private readonly Picture goal = new("seals/menu.notice") { Size = new(44), Anchor = Anchor.Top, Position = new(56, 0), Lighting = Light.Plain, Visible = false };
    private readonly Picture siege = new("icons/menu.siege") { Size = new(42), Anchor = Anchor.Centre, Lighting = Light.Plain };
    private readonly Picture siegePaper = new(Rings.Fill) { Size = new(66), Anchor = Anchor.Top, Tint = Palette.MapPaper, Visible = false };
    private PlaceState state;
    private string? seat;
    private string? holder;
    private string? attacker;
    /// <summary>
    /// Kept from the last Refresh, so that asking for the refusal each frame needs no new
    /// ContestBench.
    /// </summary>
    private string? contestRefusal;

    public PlaceMark(WorldMapLayout map, WorldMapPlace place)
    {
        this.map = map;
        this.place = place;
        state = place.State;
        houses = MapPictures.HousesOf(place);
        lamps = houses + MapPictures.Lamps;
        Name = place.Row.Id;
        Size = new(Wide, High);
        // The ground line comes to lie 14 below the place's point: a point at (500, 400) puts the
        // mark at (410, 310) and its foot at 414.
        Position = new(place.Point.X - (Wide / 2), place.Point.Y - Foot + 14);
        CanFocus = false;
        Sound = null;
        Clicked = () => map.WalkTo(place);
        siegePaper.Add(siege);
        Add(name, goal, errand, tasks, news, siegePaper);
    }

    /// <summary>
    /// The order matters: the seals are placed from the task count and the goal's visibility, and
    /// the name is shaded from the seat and the refusal, so these are set first.
    /// </summary>
    public void Refresh()
    {
        name.Text = place.Name;
        state = place.State;
        seat = place.Faction;
        holder = seat ?? state.Owner;
        attacker = state.Attacker;
        contestRefusal = place.Kind == PlaceKind.Contest ? new ContestBench(map.Hub.Life, place.Id).Refusal : null;
        // Story steps are left out because the goal seal already stands for them.
        tasks.Count = Promised.Count(task => !task.IsStory);
        goal.Visible = GoalWay.LeadsTo(map.Hub, place);
        PlaceSeals();
        siegePaper.Visible = state.Siege != SiegeState.None;
        siege.Tint = state.Siege == SiegeState.Running ? Palette.Red : Palette.SoftInk;
        ShadeName();
    }

    /// <summary>The way in or the way there is offered above its roofs, and the seals make room.</summary>
    public bool IsUnderButton
    {
        get;
        set
        {
            // The layout sets this for all places each time it shows its buttons, so an unchanged
            // value leaves the seals alone.
            if (field == value)
                return;

            field = value;
            PlaceSeals();
        }
    }

    /// <summary>Why nobody would let the hero in; none when somebody would.</summary>
    public string? Refusal => place.IsShut ? string.Format(MapTexts.LevelNeeded, place.RequiredLevel) : contestRefusal;

    /// <summary>
    /// Wider than the place's own IsShut: a refused contest also veils the houses and pales the
    /// name.
    /// </summary>
    private bool IsShut => place.IsShut || contestRefusal is not null;

    private Unit Hero => map.Hub.Life.Hero;

    /// <summary>What the hero can do here of all that he has promised.</summary>
    private IEnumerable<GameEvent> Promised => map.Hub.Life.Events.Active.Where(task => map.Hub.Life.Events.PlacesOf(task).Contains(place.Id));

    /// <summary>Whoever points at a place may soon stand at its gate.</summary>
    protected override void OnTouchChanged()
    {
        if (IsHovered)
            LandView.Prepare(Stage.Services.Pictures, place.Land);
    }

    /// <summary>Whoever points at it has seen it.</summary>
    protected override void OnFrame(float seconds)
    {
        // Pointing at the mark once clears the news, and it stays cleared after the pointer leaves
        // until something else sets it again.
        state.HasNews &= !IsHovered;
        news.Visible = state.HasNews;
        // The paper behind the name is drawn with this same opacity, so both vanish together under
        // the bar.
        name.Opacity = map.Hub.Frame.IsUnderBar(name) ? 0 : map.Hub.Frame.Shown;
        ShadeName();
    }

    /// <summary>At night its paper is darker, and so is whatever is written in a paler ink.</summary>
    private void ShadeName()
    {
        const float AtNight = .6f;
        // The hero's own seat wins over a shut one. Null sets no special ink, so other names need
        // no darkening.
        name.Colour = seat is not null && seat == Hero.Faction ? Darker(Palette.Blue) : IsShut ? Darker(Palette.SoftInk) : null;

        // Night scales the step towards plain ink: at 0 the colour is unchanged, at 1 it has gone
        // .6 of the way.
        Color Darker(Color ink) => Color.Lerp(ink, Palette.Ink, AtNight * map.Hub.Daylight.Now.Night);
    }

    private void PlaceSeals()
    {
        // Goal comes before errand and tasks, which depend on it. The errand sign gives way to the
        // goal, and the count then sits at the goal's corner: (80, -4) normally, (122, -34) under
        // a button. Without a goal it sits by the errand, at (68, 10).
        siegePaper.Position = new(0, IsUnderButton ? -98 : -58);
        goal.Position = IsUnderButton ? new(98, -30) : new(56, 0);
        errand.Visible = tasks.Count > 0 && !goal.Visible;
        tasks.Position = goal.Visible ? goal.Position + new Vector2(24, -4) : errand.Position + new Vector2(16, -8);
    }

    /// <summary>
    /// Empty lines are taken out before joining, so a place without a note or a holder leaves no
    /// gap. The refusal is passed apart from them.
    /// </summary>
    protected override HoverTip? TipNow => new(
        place.Name,
        string.Join('\n', ((string[])[seat is not null ? FactionCatalogue.TradeOf(seat) : place.Row.Note, StateOfThings(), .. Promised.Select(EventWords.TitleOf)]).Where(line => line != "")),
        Refusal ?? "");

    /// <summary>Who holds it, who wants it, and what he thinks of the hero.</summary>
    private string StateOfThings() => GateCard.SiegeOf(state) ?? this switch
    {
        _ when place.Id == Hero.Faction => MapTexts.Home,
        _ when attacker is not null => string.Format(MapTexts.Contested, FactionCatalogue.NameOf(attacker)),
        _ when holder == Hero.Faction && holder is not null => MapTexts.Yours,
        _ when IsFriend(holder) => string.Format(MapTexts.GladToSeeYou, FactionCatalogue.NameOf(holder!)),
        _ when holder is not null && seat is null => string.Format(MapTexts.HeldBy, FactionCatalogue.NameOf(holder)),
        _ => "",
    };

    /// <summary>
    /// The null test comes first and guards the lookup in the standings; StateOfThings relies on it
    /// when it names the holder. The hero's own faction doesn't count as a friend, and an outsider
    /// has none.
    /// </summary>
    private bool IsFriend(string? faction) =>
        faction is not null && faction != Hero.Faction && !map.Hub.Life.IsHeroOutsider && map.Hub.Life.Progress.Standings[faction].IsFriendly;

    protected override void Draw(Painter painter)
    {
        // The box is measured up from the foot, so a hovered house grows upwards and to both sides
        // but stays on the ground. A picture of 100 by 80 has its top at 24, and at 18.4 when
        // raised.
        var size = Stage.Services.Pictures.SizeOf(houses);
        if (IsHovered)
            size *= Raised;

        // Whoever isn't let in sees it through the mist.
        var box = new Box((Wide - size.X) / 2, Foot - size.Y, size.X, size.Y);
        painter.Picture(houses, box, IsShut ? Color.White * Veiled : null);
        if (seat is not null)
            painter.Picture(MapPictures.Roofs, box, FactionColours.Of(seat));

        var light = map.Hub.Daylight.Now;
        painter.Shine(lamps, box, Color.White * light.Lamps);

        // Holder to the right, attacker to the left, each overlapping the edge of the houses by 8.
        // For houses 100 wide the banners start at 132 and 14. Both follow the raised size.
        DrawBanner(painter, holder, (Wide / 2) + (size.X / 2) - 8);
        DrawBanner(painter, attacker, (Wide / 2) - (size.X / 2) - 26);
        painter.Part(Kit.Plate, name.Area.Shrink(new(-12, -2)), light.OnPaper * name.Opacity);
    }

    private void DrawBanner(Painter painter, string? faction, float at)
    {
        if (faction is null)
            return;

        // As tall as its distance above the ground line, so the pole ends at the foot of the
        // houses.
        painter.Picture(MapPictures.Banner, new(at, Foot - 78, 34, 78), FactionColours.Of(faction));
        painter.Picture(FactionColours.SignOf(faction), new(at + 8, Foot - 70, 20, 20), Palette.LightText);
        if (IsFriend(faction))
            painter.Picture("icons/sign.heart", new(at + 10, Foot - 48, 16, 16), Palette.LightText);
    }
}
