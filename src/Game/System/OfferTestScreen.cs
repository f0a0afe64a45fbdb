using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>
/// For whoever connects a provider of reward offers: asks him as the game does, and writes down what he answers.
/// Players never see it; the command line opens it.
/// </summary>
public sealed class OfferTestScreen : Panel
{
    private readonly IRewardOffers offers;
    private readonly Column answers = new() { Fill = Fill.Width, Spacing = 6 };
    private int asked;

    public OfferTestScreen(IRewardOffers offers)
    {
        this.offers = offers;
        Title = OfferTexts.Title;
        Seal = "menu.exchange";
        Size = new(760, 560);
        Content.Add(new Column
        {
            Fill = Fill.Both,
            Spacing = 14,
            Children = [new Label(OfferTexts.Explanation) { Fill = Fill.Width }, new ScrollView(answers) { Fill = Fill.Both }],
        });
        Footer.Add(
            new Button(OfferTexts.AskTwice, () =>
            {
                Ask();
                Ask();
            }),
            new Button(OfferTexts.Ask, Ask) { IsMain = true });
    }

    private void Ask()
    {
        var number = ++asked;
        var begun = Stage.Time;
        var times = 0;
        var line = new Label(string.Format(OfferTexts.Waiting, number)) { Fill = Fill.Width };
        answers.Add(line);
        offers.Ask(() =>
        {
            times++;
            line.Text = string.Format(times == 1 ? OfferTexts.Granted : OfferTexts.GrantedAgain, number, Stage.Time - begun, times);
        });
    }
}
