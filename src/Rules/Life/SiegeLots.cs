using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>The factions draw lots for whose seat is besieged next. Who has drawn how often is compared with others.</summary>
public sealed class SiegeLots
{
    private const int SiegeTicks = 3 * GameConstants.TicksPerDay;
    private const int FewestSeats = 2;
    private const int LotSalt = 225;

    private readonly Playthrough life;
    private readonly RankingService? service;
    private Task<ServiceReply<IReadOnlyList<RankingEntry>>>? question;

    internal SiegeLots(Playthrough life, RankingService? service) => (this.life, this.service) = (life, service);

    /// <summary>A new ranking has come.</summary>
    public event Action? Ranked;

    /// <summary>Best first, as it was told last.</summary>
    public IReadOnlyList<RankingEntry> Ranking { get; private set; } = [];

    /// <summary>The factions do it at all; it begins when they have all met behind the Twenty Steps.</summary>
    public bool AreHeld => life.Progress.Lineage.SpecialStage >= Territory.StageOfSieges;

    public int Draws => life.Progress.Contests.PlaceDraws;

    /// <summary>Why no lot can be drawn now; none when one can.</summary>
    public string? Refusal => this switch
    {
        _ when life.Progress.Milestones.Victory => SiegeTexts.NobodyLeft,
        _ when life.Territory.BesiegedPlace is { } siege => string.Format(SiegeTexts.StillRunning, FactionCatalogue.NameOf(siege.Id)),
        _ when Seats().Count < FewestSeats => SiegeTexts.TooFewSeats,
        _ => null,
    };

    /// <summary>The lot falls on a seat; from now on there are three days.</summary>
    /// <returns>What is said about it.</returns>
    public string Draw()
    {
        if (Refusal is { } why)
            return why;

        // The lot is cast before anybody draws it, so drawing again after a look at it changes nothing.
        var seat = RandomSource.From(life.Progress.Seed, LotSalt, Draws).Pick(Seats())!;
        seat.Siege = SiegeState.Running;
        seat.SiegeTicksLeft = SiegeTicks;
        life.Progress.Contests.PlaceDraws++;
        life.Visitors.RefreshBanner();
        life.Messages.Broadcast(new PlacesChanged());
        life.SaveSoon();
        return string.Format(
            life.IsHeroOutcast ? SiegeTexts.DrawnByTheUnlit : life.Factions.IsPlayerFaction(seat.Id) ? SiegeTexts.DrawnOwn : SiegeTexts.Drawn,
            FactionCatalogue.NameOf(seat.Id),
            Calendar.DurationText(SiegeTicks));
    }

    /// <summary>Asks how the own draws compare. The answer comes with a later <see cref="Update"/>.</summary>
    public void AskRanking() =>
        question ??= service?.ReportAsync(new RankingEntry(life.Duels.Name, FactionCatalogue.NameOf(life.Hero.Faction!), Draws));

    public void Update()
    {
        if (question is not { IsCompleted: true })
            return;

        var reply = question.Result;
        question = null;
        if (reply is { IsGood: true, Value: { } entries })
        {
            Ranking = entries;
            Ranked?.Invoke();
        }
        else
        {
            life.Prompts.Tip(reply.Fault == ServiceFault.SignInExpired ? LifeTexts.SignInExpired : DuelTexts.NoAnswer);
        }
    }

    /// <summary>Seats where nothing is being, or has been, besieged.</summary>
    private List<PlaceState> Seats() =>
    [
        .. life.Factions.Factions
            .Where(faction => life.Map.FindPlace(faction.Id)?.Kind == PlaceKind.Seat)
            .Select(faction => life.Territory.StateOf(faction.Id))
            .Where(state => state.Siege == SiegeState.None),
    ];
}
