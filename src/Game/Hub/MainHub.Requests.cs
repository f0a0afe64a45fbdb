/*
 * Ties messages from the rules to what the hub does about them. HearRequests registers the
 * handlers with `listener`; some act at once or only set a field, and those made through Opens
 * build a panel from the message and pass it to Show. A new request for a panel needs one more
 * line of that kind.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Screens;

/// <content>Panels that rules ask for: one line each.</content>
public sealed partial class MainHub
{
    private void HearRequests()
    {
        listener.On<Notice>(notice => ShowNotice(notice.Text));
        listener.On<HeroLevelled>(_ => ShowLevel());
        listener.On<LastSaveWanted>(_ => Game.TakeBackDefeat(Life));
        // HubBanner does the rest: an empty text hides it, and the first one after that slides in.
        listener.On<BannerChanged>(line => Frame.Banner.Text = line.Text);
        listener.On<ShowUnit>(request => ShowUnit(request.Unit));
        // Whoever sends OpenCounter must name a place whose State.Place is set, for it is not
        // checked here.
        Opens<OpenCounter>(request => new PlaceShopLayout(this, request.Place.State.Place!, request.Counter));
        Opens<OpenSkillLibrary>(request => new LibraryLayout(this, request.Tier));
        Opens<OpenBookShop>(request => new BookShopLayout(this, request.Place.PlaceId));
        Opens<OpenGifts>(request => new GiftLayout(this, request.Receiver));
        listener.On<EightLampsLit>(_ => quiet = SecondsOfQuiet);
        listener.On<MonthTurned>(_ => isMonthNew = true);
        Opens<ChallengeEnded>(_ => new ChallengeLayout(this));
        Opens<ProfileDuelEnded>(_ => new ProfileDuelLayout(this));
        // Begin comes before the layout, which needs what it returns. Null means that no training
        // has begun, and Opens then shows nothing; visits and commissions work the same way.
        Opens<OpenTraining>(request => Training.Begin(Life, request.WithLore, request.Hours) is { } training ? new TrainingLayout(this, training, request.WithLore) : null);
        Opens<OpenInsight>(request => new InsightLayout(this, new Insight(Life, request.Tier)));
        Opens<OpenVisit>(request => Visit.Begin(Life, request.Partner, request.Hours) is { } visit ? new CompanionVisitLayout(this, visit) : null);
        Opens<OpenCommission>(request => WorkShift.Begin(Life, request.Event) is { } shift ? new CommissionLayout(this, shift, request.Event) : null);
        Opens<OpenWaiting>(request => new TimeProgressLayout(this, request.Waiting));
    }

    /// <summary>Rules that refuse have said why, and there is no panel.</summary>
    private void Opens<T>(Func<T, Panel?> panel)
        where T : Message => listener.On<T>(request =>
        {
            // The panel is built only when the message arrives, so it starts from the state of
            // that moment.
            if (panel(request) is { } opened)
                Show(opened);
        });
}
