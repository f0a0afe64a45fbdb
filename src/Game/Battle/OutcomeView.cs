/*
 * Announces the result of a fight and then clears itself away. The constructor builds all that is
 * shown: the word, and below it a sheet of gains if there are spoils worth listing. Entering the
 * stage starts the chain of animations that ends in Remove, so nobody has to close it. Meanwhile
 * the frame step slides the whole column up while a panel is open and back when it closes.
 */
using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Life;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The end of a fight: one great word, and below it what the fight has brought. It lies over everything and holds nothing up.</summary>
public sealed class OutcomeView : Column
{
    private const float Seconds = 4.2f;
    private const int MostThings = 8;
    private const float RoomForPanels = 68;

    public OutcomeView(Playthrough life, string word, Spoils? spoils)
    {
        Anchor = Anchor.Top;
        Margin = new(0, 78, 0, 0);
        Align = Align.Centre;
        Add(new Label(word, TextStyle.Shout) { TextScale = 1.7f, Outline = Palette.LightText });
        if (spoils is not null)
            AddSpoils(life, spoils);
    }

    protected override void OnEnter()
    {
        Opacity = 0;
        Scale = new(1.35f);
        FadeTo(1, .18f).ScaleTo(1, .3f, Ease.BackOut).Then().Wait(Seconds).FadeTo(0, .5f).Then(Remove);
    }

    /// <summary>Makes room for whatever is to be read meanwhile.</summary>
    protected override void OnFrame(float seconds)
    {
        // The target is 68 above the usual place while there is a top panel, otherwise 0.
        var height = Stage.Panels.Top is null ? 0 : -RoomForPanels;
        // Each frame covers a share of the way still left: at .02 s a fifth of it. The cap of 1
        // makes a frame longer than .1 s land on the target instead of shooting past it.
        Position += new Vector2(0, height - Position.Y) * Math.Min(1, seconds * 10);
    }

    private void AddSpoils(Playthrough life, Spoils spoils)
    {
        var gains = new Row { Spacing = 18 };
        if (spoils.Experience > 0)
            gains.Add(new AmountTag("icons/sign.star", $"{spoils.Experience:N0}", ""));

        // Goods after the eighth are left out. The tag for experience isn't counted among them, so
        // the row holds nine at most.
        foreach (var part in spoils.Goods.Take(MostThings))
            gains.Add(new AmountTag(Icons.Of(life, part), $"{part.Count:N0}", life.NameOf(part)));

        // Without experience or goods there is no sheet, and so no line about the level either.
        if (gains.Children.Count == 0)
            return;

        var sheet = Add(new Sheet());
        sheet.Add(gains);
        if (spoils.Levels > 0)
            sheet.Add(new Label(string.Format(BattleScreenTexts.LevelReached, life.Hero.Level), TextStyle.Note) { Colour = Palette.Blue });
    }

    private sealed class Sheet : Column
    {
        public Sheet()
        {
            Padding = new(22, 6, 22, 8);
            Align = Align.Centre;
            Margin = new(0, 6, 0, 0);
        }

        protected override void Draw(Painter painter) => painter.Part(Kit.Strip, Bounds);
    }
}
