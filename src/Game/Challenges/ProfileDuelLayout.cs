/*
 * Sets the hero opposite a guest from another player and lets the player invite one, read one from
 * the clipboard, fight him and claim the day's marks. The constructor lays out the fixed parts
 * once, and Refresh fills those that depend on the guest, the marks and the stock. The guest
 * himself is kept by Duels. OnFrame compares him with the one on show and refreshes when they
 * differ, so inviting and reading need not touch the page.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>"Bouts": another player's hero to fight, the marks of the day, and the own hero for others.</summary>
public sealed class ProfileDuelLayout : BaseLayout
{
    /// <summary>
    /// Numbers 0 to 2 are handed to Duels.Fight as they are. MakeButton takes whatever is above 1
    /// for the full one.
    /// </summary>
    private const int Difficulties = 3;
    private const float OwnWidth = 322;

    /// <summary>
    /// Lies over the picture of the yard and holds the hero together with either the guest or an
    /// empty chair.
    /// </summary>
    private readonly Node fighters = new() { Fill = Fill.Both };
    private readonly Column guest = new() { Fill = Fill.Width, Spacing = 4 };
    private readonly Column marks = new() { Fill = Fill.Width, Spacing = 2 };
    private readonly TextBox name;
    private readonly AmountTag lots = new(Icons.Of(Stock.Lots), "", Words.NameOf(Stock.Lots));
    private readonly Button rename;
    private readonly Button find;
    private readonly Button read;
    private readonly Label how = new(ChallengeTexts.DuelHow, TextStyle.Note);
    /// <summary>
    /// Made once and kept, because they do not depend on the guest. They come into the footer only
    /// while there is one to fight.
    /// </summary>
    private readonly Button[] fights;
    /// <summary>
    /// The guest for whom the page was last built, null for nobody. It may lag behind Duels.Guest
    /// until the next frame.
    /// </summary>
    private DuelProfile? shown;

    public ProfileDuelLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.DuelTitle;
        Seal = "menu.bouts";
        // Pressing enter in the box and clicking the button both run Rename, so a name is checked
        // in the same way by either.
        name = new TextBox(Duels.Name) { Limit = DuelProfile.LongestName, Fill = Fill.Width, Entered = Rename };
        rename = new Button(ChallengeTexts.DuelRename, Rename);
        find = new Button(ChallengeTexts.DuelFind, Duels.Invite);
        read = new Button(ChallengeTexts.DuelRead, Paste) { Tip = new HoverTip(ChallengeTexts.DuelRead, ChallengeTexts.DuelReadHint) };
        fights = [.. Enumerable.Range(0, Difficulties).Select(MakeButton)];
        var own = new Column
        {
            Width = OwnWidth,
            Spacing = 8,
            Children =
            [
                MakeHeading(Life.Hero, $"{Life.Hero.Power:N0}"),
                new Label(ChallengeTexts.DuelName, TextStyle.Second),
                new Row { Fill = Fill.Width, Spacing = 12, Children = [name, rename] },
            ],
        };
        var waysToLeave = new Row
        {
            Width = OwnWidth,
            Spacing = 12,
            Children =
            [
                new Button(ChallengeTexts.DuelLeave, () => Duels.LeaveHero()) { Tip = new HoverTip(ChallengeTexts.DuelLeave, ChallengeTexts.DuelLeaveTip) },
                new Button(ChallengeTexts.DuelCopy, Copy) { Tip = new HoverTip(ChallengeTexts.DuelCopy, ChallengeTexts.DuelCopyTip) },
            ],
        };
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 32,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Fill = Fill.Width,
                    Spacing = 10,
                    Children =
                    [
                        new LandView(hub, PlaceIds.PracticeYard) { Height = 250, Children = [fighters] },
                        new Row { Fill = Fill.Width, Spacing = 16, Align = Align.Start, Children = [own, guest] },
                        new Row { Spacing = 16, Children = [waysToLeave, new Row { Spacing = 12, Children = [find, read] }] },
                    ],
                },
                new Column
                {
                    Width = 350,
                    Fill = Fill.Height,
                    Spacing = 12,
                    Children =
                    [
                        new Label(ChallengeTexts.DuelMarks, TextStyle.Name),
                        marks,

                        // Its button stands in one row with those at the left.
                        new Node { Fill = Fill.Height },
                        new Row
                        {
                            Spacing = 18,
                            Children = [new Button(ChallengeTexts.DuelDraw, Duels.DrawPages) { Tip = new HoverTip(ChallengeTexts.DuelDraw, ChallengeTexts.DuelDrawTip) }, lots],
                        },
                    ],
                },
            ],
        });
        // Drawing pages and claiming marks deal in lots, so the amount and the marks have to
        // follow the stock while the page is open.
        RefreshOn<StockChanged>();
    }

    private DuelHall Duels => Life.Duels;

    protected override void Refresh()
    {
        // Stored before anything is built, as OnFrame compares with it. Were it left as it was,
        // the page would be rebuilt in every frame after a change of guest.
        shown = Duels.Guest;
        lots.Text = $"{Life.Progress.Stocks.Lots:N0}";
        // Without a guest, finding one is the main thing to do. With one, that falls to the middle
        // of the three fights.
        find.IsMain = shown is null;
        find.Text = shown is null ? ChallengeTexts.DuelFind : ChallengeTexts.DuelFindAnother;
        marks.Clear();
        for (var mark = 0; mark < DuelHall.Marks; mark++)
            marks.Add(MakeMark(mark));

        // Made anew each time, so that the figures and the colours of their robes fit the present
        // hero and guest.
        fighters.Clear();
        fighters.Add(new Fighter(Life, Life.Hero, looksLeft: false));
        guest.Clear();
        if (shown is null)
        {
            fighters.Add(new Picture("stills/chair") { Size = new(132, 99), Anchor = Anchor.BottomRight, Margin = new(0, 0, 94, 8) });
            guest.Add(new Label(ChallengeTexts.DuelNobody, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk });
            // The fights may still be there from a guest who has gone, and without one there is
            // nobody to fight.
            Footer.Clear();
            return;
        }

        fighters.Add(new Fighter(Life, shown.Hero, looksLeft: true));
        // The name and strength are always told. His line follows only if he left one, and the
        // last score only if it is above 0, so there are one to three lines.
        var lines = string.Format(ChallengeTexts.DuelGuest, shown.Name, $"{shown.Strength:N0}");
        if (shown.Line != "")
            lines += "\n" + string.Format(ChallengeTexts.DuelLine, shown.Line);
        if (Duels.GuestScore > 0)
            lines += "\n" + string.Format(ChallengeTexts.DuelLast, $"{Duels.GuestScore:N0}");

        // This is the power of the hero alone, while the first line gives the strength of the
        // whole profile. Friends are only counted beside it and add nothing to the number here.
        var strength = $"{shown.Hero.Power:N0}";
        if (shown.Friends.Count > 0)
            strength = string.Format(ChallengeTexts.DuelPowerAndFriends, strength, shown.Friends.Count);

        guest.Add(
            MakeHeading(shown.Hero, strength),
            new Label(lines, TextStyle.Note) { Fill = Fill.Width, IsPlain = true });
        // Assigned as a whole and not added, so that a second refresh with a guest does not double
        // the row.
        Footer.Children = [how, .. fights];
    }

    protected override void OnFrame(float seconds)
    {
        base.OnFrame(seconds);
        // Asked in every frame, since nothing here is told when a search begins or ends.
        find.WhyNot = Duels.IsAsking ? "" : null;
        // The button is there only while the box holds another name than the stored one. Blanks at
        // either end do not count, just as Rename cuts them off.
        rename.Visible = name.Text.Trim() != Duels.Name;
        // The one place where a new guest is noticed, whether he was invited or read from the
        // clipboard.
        if (shown != Duels.Guest)
            Refresh();
    }

    private static Column MakeHeading(Unit fighter, string strength) => new()
    {
        Fill = Fill.Width,
        Children =
        [
            new Label(fighter.DisplayName, TextStyle.Name) { Fill = Fill.Width, IsPlain = true, MaxLines = 1 },
            new AmountTag("icons/menu.battle", $"{Words.Name("value.power")} {strength}", Words.Name("value.power")),
        ],
    };

    /// <summary>What a good bout is worth today. Only what can be taken has a button.</summary>
    private Row MakeMark(int mark)
    {
        // A mark passes through three states: too low, reached and claimed. Claimed is asked first
        // for picture and text, and only a mark reached but not yet claimed gets a button. Button
        // and text are both 92 wide, so the amounts before them stay in one column. The first
        // mark, 0, shows 1 lot, the next 2.
        var threshold = DuelHall.ThresholdOf(mark);
        var (isClaimed, isReached) = (Duels.IsClaimed(mark), Duels.IsReached(mark));
        return new Row
        {
            Fill = Fill.Width,
            Height = 42,
            Spacing = 14,
            Children =
            [
                new Picture(isClaimed ? "icons/sign.tick" : "icons/sign.star") { Size = new(20), Tint = isClaimed ? Palette.Jade : isReached ? Palette.Red : Palette.FaintInk },
                new Label(string.Format(ChallengeTexts.DuelMark, $"{threshold:N0}")) { Fill = Fill.Width, Colour = isReached ? null : Palette.SoftInk },
                new AmountTag(Icons.Of(Stock.Lots), $"{mark + 1}", Words.NameOf(Stock.Lots)) { Width = 76 },
                isReached && !isClaimed
                    ? new Button(ChallengeTexts.DuelClaim, () => Claim(mark)) { Width = 92, Height = 36 }
                    : new Label(isClaimed ? ChallengeTexts.DuelClaimed : ChallengeTexts.DuelNotYet, TextStyle.Note)
                    {
                        Width = 92,
                        Align = Align.End,
                        Colour = Palette.SoftInk,
                        Tip = isClaimed ? null : new HoverTip(string.Format(ChallengeTexts.DuelTooFew, $"{threshold:N0}")),
                    },
            ],
        };
    }

    private void Claim(int mark)
    {
        Duels.Claim(mark);
        // The row is made anew at once, so that its button gives way to the word for a claimed
        // mark and cannot be clicked twice.
        Refresh();
    }

    /// <summary>
    /// The same words serve as the button's text and as the heading of its tip. Number 1, the even
    /// fight, is the main one.
    /// </summary>
    private Button MakeButton(int difficulty)
    {
        var (words, tip) = difficulty switch
        {
            0 => (ChallengeTexts.DuelGentle, ChallengeTexts.DuelGentleTip),
            1 => (ChallengeTexts.DuelEven, ChallengeTexts.DuelEvenTip),
            _ => (ChallengeTexts.DuelFull, ChallengeTexts.DuelFullTip),
        };
        return new Button(words, () =>
        {
            // The page closes itself before the fight is started, as the pages for the tales and
            // the steps do.
            Close();
            Duels.Fight(difficulty);
        })
        { Tip = new HoverTip(words, tip), IsMain = difficulty == 1 };
    }

    private void Rename()
    {
        // Checked and stored without the blanks at either end. A name that is refused leaves the
        // stored one as it was and shows a tip with the longest length allowed.
        if (HeroCreation.IsValidName(name.Text.Trim()))
            Duels.Name = name.Text.Trim();
        else
            Hub.Tips.ShowTip(string.Format(ChallengeTexts.DuelNameRefused, DuelProfile.LongestName));

        // Done in both cases: a refused text gives way to the name still in use, and an accepted
        // one is shown as it was stored. The button for renaming then goes with the next frame.
        name.Text = Duels.Name;
    }

    /// <summary>
    /// Nothing is refreshed here. If the text brings a new guest, OnFrame finds him.
    /// </summary>
    private void Paste() => Duels.Receive(Stage.Services.Clipboard.Text);

    /// <summary>
    /// Puts the own hero on the clipboard as text, the counterpart to Paste, which hands the
    /// clipboard's text to Duels.
    /// </summary>
    private void Copy()
    {
        Stage.Services.Clipboard.Text = Duels.WriteOwn();
        Hub.ShowNotice(ChallengeTexts.DuelCopied);
    }

    /// <summary>One of the two who look at each other.</summary>
    private sealed class Fighter : Node
    {
        private readonly Figure figure;
        private readonly Color robe;
        private readonly bool looksLeft;

        public Fighter(Playthrough life, Unit unit, bool looksLeft)
        {
            figure = new Figure(unit);
            // Worked out once for each Fighter and not at every drawing. Refresh makes new ones,
            // which brings a changed robe in.
            robe = FactionColours.RobeOf(life, unit);
            this.looksLeft = looksLeft;
            Size = new(200, 220);
            // The direction decides the corner as well: whoever looks left stands at the right, so
            // that the two face each other.
            Anchor = looksLeft ? Anchor.BottomRight : Anchor.BottomLeft;
            Margin = new(60, 0, 60, 6);
        }

        protected override void Draw(Painter painter) => figure.Draw(painter, Bounds, robe, looksLeft);
    }
}
