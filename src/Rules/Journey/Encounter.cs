using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>
/// What the party finds at a stop. Each step offers three things to do, drawn from the list of how far the visit has
/// come. This class also gives whatever happens there its verbs: tell, say, offer, fight, pay.
/// </summary>
public abstract class Encounter(PartyJourney game, RouteStop stop)
{
    private const int OptionsAtOnce = 3;

    private readonly List<IReadOnlyList<RoadOption>> stages = [];

    public PartyJourney Game => game;

    public RouteStop Stop => stop;

    public Team Team => game.Team;

    /// <summary>Who is about at a stop, and what a step brings, is settled beforehand: nobody meets another day by coming back.</summary>
    public RandomSource Random { get; internal set; } = RandomSource.From(game.Realm.Progress.Seed, stop.Index, game.Progress.Cycle);

    /// <summary>How far the visit has come; the last list of things to do lasts.</summary>
    public int StageIndex { get; set; }

    public bool IsLastStage => StageIndex + 1 >= stages.Count;

    /// <summary>How hard people hit here, and what they can spare: 1 to 6.</summary>
    public virtual int Tier => 1;

    /// <summary>The last of the twelve halls was beaten here, and it is still being told.</summary>
    public bool IsEndOfRound { get; protected set; }

    /// <summary>The party has just come, or is back at the table.</summary>
    public virtual void Greet()
    {
    }

    /// <summary>What happens next here.</summary>
    public virtual void Step() => OfferStage();

    /// <summary>The party goes, whatever was about to happen.</summary>
    public virtual void WalkOff()
    {
    }

    /// <summary>A line without a speaker.</summary>
    public void Tell(string text, Action? then = null) => game.Dialogue.AddLine(null, OneOf(text), then);

    public void Say(string speaker, string text, Action? then = null) => game.Dialogue.AddLine(speaker, OneOf(text), then);

    /// <summary>Whoever tells the journey speaks for the party.</summary>
    public void Reply(string text, Action? then = null) => Say(Team.Leader?.Id ?? game.Realm.Hero.Id, text, then);

    /// <summary>Lets the player pick; the choice is over with the answer.</summary>
    public void Offer(IReadOnlyList<string> options, Action<int> chosen) => OfferUntil(options, answer =>
    {
        chosen(answer);
        return true;
    });

    /// <summary>Lets the player pick again for as long as the answer is refused.</summary>
    public void OfferUntil(IReadOnlyList<string> options, Func<int, bool> chosen)
    {
        game.Dialogue.AddChoice(options).Chosen += answer =>
        {
            if (chosen(answer))
                game.Dialogue.Resume();
        };
    }

    /// <summary>Asks how many the party wants. The choice is over once something is bought, and not before.</summary>
    public void Sell(string item, int price, int limit = 20) => game.Sell(item, price, limit, game.Dialogue.Resume);

    /// <summary>Asks the party to fight. Whoever cares about the end of it says so.</summary>
    public void Fight(int count, IReadOnlyList<string> foes, Action<bool>? settled = null) =>
        game.AskToFight(Tier, settled ?? TellEnd, count, foes);

    /// <summary>The same with people of a hall. If it's only one, only one of the party fights him.</summary>
    public void Spar(int count, IReadOnlyList<string> foes)
    {
        if (count == 1)
            game.AskToFight(game.MakeFoes(Tier, count, foes), mostFighters: 1, TellEnd);
        else
            Fight(count, foes);
    }

    /// <summary>Whoever walks in front is hurt, but stays on his feet; answers how much it has cost him.</summary>
    public int HurtLeader(int hitPoints)
    {
        if (Team.Leader is not { Hp: > 1 } leader)
            return 0;

        var wound = Math.Min(hitPoints, leader.Hp - 1);
        leader.Hp -= wound;
        return wound;
    }

    /// <summary>The same as a share of all that he has.</summary>
    public int HurtLeader(float share) => HurtLeader((int)(share * (Team.Leader?.MaxHp ?? 0)));

    /// <summary>Puts something into the party's bags; answers what it is called.</summary>
    public string Find(string itemId, int count = 1)
    {
        Team.Inventory.AddById(game.Realm.Catalogues.Items, itemId, count);
        return game.NameOf(itemId);
    }

    /// <summary>The party pays, or is told that it can't.</summary>
    public bool Pay(int coppers)
    {
        if (game.Realm.Refuses(game.MissingCoppers(coppers)))
            return false;

        Team.AddMoney(-coppers);
        return true;
    }

    /// <summary>Between two bouts both sides eat soup. It puts half of a fighter back.</summary>
    protected void ServeSoup() => Team.HealAll(0.5f);

    protected void AddStage(IEnumerable<RoadOption> options) => stages.Add([.. options]);

    /// <summary>
    /// Where the same thing comes up twice it is shown once: some days are like that. The step is over with its talk;
    /// whoever breaks off before that is asked the same again.
    /// </summary>
    private void OfferStage()
    {
        Random = RandomSource.From(game.Realm.Progress.Seed, Stop.Index, game.Progress.Steps);
        var stage = stages[Math.Min(StageIndex, stages.Count - 1)].Where(option => option.Event.CanHappen(this)).ToArray();
        var options = Enumerable.Range(0, OptionsAtOnce).Select(_ => Random.Pick(stage)!).ToArray();
        var labels = options.Select(option => option.Label).ToArray();
        Offer([.. labels.Select((label, index) => Array.IndexOf(labels, label) == index ? label : "")], answer =>
        {
            game.BeginStep();
            options[answer].Event.Run(this, options[answer].Count);
        });
    }

    private void TellEnd(bool won) => Tell(won ? JourneyTexts.RoadFightWon : JourneyTexts.RoadFightLost);

    /// <summary>One of the forms of a text; the same when this stop is told again.</summary>
    private string OneOf(string text) => Random.Pick(TextList.Paragraphs(text))!;
}
