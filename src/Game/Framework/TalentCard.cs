using Mistvale.Engine;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One talent on offer, chosen or not.</summary>
public sealed class TalentCard : ListRow
{
    private readonly BonusOffer offer;

    public TalentCard(BonusOffer offer, Action clicked)
    {
        this.offer = offer;
        IsChosen = offer.IsChosen;
        Clicked = clicked;
        Height = 0;
        Fill = Fill.Both;
        Add(new Column
        {
            Fill = Fill.Both,
            Padding = new(14, 4),
            Children =
            [
                new Label(BonusWords.NameOf(offer.Kind), TextStyle.Button) { MaxLines = 1 },
                new Label(BonusWords.EffectOf(offer.Kind), TextStyle.Second) { Fill = Fill.Width },
            ],
        });
    }

    public override string Says => BonusWords.NameOf(offer.Kind);
}
