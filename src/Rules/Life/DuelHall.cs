using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>
/// Where other players' heroes are met: finds one or reads one from a text, lets the hero fight him, and keeps the
/// marks of the day. Whoever wins the hardest duel is left here for others.
/// </summary>
public sealed class DuelHall
{
    public const int Marks = 7;

    private const int Hardest = 2;
    private const int LotsForLeaving = 2;
    private const int PagesOfADraw = 16;
    private const int TitlesOfADraw = 8;
    private const int TitlesInThePool = 101;

    /// <summary>Of those who came with the game, so many are about as strong as the hero.</summary>
    private const int EqualGuests = 3;

    private readonly Playthrough life;
    private readonly DuelService? service;
    private readonly Profile profile;
    private Task<ServiceReply<DuelRecord>>? question;
    private Task<ServiceReply<bool>>? farewell;
    private string? guestText;
    private bool isThanked;

    internal DuelHall(Playthrough life, DuelService? service, Profile profile)
    {
        (this.life, this.service, this.profile) = (life, service, profile);
        life.Messages.Subscribe<ProfileDuelWon>(won => NoteVictory(won.Score, won.Difficulty));
    }

    /// <summary>Whoever waits to be fought; none until somebody was found.</summary>
    public DuelProfile? Guest { get; private set; }

    /// <summary>What the guest's own last duel was worth.</summary>
    public int GuestScore { get; private set; }

    public bool IsAsking => question is not null || farewell is not null;

    /// <summary>Under which name others meet the hero.</summary>
    public string Name
    {
        get => profile.PlayerName == "" ? life.Hero.DisplayName : profile.PlayerName;
        set => profile.PlayerName = value;
    }

    /// <summary>One for each life of each line.</summary>
    private string FileName => $"{life.Progress.Seed}-{life.Progress.Lineage.RunCount}";

    private DuelDay Today
    {
        get
        {
            var today = life.Clock.Today.DayNumber;
            if (life.Progress.Contests.DuelDay.Day != today)
                life.Progress.Contests.DuelDay = new DuelDay { Day = today };

            return life.Progress.Contests.DuelDay;
        }
    }

    /// <summary>The score that a mark asks for; it takes one point more.</summary>
    public static int ThresholdOf(int mark) => 5000 + (5000 * mark) + (1500 * mark * mark);

    public bool IsReached(int mark) => Today.BestScore > ThresholdOf(mark);

    public bool IsClaimed(int mark) => Today.Claimed.Contains(mark);

    /// <summary>Pays a mark of today, once.</summary>
    public void Claim(int mark)
    {
        if (!IsReached(mark) || !Today.Claimed.Add(mark))
            return;

        life.Progress.Stocks.Add(Stock.Lots, mark + 1);
        life.SaveSoon();
    }

    /// <summary>Looks for somebody. The answer comes with a later <see cref="Update"/>.</summary>
    public void Invite()
    {
        if (!IsAsking && service is not null)
            question = service.FindAsync([.. FindEquals().Select(guest => new DuelRecord(service.Seal(guest.Text), 0))]);
    }

    /// <summary>Takes answers that have come in meanwhile.</summary>
    public void Update()
    {
        if (question is { IsCompleted: true })
        {
            var reply = question.Result;
            question = null;
            if (!reply.IsGood)
                life.Prompts.Tip(FaultText(reply.Fault, reply.Message));
            else if (reply.Value is not { } record)
                life.Prompts.Tip(DuelTexts.NobodyHere);
            else if (Receive(record.Text))
                GuestScore = record.Score;
        }

        if (farewell is { IsCompleted: true })
        {
            var reply = farewell.Result;
            farewell = null;
            var answer = !reply.IsGood ? FaultText(reply.Fault, reply.Message) : isThanked ? PayForLeaving() : DuelTexts.HeroLeft;

            // Whoever has just won looks at his last blow, and has asked for nothing.
            if (isThanked)
                life.Tell(new News(answer));
            else
                life.Prompts.Tip(answer);
        }
    }

    /// <summary>Takes in a hero from a text. A text that is none changes nothing.</summary>
    public bool Receive(string text)
    {
        if (service?.Open(text) is not { } opened || DuelProfile.Read(life, opened) is not { } guest)
        {
            life.Prompts.Tip(DuelTexts.NoSuchHero);
            return false;
        }

        (Guest, guestText, GuestScore) = (guest, opened, 0);
        return true;
    }

    /// <summary>The own hero as a text for friends.</summary>
    public string WriteOwn(int score = 0) => service!.Seal(DuelProfile.Write(life, Name, score));

    /// <summary>Leaves the own hero here, for whoever comes next.</summary>
    public void LeaveHero() => Leave(0, hasWon: false);

    /// <summary>Whoever hands on the lamp can be met here by those who come after. Only on this machine; nobody asked the others.</summary>
    internal void KeepForLater()
    {
        if (service is { IsShared: false })
            _ = service.LeaveAsync(new DuelRecord(WriteOwn(), 0), FileName);
    }

    /// <summary>Fights the guest, who comes anew each time.</summary>
    public void Fight(int difficulty)
    {
        if (guestText is null || DuelProfile.Read(life, guestText) is not { } guest)
            return;

        var battle = new BattleData(PlaceIds.PracticeYard, BattleKind.ProfileDuel)
        {
            State = life.Territory.StateOf(PlaceIds.PracticeYard),
            Difficulty = difficulty,
            Profile = guest,
        };
        battle.AddHeroWithStayers(life);
        life.Messages.Broadcast(new StartBattle(battle));
    }

    /// <summary>Spends one of the lots on sixteen pages of at most eight books.</summary>
    public void DrawPages()
    {
        if (!life.Progress.Stocks.Pay(Stock.Lots, 1))
        {
            life.Prompts.Tip(DuelTexts.NoLots);
            return;
        }

        var pool = PagePool();
        var titles = Enumerable.Range(0, TitlesOfADraw).Select(_ => life.Random.Pick(pool)!).ToArray();
        var pages = Enumerable.Range(0, PagesOfADraw).Select(_ => life.Random.Pick(titles)!).CountBy(title => title);
        var drawn = new List<string>();
        foreach (var (title, count) in pages)
        {
            life.Hero.Inventory.AddById(life.Catalogues.Items, SkillBook.PageOf(title), count);
            drawn.Add(string.Format(DuelTexts.PagesDrawn, life.Catalogues.Items.Find(SkillBook.PageOf(title))!.Name, count));
        }

        life.Prompts.Tip(string.Join('\n', drawn));
        life.SaveSoon();
    }

    /// <summary>Whoever came with the game and is nearest to the hero in strength, but for the one who is here already.</summary>
    private IEnumerable<DuelGuest> FindEquals()
    {
        var own = DuelProfile.PowerOf(life);
        return life.Catalogues.Guests
            .Where(guest => guest.Text != guestText)
            .OrderBy(guest => Math.Abs(Math.Log((double)guest.Power / own)))
            .Take(EqualGuests);
    }

    /// <summary>The plainest books are torn most often: three lie there three times, and twelve more twice.</summary>
    private List<string> PagePool()
    {
        var titles = life.Catalogues.Skills.Rows
            .Where(row => row.IsListed && row.Category != SkillCategory.Learning)
            .OrderBy(row => row.Grade)
            .Select(row => row.TextId)
            .Take(TitlesInThePool)
            .ToList();
        return [.. titles, .. titles.Take(3), .. titles.Take(15)];
    }

    private void NoteVictory(int score, int difficulty)
    {
        Today.BestScore = Math.Max(Today.BestScore, score);
        if (difficulty == Hardest)
            Leave(score, hasWon: true);
    }

    private void Leave(int score, bool hasWon)
    {
        if (farewell is not null || service is null)
            return;

        isThanked = hasWon;
        farewell = service.LeaveAsync(new DuelRecord(WriteOwn(score), score), FileName);
    }

    /// <summary>The first victory of the day in the hardest duel is thanked.</summary>
    private string PayForLeaving()
    {
        if (Today.HasLeftHero)
            return DuelTexts.HeroLeft;

        Today.HasLeftHero = true;
        life.Progress.Stocks.Add(Stock.Lots, LotsForLeaving);
        life.SaveSoon();
        return string.Format(DuelTexts.HeroLeftAndPaid, LotsForLeaving);
    }

    private static string FaultText(ServiceFault fault, string message) => fault switch
    {
        ServiceFault.SignInExpired => LifeTexts.SignInExpired,
        ServiceFault.Refused when message != "" => message,
        ServiceFault.Disk => string.Format(DuelTexts.FolderRefuses, message),
        _ => DuelTexts.NoAnswer,
    };
}
