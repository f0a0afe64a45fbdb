using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The six tales: which of them Odd Ladle will tell now, and how truly.</summary>
public sealed class ChallengeLayout : BaseLayout
{
    private const int Tellings = 3;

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
    private string chosen;

    public ChallengeLayout(MainHub hub)
        : base(hub)
    {
        tales = new Tales(Life);
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.TalesTitle;
        Seal = "menu.challenges";
        chosen = Tales.All.Last(tales.IsOpen);
        list = new(MakeRow) { Width = 400, Fill = Fill.Height };
        land = new LandView(hub) { Cut = LandCut.Strip };
        Content.Add(new ListAndPage(list, new Column { Fill = Fill.Both, Spacing = 14, Children = [detail, land] }));
        for (var telling = 0; telling < Tellings; telling++)
            Footer.Add(MakeButton(telling));
    }

    private static string NameOf(int telling) => telling switch
    {
        0 => ChallengeTexts.Told0,
        1 => ChallengeTexts.Told1,
        _ => ChallengeTexts.Told2,
    };

    protected override void Refresh()
    {
        list.Items = Tales.All;
        Choose(chosen);
    }

    private void Choose(string tale)
    {
        chosen = tale;
        list.Refresh();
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
                    new Portrait(Faces[tale]) { Size = new(150) },
                    new Column { Fill = Fill.Width, Spacing = 6, Children = [new Label(place.Name, TextStyle.Speaker) { Fill = Fill.Width }, new Label(place.Note) { Fill = Fill.Width }] },
                ],
            },
            new Label(ChallengeTexts.TalesSaying, TextStyle.Note) { Fill = Fill.Width },
            new Label(StrengthsIn(tale)) { Fill = Fill.Width });
        if (tales.LastTime(tale) is null)
            detail.Add(new Label(ChallengeTexts.FirstTime) { Fill = Fill.Width }, MakePay(ChallengeRewards.Of(tale)));
        else
            detail.Add(new Label(ChallengeTexts.KnownEnd) { Fill = Fill.Width });
    }

    /// <summary>Both sides, so that nobody walks into it blindly.</summary>
    private string StrengthsIn(string tale)
    {
        var foes = Enumerable.Range(0, Tellings).Select(telling => ChallengeScript.CastOf(tale).In(Life, telling)).ToList();
        var theirs = foes.Select((those, telling) => string.Format(ChallengeTexts.StrengthAt, NameOf(telling), those.Strongest));
        return $"{string.Format(ChallengeTexts.YourStrength, Life.Hero.Power)}\n{string.Join(" · ", theirs)}\n{foes[0].Numbers}".TrimEnd();
    }

    private static Column MakePay(ChallengeRewards rewards)
    {
        var pay = new Column { Fill = Fill.Width, Spacing = 2 };
        for (var telling = 0; telling < Tellings; telling++)
        {
            pay.Add(new Row
            {
                Fill = Fill.Width,
                Spacing = 20,
                Children =
                [
                    new Label(NameOf(telling)) { Width = 150 },
                    new AmountTag(Icons.Of(Stock.Lots), $"{rewards.LotsAt(telling)}", Words.NameOf(Stock.Lots)) { Width = 70 },
                    new AmountTag(Icons.Of(Stock.Jade), $"{rewards.JadeAt(telling):N0}", Words.NameOf(Stock.Jade)),
                ],
            });
        }

        return pay;
    }

    private Button MakeButton(int telling) => new(NameOf(telling), () =>
    {
        Close();
        tales.Begin(chosen, telling);
    })
    {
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
        var note = (isOpen, tales.LastTime(tale)) switch
        {
            (false, _) => ChallengeTexts.LockedNote,
            (_, null) => ChallengeTexts.NotHeard,
            (_, 0) => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told0Small),
            (_, 1) => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told1Small),
            _ => string.Format(ChallengeTexts.Heard, ChallengeTexts.Told2Small),
        };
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
