/*
 * Lists the tales at the left and describes the chosen one at the right, with its land, the
 * strength of its foes and a button for each telling. Opening and clicking both end in Choose,
 * which stores the tale, refreshes the list and builds the description from nothing. Rows and
 * buttons read the chosen tale from that one field. A telling's button closes the page and begins
 * the tale.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The six tales: which of them Odd Ladle will tell now, and how truly.</summary>
public sealed class ChallengeLayout : BaseLayout
{
    /// <summary>
    /// Tellings are counted from 0, so they run from 0 to 2. NameOf, the tips and the notes in
    /// MakeRow name 0 and 1 and take whatever is left for the last one, so a further telling needs
    /// a case in each of them.
    /// </summary>
    private const int Tellings = 3;
    private const float TellingWidth = 164;
    private const float FigureWidth = 104;
    private const float LotsWidth = 108;

    /// <summary>Whose face stands for each tale.</summary>
    private static readonly Dictionary<string, string> Faces = new()
    {
        [Tales.KingsBirthday] = "unit.king-of-all-ditches",
        [Tales.LastPerformance] = "unit.understudy",
        [Tales.SameManThrice] = "unit.same-man",
        [Tales.LeakingTower] = "unit.upstairs",
        [Tales.TwoLamps] = "unit.late-snow",
        [Tales.Lakebottom] = "unit.old-lakebottom",
    };

    private readonly Tales tales;
    private readonly LongList<string> list;
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 12, Padding = new(0, 0, 18, 0) };
    private readonly LandView land;
    /// <summary>
    /// One key for several tables: the same string finds the tale in Faces, its place and land in
    /// the catalogue, its cast and its rewards. A new tale must be known to each of them.
    /// </summary>
    private string chosen;

    public ChallengeLayout(MainHub hub)
        : base(hub)
    {
        tales = new Tales(Life);
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.TalesTitle;
        Seal = "menu.challenges";
        // The page starts with the open tale that comes latest in the order of Tales.All. Last
        // throws if none fits, so at least one tale has to be open before this page is made.
        chosen = Tales.All.Last(tales.IsOpen);
        list = new(MakeRow) { Width = 360, Fill = Fill.Height };
        land = new LandView(hub) { Cut = LandCut.Strip };
        Content.Add(new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [detail, land] }));
    }

    private static string NameOf(int telling) => telling switch
    {
        0 => ChallengeTexts.Told0,
        1 => ChallengeTexts.Told1,
        _ => ChallengeTexts.Told2,
    };

    protected override void Refresh()
    {
        // The list gets its tales before Choose refreshes it. Passing the stored tale on keeps the
        // player's choice through a refresh.
        list.Items = Tales.All;
        Choose(chosen);
    }

    private void Choose(string tale)
    {
        chosen = tale;
        // MakeRow sets the mark of the chosen row from the field, so the field has to change first
        // and the list be refreshed after it.
        list.Refresh();
        // The place is used unchecked, so the catalogue must have one under the tale's own id.
        var place = Life.Catalogues.Places.Find(tale)!;
        land.Land = Life.Catalogues.Places.LandOf(tale);
        detail.Clear();
        detail.Add(
            new Row
            {
                Fill = Fill.Width,
                Spacing = 18,
                Children =
                [
                    new Portrait(Faces[tale]) { Size = new(110) },
                    new Column { Fill = Fill.Width, Spacing = 6, Children = [new Label(place.Name, TextStyle.Speaker) { Fill = Fill.Width }, new Label(place.Note) { Fill = Fill.Width }] },
                ],
            },
            new Label(ChallengeTexts.TalesSaying, TextStyle.Note) { Fill = Fill.Width },
            MakeTellings(tale),
            new Label(tales.LastTime(tale) is null ? ChallengeTexts.FirstTime : ChallengeTexts.KnownEnd, TextStyle.Second) { Fill = Fill.Width });
    }

    /// <summary>Both sides and what there is to win, so that nobody walks into it blindly.</summary>
    private Column MakeTellings(string tale)
    {
        // One cast for each telling, its index being the telling. The rows below rely on that, and
        // the line above them takes its numbers from the first cast alone.
        var foes = Enumerable.Range(0, Tellings).Select(telling => ChallengeScript.CastOf(tale).In(Life, telling)).ToList();
        // Once a tale has been told, at whatever telling, the heading and both amounts of the
        // reward are hidden.
        var isKnown = tales.LastTime(tale) is not null;
        // The sum is worked out before the ?? and stays null for a tale never told, which gives 0.
        // Told last at 0, it gives 1, and after the hardest telling Math.Min keeps it there. The
        // button of that telling becomes the main one.
        var next = Math.Min(tales.LastTime(tale) + 1 ?? 0, Tales.HardestTelling);
        var rewards = ChallengeRewards.Of(tale);
        return new Column
        {
            Fill = Fill.Width,
            Spacing = 8,
            Children =
            [
                new Label($"{string.Format(ChallengeTexts.YourStrength, Life.Hero.Power, Life.Hero.MaxHp)} {foes[0].Numbers}".TrimEnd()) { Fill = Fill.Width },
                new Row
                {
                    Fill = Fill.Width,
                    Spacing = 14,
                    Children =
                    [
                        new Label(ChallengeTexts.HowTold, TextStyle.Note) { Width = TellingWidth },
                        new Label(ChallengeTexts.Strongest, TextStyle.Note) { Width = FigureWidth },
                        new Label(ChallengeTexts.Blow, TextStyle.Note) { Width = FigureWidth },
                        new Label(ChallengeTexts.InTheHat, TextStyle.Note) { Visible = !isKnown },
                    ],
                },
                .. foes.Select((those, telling) => new Row
                {
                    Fill = Fill.Width,
                    Spacing = 14,
                    Align = Align.Centre,
                    Children =
                    [
                        MakeButton(telling, isNext: telling == next),
                        new AmountTag("icons/menu.battle", $"{those.Strongest:N0}", ChallengeTexts.StrongestThere) { Width = FigureWidth },
                        new AmountTag("icons/attribute.hit-points", CostOfABlow(those), ChallengeTexts.BlowThere) { Width = FigureWidth },
                        new AmountTag(Stock.Lots, rewards.LotsAt(telling)) { Width = LotsWidth, Visible = !isKnown },
                        new AmountTag(Stock.Jade, rewards.JadeAt(telling)) { Visible = !isKnown },
                    ],
                }),
            ],
        };
    }

    /// <summary>A plain blow of somebody who throws people about takes next to nothing, and says nothing.</summary>
    private string CostOfABlow(Opposition foes) =>
        foes.HardestBlow(Life).Cost is > 1 and var cost ? $"−{cost:N0}" : "?";

    /// <summary>
    /// The telling is fixed when the button is made, but the tale is read at the click. They belong
    /// together because Choose rebuilds the buttons whenever it stores another tale.
    /// </summary>
    private Button MakeButton(int telling, bool isNext) => new(NameOf(telling), () =>
    {
        Close();
        tales.Begin(chosen, telling);
    })
    {
        Width = TellingWidth,
        IsMain = isNext,
        Tip = new HoverTip(NameOf(telling), telling switch
        {
            0 => ChallengeTexts.Told0Tip,
            1 => ChallengeTexts.Told1Tip,
            _ => ChallengeTexts.Told2Tip,
        }),
    };

    private TaleRow MakeRow(string tale)
    {
        var isOpen = tales.IsOpen(tale);
        // A locked tale is sorted out first, whatever its last time says. Among open ones null
        // means never heard, 0 and 1 have words of their own, and a higher number gets those of
        // the last telling.
        var note = (isOpen, tales.LastTime(tale)) switch
        {
            (false, _) => ChallengeTexts.LockedNote,
            (_, null) => ChallengeTexts.NotHeard,
            (_, 0) => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told0Small),
            (_, 1) => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told1Small),
            _ => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told2Small),
        };
        // A locked tale passes no face, which makes the row show a lock, and gives the reason in
        // WhyNot. For an open one WhyNot stays null.
        return new TaleRow(Life.Catalogues.Places.Find(tale)!.Name, note, isOpen ? Faces[tale] : null)
        {
            IsChosen = tale == chosen,
            Clicked = () => Choose(tale),
            WhyNot = isOpen ? null : ChallengeTexts.LockedNote,
        };
    }

    private sealed class TaleRow : ListRow
    {
        private readonly string name;

        public TaleRow(string name, string note, string? face)
        {
            this.name = name;
            // The lock is 36 wide with 10 on either side, which makes the 56 of a portrait, so the
            // names of locked and open tales begin at the same place.
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(12, 0),
                Spacing = 14,
                Children =
                [
                    face is not null ? new Portrait(face) { Size = new(56) } : new Picture("icons/sign.locked") { Size = new(36), Margin = new(10, 0), Tint = Palette.FaintInk },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children = [new Label(name, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 }, new Label(note, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 }],
                    },
                ],
            });
        }

        public override string Says => name;
    }
}
