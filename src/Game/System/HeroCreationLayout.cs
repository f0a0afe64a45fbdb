/*
 * Lets the player choose a hall, a name and talents for a new hero, then enters the life that
 * comes of it. The constructor builds two states of one page: the view from afar, with doors, name
 * and hall sheet, and the talent question. Choose writes the hall into the shared HeroCreation and
 * refreshes what depends on it. GoToDoor settles the name, Stand swaps the two states, and Begin
 * starts the life. TalentSheet works on the same HeroCreation, so both halves see one set of
 * choices.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Somebody with an old lamp has seven doors in the mist to choose from. At the chosen one waits a question: what is the
/// stranger good at? Then he sets out.
/// </summary>
public sealed class HeroCreationLayout : Node
{
    /// <summary>Faces, doors and words stay together, however wide the window is.</summary>
    private const float Together = 1280;

    private const float StepSeconds = .25f;
    private const float WalkSeconds = .6f;
    /// <summary>
    /// Scale of the court while the question is open; from afar it is 1.
    /// </summary>
    private const float AtTheDoor = 1.3f;
    private const float Rise = 30;
    /// <summary>
    /// The loop in GoToDoor starts at 1, so 3 gives two delayed sounds, at .17 and .34 seconds.
    /// </summary>
    private const int Knocks = 3;

    private static readonly Daylight Dusk = new(Warmth: .4f, Night: .65f, Lamps: 1, Mist: 0);

    private readonly MistvaleGame game;
    private readonly HeroCreation hero;

    /// <summary>Whoever walks up to a door comes closer to the point where every hall has its own.</summary>
    private readonly LandView court = new(() => Dusk) { Cut = LandCut.Whole, Pivot = new(.5f, .36f) };
    private readonly TalkingFace doorkeeper = new(Anchor.BottomLeft, looksRight: true);
    private readonly Label greeting = new("", TextStyle.Body) { Width = 290, Align = Align.Centre, Margin = new(16, 8) };
    private readonly Picture seal = new("") { Size = new(42) };
    private readonly Label hall = new("", TextStyle.PanelTitle) { MaxLines = 1 };
    private readonly Label about = new("", TextStyle.Second) { Fill = Fill.Width, Align = Align.Centre };
    private readonly Label gift = new("", TextStyle.Body) { Fill = Fill.Width, Align = Align.Centre };
    private readonly TextBox name;
    private readonly Row doors = new() { Fill = Fill.Width };
    private readonly Node people;
    private readonly Node afar;
    private readonly Node doorstep;
    private readonly TalentSheet question;

    public HeroCreationLayout(MistvaleGame game, HeroCreation hero)
    {
        this.game = game;
        this.hero = hero;
        Fill = Fill.Both;
        // Has to exist before Answer() puts it into the tree below. What is typed reaches the hero
        // only in GoToDoor, through TryRename.
        name = new TextBox(hero.Name)
        {
            Limit = HeroCreation.LongestName,
            Width = 190,
            Tip = HeroTexts.Name,
            Entered = GoToDoor,
        };
        // An empty caption means there is a title to go back to, so the corner holds the back
        // button; otherwise it tells the lineage. OnKey uses the same test for Escape, and the two
        // must agree.
        afar = new Node
        {
            Fill = Fill.Both,
            Children = [Speech(), HallSheet(), Answer(), hero.Caption == "" ? new Button(HeroTexts.Back, game.ShowTitle) { Margin = 24 } : Lineage()],
        };
        // The far view is a child of this node, so Stand can hide plates and hall sheet while both
        // faces and the lamp remain at the door.
        people = new Node
        {
            Width = Together,
            Fill = Fill.Height,
            Children =
            [
                doorkeeper,
                new TalkingFace(Anchor.BottomRight, looksRight: false) { Portrait = hero.Portrait },
                new OldLamp { Anchor = Anchor.BottomRight, Margin = new(0, 0, 238, -6) },
                afar,
            ],
        };
        // Each door's click keeps its own faction, since the loop variable is new in every round.
        // Weapon and tip are worked out once, here.
        foreach (var faction in FactionIds.Main)
            doors.Add(new HallDoor(faction, WeaponOf(faction), () => Choose(faction)) { Tip = TeachingOf(faction) });

        doorstep = new Node
        {
            Fill = Fill.Width,
            Children =
            [
                new MistBank(),
                new Column
                {
                    Width = Together,
                    Anchor = Anchor.Top,
                    Padding = new(24, 0, 24, 12),
                    Spacing = 10,
                    Align = Align.Centre,
                    Children = [new Label(HeroTexts.WhichHall, TextStyle.PlaceName) { Outline = Palette.MapPaper }, doors],
                },
            ],
        };
        // The motion setting is read once, while the page is built.
        court.Add(new MistLayer("title/mist-near", game.Settings.MotionOn ? 6 : 0) { Margin = new(0, 0, 0, 120), Opacity = .6f });
        // Starts hidden, so the page opens in the far view without a call to Stand.
        question = new TalentSheet(hero, () => Stand(isAtDoor: false), Begin) { Visible = false };
        Add(court, new Column { Fill = Fill.Both, Align = Align.Centre, Children = [people, doorstep, question] });
        // Comes last because it fills the labels made empty above and marks one of the doors,
        // which must all be in their row by then.
        Choose(hero.Faction);
    }

    protected override void OnEnter()
    {
        if (hero.Caption != "")
            PlaySound("lamp");
    }

    /// <summary>Enter goes to the door. Escape steps back: from the name, from the door, and from the yard.</summary>
    protected override bool OnKey(KeyPress key)
    {
        // Does not return here: Enter falls through to the next test and is reported as not
        // handled. While the question is open it does nothing in this method.
        if (key.Key == Keys.Enter && !question.Visible)
            GoToDoor();
        if (key.Key != Keys.Escape)
            return false;

        // The innermost state goes first, so one press undoes one step. With a caption there is no
        // title to return to, and Escape in the yard is swallowed without effect.
        if (question.Visible)
            Stand(isAtDoor: false);
        else if (name.HasFocus)
            Stage.Keyboard.Focus = null;
        else if (hero.Caption == "")
            game.ShowTitle();

        return true;
    }

    /// <summary>Behind every court lies the valley, as it did a moment ago.</summary>
    protected override void Draw(Painter painter) => TitleScreen.DrawValley(painter, this);

    private Node Speech() => new NinePatch(Kit.Plate) { Anchor = Anchor.BottomLeft, Margin = new(56, 0, 0, 292), Children = [greeting] };

    /// <summary>The stranger says who is there.</summary>
    private Node Answer() => new NinePatch(Kit.Plate)
    {
        Anchor = Anchor.BottomRight,
        Margin = new(0, 0, 56, 292),
        Children = [new Row { Spacing = 10, Padding = new(18, 10, 14, 10), Align = Align.Centre, Children = [new Label(HeroTexts.MyNameIs), name] }],
    };

    private PaperSheet HallSheet() => new()
    {
        Anchor = Anchor.Bottom,
        Margin = new(0, 0, 0, 14),
        Width = 448,
        Padding = new(24, 14, 24, 18),
        Spacing = 6,
        Align = Align.Centre,
        Children =
        [
            new Row { Spacing = 12, Children = [seal, hall] },
            about,
            gift,
            new Button(HeroTexts.ThisDoor, GoToDoor) { IsMain = true, Width = 240, Margin = new(0, 6, 0, 0) },
        ],
    };

    /// <summary>Whose child it is that stands there now.</summary>
    private Node Lineage() => new NinePatch(Kit.Plate)
    {
        Anchor = Anchor.TopRight,
        Margin = 24,
        Children =
        [
            new Column
            {
                Margin = new(16, 6, 16, 10),
                Children = [new Label(hero.LampName, TextStyle.Speaker), new Label(hero.Caption, TextStyle.Second) { Width = 360 }, new Label(hero.Likeness, TextStyle.Second) { Width = 360, Visible = hero.Likeness != "" }],
            },
        ],
    };

    /// <summary>
    /// Runs once from the constructor and again for each door clicked. Everything on the page that
    /// depends on the hall has to be set here, as nothing else refreshes it.
    /// </summary>
    private void Choose(string faction)
    {
        // One assignment for both, so the court behind always shows the hall that the hero holds.
        hero.Faction = court.Land = faction;
        var opens = hero.DoorkeeperOf(faction);
        doorkeeper.Portrait = opens.Portrait;
        greeting.Text = $"“{opens.Line}”";
        seal.Id = "seals/" + faction;
        hall.Text = FactionCatalogue.NameOf(faction);
        about.Text = FactionCatalogue.DescriptionOf(faction);
        gift.Text = string.Format(HeroTexts.Gift, FactionCatalogue.GiftOf(faction));
        gift.Tip = TeachingOf(faction);
        // Relies on each door's Name being its faction id, and on the row holding nothing but
        // HallDoors: the cast throws on any other node.
        foreach (var door in doors.Children.Cast<HallDoor>())
            door.IsChosen = door.Name == faction;
    }

    /// <summary>
    /// Reached by the hall sheet's button, by Enter and from the name box. A name that TryRename
    /// turns down leaves the player in the far view.
    /// </summary>
    private void GoToDoor()
    {
        if (!hero.TryRename(name.Text))
            return;

        WorldMapLayout.Prepare(Stage.Services.Pictures);
        for (var knock = 1; knock < Knocks; knock++)
            After(knock * .17f, () => PlaySound("press"));

        Stand(isAtDoor: true);
    }

    /// <summary>From afar there are seven doors; at the chosen one there is a question.</summary>
    private void Stand(bool isAtDoor)
    {
        // The name box is about to be hidden along with the far view, so it must not go on holding
        // the keyboard.
        Stage.Keyboard.Focus = null;
        question.Visible = isAtDoor;
        afar.Visible = doorstep.Visible = !isAtDoor;
        court.ScaleTo(isAtDoor ? AtTheDoor : 1, WalkSeconds);
        // All three parts are reset and animated, the hidden ones too, so whichever is visible
        // starts at opacity 0 and 30 units off its place. They arrive after .25 seconds, while the
        // court is still scaling for .6.
        foreach (var part in (ReadOnlySpan<Node>)[people, doorstep, question])
        {
            part.ComeUp();
            part.Opacity = 0;
            part.Position = new(0, Rise);
            part.FadeTo(1, StepSeconds).MoveTo(0, 0, StepSeconds);
        }
    }

    /// <summary>
    /// Null from the hero means that no life came about; the question then simply stays open.
    /// </summary>
    private void Begin()
    {
        if (hero.Begin() is { } life)
            game.Enter(life);
    }

    /// <summary>
    /// A hall without a weapon style of its own gets the words for all weapons.
    /// </summary>
    private string WeaponOf(string faction) => hero.WeaponOf(faction) is { } style ? Words.Name(style.WordId()) : HeroTexts.AllWeapons;

    /// <summary>What the choice is worth in numbers: the hall's share of each level, and its gift.</summary>
    private HoverTip TeachingOf(string faction)
    {
        // Attributes that gain nothing are left out, and the order of the array is the order in
        // the tip. Gains of 2 hit points, 0 attack and 1 defence give two entries, joined by a
        // comma.
        var gain = hero.GrowthFrom(faction);
        (int Amount, string Word)[] parts =
        [
            (gain.MaxHp, "attribute.hit-points"), (gain.Attack, "attribute.attack"), (gain.Defence, "attribute.defence"),
            (gain.Agility, "attribute.agility"), (gain.Spirit, "attribute.spirit"),
        ];
        var gains = string.Join(", ", parts.Where(part => part.Amount > 0).Select(part => $"{Words.Name(part.Word)} +{part.Amount}"));
        return new(FactionCatalogue.NameOf(faction), $"{string.Format(HeroTexts.HallAdds, gains)}\n{string.Format(HeroTexts.HallGift, hero.GiftOf(faction))}");
    }

    /// <summary>Thick enough to write on.</summary>
    private sealed class MistBank : Node
    {
        private const int Rows = 4;
        private const float Apart = 260;

        /// <summary>
        /// At 260 apart, clouds 600 wide overlap their neighbours by 340, which leaves no gaps in a
        /// row.
        /// </summary>
        private static readonly Vector2 Cloud = new(600, 220);

        public MistBank() => Fill = Fill.Both;

        protected override void Draw(Painter painter)
        {
            for (var row = 0; row < Rows; row++)
            {
                // Odd rows start at -130, half a step to the left, so that clouds do not stand in
                // columns. x is a cloud's middle, and running one step past the width puts the
                // last middle at or beyond the right edge. For a width of 1280, even rows draw six
                // clouds, at 0 to 1300, and odd rows seven, at -130 to 1430.
                for (var x = row % 2 * -Apart / 2; x < Bounds.Width + Apart; x += Apart)
                    painter.Picture("light/mist", new(x - (Cloud.X / 2), (row * 42) - 60, Cloud.X, Cloud.Y), Palette.MapPaper);
            }
        }
    }
}
