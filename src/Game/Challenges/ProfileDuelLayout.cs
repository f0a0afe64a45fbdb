using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>"Bouts": another player's hero to fight, the marks of the day, and the own hero for others.</summary>
public sealed class ProfileDuelLayout : BaseLayout
{
    private const int Difficulties = 3;
    private const float FaceSize = 196;

    private readonly Row ring = new() { Fill = Fill.Width, Height = 320, Spacing = 20, Align = Align.Start };
    private readonly Column marks = new() { Fill = Fill.Width, Spacing = 2 };
    private readonly TextBox name;
    private readonly AmountTag lots = new(Icons.Of(Stock.Lots), "", Words.NameOf(Stock.Lots));
    private readonly Button find;
    private DuelProfile? shown;

    public ProfileDuelLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.DuelTitle;
        Seal = "menu.bouts";
        name = new TextBox(Duels.Name) { Limit = DuelProfile.LongestName, Width = 210, Entered = Rename };
        find = new Button(ChallengeTexts.DuelFind, Duels.Invite);
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 40,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Fill = Fill.Width,
                    Spacing = 16,
                    Children =
                    [
                        ring,
                        new Row { Spacing = 12, Children = [find, new Button(ChallengeTexts.DuelRead, Paste) { Tip = new HoverTip(ChallengeTexts.DuelRead, ChallengeTexts.DuelReadHint) }] },
                        new Label(ChallengeTexts.DuelOwn, TextStyle.Name) { Margin = new(0, 10, 0, 0) },
                        new Row { Spacing = 12, Children = [new Label(ChallengeTexts.DuelName), name, new Button(ChallengeTexts.DuelRename, Rename)] },
                        new Row
                        {
                            Spacing = 12,
                            Children =
                            [
                                new Button(ChallengeTexts.DuelLeave, () => Duels.LeaveHero()) { Tip = new HoverTip(ChallengeTexts.DuelLeave, ChallengeTexts.DuelLeaveTip) },
                                new Button(ChallengeTexts.DuelCopy, Copy) { Tip = new HoverTip(ChallengeTexts.DuelCopy, ChallengeTexts.DuelCopyTip) },
                            ],
                        },
                    ],
                },
                new Column
                {
                    Width = 370,
                    Spacing = 12,
                    Children =
                    [
                        new Label(ChallengeTexts.DuelMarks, TextStyle.Name),
                        marks,
                        new Row
                        {
                            Spacing = 18,
                            Margin = new(0, 8, 0, 0),
                            Children = [new Button(ChallengeTexts.DuelDraw, Duels.DrawPages) { Tip = new HoverTip(ChallengeTexts.DuelDraw, ChallengeTexts.DuelDrawTip) }, lots],
                        },
                    ],
                },
            ],
        });
        for (var difficulty = 0; difficulty < Difficulties; difficulty++)
            Footer.Add(MakeButton(difficulty));

        RefreshOn<StockChanged>();
    }

    private DuelHall Duels => Life.Duels;

    protected override void Refresh()
    {
        shown = Duels.Guest;
        lots.Text = $"{Life.Progress.Stocks.Lots:N0}";
        Footer.Visible = shown is not null;
        find.IsMain = shown is null;
        marks.Clear();
        for (var mark = 0; mark < DuelHall.Marks; mark++)
            marks.Add(MakeMark(mark));

        ring.Clear();
        ring.Add(MakeFighter(Life.Hero, Life.Hero.DisplayName, $"{Life.Hero.Power:N0}", "", looksLeft: false));
        if (shown is null)
        {
            ring.Add(new EmptyNote("stills/chair", ChallengeTexts.DuelNobody) { Fill = Fill.Width });
            return;
        }

        var lines = string.Format(ChallengeTexts.DuelGuest, shown.Name, $"{shown.Power:N0}");
        if (shown.Line != "")
            lines += "\n" + string.Format(ChallengeTexts.DuelLine, shown.Line);
        if (Duels.GuestScore > 0)
            lines += "\n" + string.Format(ChallengeTexts.DuelLast, $"{Duels.GuestScore:N0}");

        var strength = $"{shown.Hero.Power:N0}";
        if (shown.Friends.Count > 0)
            strength = string.Format(ChallengeTexts.DuelPowerAndFriends, strength, shown.Friends.Count);

        ring.Add(new Label(ChallengeTexts.DuelAgainst, TextStyle.Shout) { TextScale = .7f, Margin = new(0, 76, 0, 0) });
        ring.Add(MakeFighter(shown.Hero, shown.Hero.DisplayName, strength, lines, looksLeft: true));
    }

    protected override void OnFrame(float seconds)
    {
        base.OnFrame(seconds);
        find.WhyNot = Duels.IsAsking ? "" : null;
        if (shown != Duels.Guest)
            Refresh();
    }

    /// <summary>One of the two who look at each other.</summary>
    private static Column MakeFighter(Unit fighter, string name, string power, string more, bool looksLeft) => new()
    {
        Width = 250,
        Spacing = 2,
        Align = Align.Centre,
        Children =
        [
            new Portrait(fighter.Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(fighter.Faction), LooksLeft = looksLeft },
            new Label(name, TextStyle.Name) { IsPlain = true, MaxLines = 1, Margin = new(0, 6, 0, 0) },
            new Row { Spacing = 6, Children = [new Picture("icons/menu.battle") { Size = new(20), Tint = Palette.SoftInk }, new Label(power, TextStyle.Second)] },
            new Label(more, TextStyle.Note) { IsPlain = true, Align = Align.Centre, TextScale = .92f, Visible = more != "" },
        ],
    };

    /// <summary>What a good bout is worth today. Only what can be taken has a button.</summary>
    private Row MakeMark(int mark)
    {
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
                new AmountTag(Icons.Of(Stock.Lots), $"{mark + 1}", Words.NameOf(Stock.Lots)) { Width = 52 },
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
        Refresh();
    }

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
            Close();
            Duels.Fight(difficulty);
        })
        { Tip = new HoverTip(words, tip), IsMain = difficulty == 1 };
    }

    private void Rename()
    {
        if (HeroCreation.IsValidName(name.Text.Trim()))
            Duels.Name = name.Text.Trim();
        else
            Hub.Tips.ShowTip(string.Format(ChallengeTexts.DuelNameRefused, DuelProfile.LongestName));

        name.Text = Duels.Name;
    }

    private void Paste() => Duels.Receive(Stage.Services.Clipboard.Text);

    private void Copy()
    {
        Stage.Services.Clipboard.Text = Duels.WriteOwn();
        Hub.ShowNotice(ChallengeTexts.DuelCopied);
    }
}
