using Mistvale.Battle;
using Mistvale.Engine;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Over the head of the foe whom the player points at: how likely a blow lands, and about what it takes.</summary>
public sealed class ForecastPlate : Column
{
    private readonly Label blow = new("", TextStyle.Button);
    private readonly Label move = new("", TextStyle.Note);
    private BlowForecast? shown;
    private bool wasReached;

    public ForecastPlate()
    {
        Align = Align.Centre;
        Padding = new(12, 3, 12, 4);
        Visible = false;
        Add(blow, move);
    }

    public void Show(BlowForecast? forecast, bool isReached)
    {
        if (forecast == shown && isReached == wasReached)
            return;

        (shown, wasReached) = (forecast, isReached);
        Visible = forecast is not null;
        if (forecast is null)
            return;

        blow.Text = isReached ? string.Format(BattleScreenTexts.Forecast, forecast.Chance, Rounded(forecast.Damage)) : BattleScreenTexts.TooFar;
        move.Text = isReached ? WordsFor(forecast) : BattleScreenTexts.LeapCloser;
        move.Visible = move.Text != "";
    }

    protected override void Draw(Painter painter) => painter.Part(Kit.Plate, Bounds);

    private static string WordsFor(BlowForecast forecast) =>
        forecast.Move.Id == SkillId.None ? ""
        : forecast.Strikes > 1 ? string.Format(BattleScreenTexts.WithMoveTimes, forecast.Move.Name, forecast.Strikes)
        : string.Format(BattleScreenTexts.WithMove, forecast.Move.Name);

    /// <summary>Nobody promises more than two digits.</summary>
    private static int Rounded(int damage) => damage switch
    {
        < 100 => damage,
        < 1000 => damage / 10 * 10,
        _ => damage / 100 * 100,
    };
}
