using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Another player's hero to fight, the marks of the day, and the own hero for others.</summary>
public sealed class ProfileDuelLayout : BaseLayout
{
    private const int Difficulties = 3;

    private readonly Column guest = new() { Fill = Fill.Width, Spacing = 12 };
    private readonly Column marks = new() { Fill = Fill.Width, Spacing = 4 };
    private readonly TextBox name;
    private readonly AmountTag lots = new(Icons.Of(Stock.Lots), "", Words.NameOf(Stock.Lots));
    private readonly Button find;
    private DuelProfile? shown;

    public ProfileDuelLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.DuelTitle;
        Seal = "menu.rivals";
        name = new TextBox(Duels.Name) { Limit = DuelProfile.LongestName, Width = 190, Entered = Rename };
        find = new Button(ChallengeTexts.DuelFind, Duels.Invite);
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 36,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Width = 500,
                    Spacing = 16,
                    Children =
                    [
                        guest,
                        new Row
                        {
                            Spacing = 12,
                            Children = [find, new Button(ChallengeTexts.DuelRead, Paste) { Tip = new HoverTip(ChallengeTexts.DuelRead, ChallengeTexts.DuelReadHint) }],
                        },
                        new Label(ChallengeTexts.DuelOwn, TextStyle.Name),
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
                    Fill = Fill.Width,
                    Spacing = 12,
                    Children =
                    [
                        new Label(ChallengeTexts.DuelMarks, TextStyle.Name),
                        marks,
                        new Row
                        {
                            Spacing = 18,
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
        foreach (var button in Footer.Children.OfType<Button>())
            button.WhyNot = shown is null ? ChallengeTexts.DuelNobodyYet : null;

        marks.Clear();
        for (var mark = 0; mark < DuelHall.Marks; mark++)
            marks.Add(MakeMark(mark));

        guest.Clear();
        if (shown is null)
        {
            guest.Add(new Label(ChallengeTexts.DuelNobody) { Fill = Fill.Width });
            return;
        }

        var hero = shown.Hero;
        guest.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 18,
            Children =
            [
                new Portrait(hero.Portrait ?? "") { Size = new(150), Frame = FactionColours.Of(hero.Faction) },
                new Column
                {
                    Fill = Fill.Width,
                    Spacing = 4,
                    Children =
                    [
                        new Label(hero.DisplayName, TextStyle.Speaker) { Fill = Fill.Width, IsPlain = true, MaxLines = 1 },
                        new Label(Life.RoleOf(hero), TextStyle.Second) { Fill = Fill.Width },
                        new Label(string.Format(ChallengeTexts.DuelPower, $"{hero.Power:N0}", shown.Friends.Count)) { Fill = Fill.Width },
                        new Label(string.Format(ChallengeTexts.DuelGuest, shown.Name, $"{shown.Power:N0}"), TextStyle.Note) { Fill = Fill.Width, IsPlain = true },
                        new Label(Duels.GuestScore > 0 ? string.Format(ChallengeTexts.DuelLast, $"{Duels.GuestScore:N0}") : "", TextStyle.Note) { Fill = Fill.Width },
                    ],
                },
            ],
        });
    }

    protected override void OnFrame(float seconds)
    {
        base.OnFrame(seconds);
        find.WhyNot = Duels.IsAsking ? "" : null;
        if (shown != Duels.Guest)
            Refresh();
    }

    private Row MakeMark(int mark)
    {
        var threshold = DuelHall.ThresholdOf(mark);
        var claim = new Button(Duels.IsClaimed(mark) ? ChallengeTexts.DuelClaimed : ChallengeTexts.DuelClaim, () =>
        {
            Duels.Claim(mark);
            Refresh();
        })
        {
            Height = 36,
            WhyNot = Duels.IsClaimed(mark) ? "" : Duels.IsReached(mark) ? null : string.Format(ChallengeTexts.DuelTooFew, $"{threshold:N0}"),
        };
        return new Row
        {
            Fill = Fill.Width,
            Height = 42,
            Spacing = 16,
            Children =
            [
                new Label(string.Format(ChallengeTexts.DuelMark, $"{threshold:N0}")) { Fill = Fill.Width },
                new AmountTag(Icons.Of(Stock.Lots), $"{mark + 1}", Words.NameOf(Stock.Lots)) { Width = 60 },
                claim,
            ],
        };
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
        { Tip = new HoverTip(words, tip) };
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
