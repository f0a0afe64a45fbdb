using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One talent on offer, chosen or not; some can be chosen more than once.</summary>
public sealed class TalentCard : ListRow
{
    private readonly BonusKind kind;

    public TalentCard(IReadOnlyList<BonusOffer> same, Action clicked)
    {
        kind = same[0].Kind;
        var chosen = same.Count(offer => offer.IsChosen);
        IsChosen = chosen > 0;
        Clicked = clicked;
        Height = 0;
        Fill = Fill.Both;
        Add(new Column
        {
            Fill = Fill.Both,
            Padding = new(14, 4),
            Children =
            [
                new Label(NameFor(same.Count, chosen), TextStyle.Button) { MaxLines = 1 },
                new Label(BonusWords.EffectOf(kind), TextStyle.Second) { Fill = Fill.Width },
            ],
        });
    }

    public override string Says => BonusWords.NameOf(kind);

    private string NameFor(int most, int chosen) => (most, chosen) switch
    {
        (1, _) => Says,
        (_, 0) => string.Format(TalentScreenTexts.UpToTimes, Says, most),
        _ => string.Format(TalentScreenTexts.ChosenTimes, Says, chosen, most),
    };
}
