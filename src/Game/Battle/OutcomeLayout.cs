using Mistvale.Battle;
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// How a fight has ended: one scroll in the middle with the word, what the fight has brought, what came of it, and one button. Where there is
/// nothing to read, the word stands alone for a moment and goes by itself. A defeat always waits, and says what did it.
/// </summary>
public sealed class OutcomeLayout : Panel
{
    private const float Wide = 560;
    private const int MostThings = 12;
    private const float WordAlone = 1.8f;
    private const float SecondsToLook = 1;
    private const float AboveHeads = 56;

    private const float FromTheEdge = 48;

    private readonly Label word;
    private readonly bool isLost;
    private readonly bool isBare;
    private double openedAt;

    /// <param name="life">Whose fight it was.</param>
    /// <param name="outcome">All that there is to say.</param>
    /// <param name="side">The scroll leaves the other side to the hero.</param>
    public OutcomeLayout(Playthrough life, Outcome outcome, Anchor side = Anchor.Centre)
    {
        Width = Wide;
        HasCloseButton = false;
        DimsBehind = IsOnlyRead = true;
        isLost = outcome.End == FightEnd.Lost;
        word = new Label(isLost ? BattleScreenTexts.Defeat : BattleScreenTexts.Victory, TextStyle.Shout) { TextScale = 1.7f, Outline = Palette.LightText };
        var scroll = new Column { Fill = Fill.Width, Align = Align.Centre, Spacing = 10 };
        if (outcome.LastBlows.Count > 0)
        {
            scroll.Add(new Label(BattleScreenTexts.FelledBy, TextStyle.Button));
            foreach (var blow in outcome.LastBlows)
                scroll.Add(new Label(BlowWords.Of(blow)));
        }

        if (outcome.Spoils is { } spoils)
            AddSpoils(scroll, life, spoils);

        foreach (var line in outcome.Lines)
            scroll.Add(new Label(line) { Fill = Fill.Width, Align = Align.Centre });

        isBare = !isLost && scroll.Children.Count == 0;
        var sheet = Content.Add(new Column { Fill = isBare ? Fill.Width : Fill.Both, Align = Align.Centre, Spacing = 10, Children = [word] });
        if (isBare)
        {
            // In the sky, where it hides neither the winner nor whoever lies there.
            (Anchor, Margin) = (Anchor.Top, new(0, AboveHeads, 0, 0));
            return;
        }

        (Anchor, Margin) = (side, side == Anchor.Centre ? default : new(FromTheEdge, 0, FromTheEdge, 0));
        sheet.Add(new NinePatch(Kit.TitleStroke) { Size = new(260, 12) }, new ScrollView(scroll));

        Footer.Anchor = Anchor.Bottom;
        Footer.Add(new Button(BattleScreenTexts.GoOn, CloseWithSound) { IsMain = true, Width = 160 });
    }

    /// <summary>Whoever has ended his turns by a key may still be pressing it when he falls.</summary>
    protected override bool OnKey(KeyPress key) => (isLost && Stage.Time - openedAt < SecondsToLook) || base.OnKey(key);

    protected override void OnOpen()
    {
        openedAt = Stage.Time;
        PlaySound(isLost ? "defeat" : "victory");
        word.Opacity = 0;
        word.Scale = new(1.5f);
        word.FadeTo(1, .1f).ScaleTo(1, .32f, Ease.BackOut);
        if (isBare)
            After(WordAlone, Close);
    }

    protected override void Draw(Painter painter)
    {
        if (!isBare)
            base.Draw(painter);
    }

    private void AddSpoils(Column scroll, Playthrough life, Spoils spoils)
    {
        var things = new List<Node>();
        if (spoils.Experience > 0)
            things.Add(Thing("icons/sign.star", spoils.Experience, BattleScreenTexts.Experience));

        foreach (var part in spoils.Goods.Take(MostThings))
            things.Add(Thing(Icons.Of(life, part), part.Count, life.NameOf(part)));

        if (things.Count == 0)
            return;

        if (isLost)
            scroll.Add(new Label(BattleScreenTexts.YouKeep, TextStyle.Button));

        scroll.Add(new Grid { Columns = things.Count > 1 ? 2 : 1, Fill = things.Count > 1 ? Fill.Width : Fill.None, Spacing = new(18, 6), Children = things });
        if (spoils.Levels > 0)
            scroll.Add(new Label(string.Format(BattleScreenTexts.LevelsReached, life.Hero.Level - spoils.Levels, life.Hero.Level), TextStyle.Name) { Colour = Palette.Blue });

        if (spoils.Hours > 0)
            scroll.Add(new Label(string.Format(BattleScreenTexts.FightTook, Calendar.DurationText(spoils.Hours)), TextStyle.Second));
    }

    private static Row Thing(string icon, int count, string name) => new()
    {
        Spacing = 8,
        Height = 32,
        Fill = Fill.Width,
        Align = Align.Centre,
        Children =
        [
            new Picture(icon) { Size = new(28), Tint = Icons.TintOf(icon) },
            new Label($"{count:N0}", TextStyle.Amount),
            new Label(name, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
        ],
    };
}
