/*
 * Shows all offers of a single kind as one row, so a talent that can be taken several times
 * appears once with a tally. The constructor counts the chosen offers and derives the mark, name
 * and effect from that count. It counts only once, so a changed choice needs a new card.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One talent on offer, chosen or not; some can be chosen more than once.</summary>
public sealed class TalentCard : ListRow
{
    private readonly BonusKind kind;
    private readonly Picture sign = new("") { Size = new(40), Visible = false };

    public TalentCard(IReadOnlyList<BonusOffer> same, Action clicked)
    {
        // The list must hold at least one offer. The first speaks for the rest, so they must all
        // be of one kind.
        kind = same[0].Kind;
        var chosen = same.Count(offer => offer.IsChosen);
        IsChosen = chosen > 0;
        Clicked = clicked;
        var several = same.Count > 1 ? string.Format(TalentScreenTexts.SeveralTip, same.Count) : "";
        // Trim drops the line break when either half is empty; with both empty no tip is set.
        if ($"{BonusWords.NoteOn(kind)}\n{several}".Trim() is { Length: > 0 } note)
            Tip = note;
        Height = 0;
        Fill = Fill.Both;
        sign.Id = Icons.Of(kind);
        sign.Tint = Icons.TintOf(sign.Id);
        Add(new Row
        {
            Fill = Fill.Both,
            Padding = new(12, 4),
            Spacing = 12,
            Children =
            [
                sign,
                new Column
                {
                    Fill = Fill.Width,
                    Children =
                    [
                        new Label(NameFor(same.Count, chosen), TextStyle.Button) { MaxLines = 1 },
                        new Label(BonusWords.EffectOf(kind, Math.Max(1, chosen)), TextStyle.Second) { Fill = Fill.Width },
                    ],
                },
            ],
        });
    }

    /// <summary>Where there is room, a drawing tells at a glance what it is about.</summary>
    public bool HasSign
    {
        init => sign.Visible = value;
    }

    public override string Says => BonusWords.NameOf(kind);

    /// <summary>
    /// With two of three offers chosen, the name is formatted with 2 and 3; a single offer or an
    /// unchosen talent keeps its plain name.
    /// </summary>
    private string NameFor(int most, int chosen) => most == 1 || chosen == 0 ? Says : string.Format(TalentScreenTexts.ChosenTimes, Says, chosen, most);
}
