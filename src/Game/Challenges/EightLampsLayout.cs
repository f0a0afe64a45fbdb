using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The last page of the story: everybody who carried the lamp, who made all this, and what is left to do.</summary>
public sealed class EightLampsLayout : BaseLayout
{
    private const float FaceSize = 92;
    private const int MostFaces = 7;

    private readonly Row faces = new() { Anchor = Anchor.Top, Spacing = 12 };

    public EightLampsLayout(MainHub hub)
        : base(hub)
    {
        Width = 820;
        DimsBehind = true;
        Title = ChallengeTexts.EightLamps;
        Seal = "menu.succession";
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 14,
            Children =
            [
                new Label(ChallengeTexts.EightLampsLit) { Fill = Fill.Width },
                new Label(ChallengeTexts.CarriedBy, TextStyle.Name),
                faces,
                new Label(ChallengeTexts.LeftToDo) { Fill = Fill.Width },
                new Label(ChallengeTexts.MadeBy, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk },
            ],
        });
        Footer.Add(new Button(ChallengeTexts.GoOn, Close) { IsMain = true });
    }

    protected override void Refresh()
    {
        faces.Clear();
        foreach (var unit in Life.Factions.Ancestors.Append(Life.Hero).TakeLast(MostFaces))
            faces.Add(FaceOf(unit));

        PlaySound("lamp");
    }

    private static Column FaceOf(Unit unit) => new()
    {
        Width = FaceSize + 8,
        Align = Align.Centre,
        Children =
        [
            new Portrait(unit.Portrait ?? "") { Size = new(FaceSize), Frame = FactionColours.Of(unit.Faction) },
            new Label(unit.DisplayName, TextStyle.Note) { MaxLines = 1 },
        ],
    };
}
