using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// The Twenty Steps: on each stands one of the twenty strongest people of all factions, the weakest lowest. Behind the
/// last one everybody else is waiting.
/// </summary>
public sealed class Gauntlet(Realm realm)
{
    public const int Steps = 20;

    /// <summary>Of those behind the door.</summary>
    public const int OpponentsAtOnce = 6;

    private const float PowerPerLife = 0.1f;
    private const float MostPower = 5;

    /// <summary>How many times as hard those behind the door strike: harder with each life of the line.</summary>
    public float PowerBehindTheDoor => Math.Min(MostPower, 1 + (PowerPerLife * realm.Progress.Lineage.RunCount));

    /// <summary>Steps that the hero has won.</summary>
    public int Won
    {
        get => realm.Progress.Contests.GauntletStep;
        private set => realm.Progress.Contests.GauntletStep = value;
    }

    /// <summary>All steps are won, and the door stands open.</summary>
    public bool IsAtTheDoor => Won >= Steps;

    /// <summary>The meeting behind the door has been paid for.</summary>
    public bool IsDone => Won > Steps;

    /// <summary>Everybody who might come, the weakest first.</summary>
    public IReadOnlyList<Unit> Everybody =>
        [.. realm.Factions.Factions.SelectMany(faction => faction.Members).Where(unit => !unit.IsHero).OrderBy(unit => unit.Power)];

    /// <summary>
    /// Who stands on the steps, from the lowest up, as when the hero first looked. Whoever has gone since is stood in for
    /// by the strongest; in an empty valley some stand on two.
    /// </summary>
    public IReadOnlyList<Unit> Challengers
    {
        get
        {
            var people = Everybody;
            if (people.Count == 0)
                return [];

            var order = realm.Progress.Contests.GauntletOrder;
            if (order.Count == 0)
                order.AddRange(Enumerable.Range(people.Count - Steps, Steps).Select(place => people[Math.Max(0, place)].Id));

            return [.. order.Select(id => people.FirstOrDefault(unit => unit.Id == id) ?? people[^1])];
        }
    }

    /// <summary>Why the hero can't climb now; none when he can.</summary>
    public string? Refusal => realm.IsHeroOutcast ? GauntletTexts.NotForTheUnlit : Everybody.Count == 0 ? GauntletTexts.NobodyThere : null;

    /// <summary>Who stands on a step, counted from 0, or behind the door.</summary>
    public Opposition OppositionOn(int step) => Opposition.Of(step < Steps ? [Challengers[step]] : Everybody, OpponentsAtOnce);

    /// <summary>Wick trimmers for the step above so many others.</summary>
    public static int TrimmersFor(int step) => step + 4;

    public static int LoreFor(int step) => (2000 * step) + 3000;

    /// <summary>Meets whoever stands on the next step, or everybody behind the door.</summary>
    public void Climb()
    {
        if (Refusal is { } why)
            realm.Prompts.Tip(why);
        else
            BattleData.StartBattle(realm, PlaceIds.TwentySteps, BattleKind.Gauntlet, BattleParty.HeroAlone);
    }

    /// <summary>Pays for the step that was just won.</summary>
    public void PayStep()
    {
        var (trimmers, lore) = (TrimmersFor(Won), LoreFor(Won));
        realm.Progress.Stocks.Add(Stock.Lore, lore, ignoreCap: true);
        realm.Hero.Inventory.AddById(realm.Catalogues.Items, Items.ItemIds.WickTrimmer, trimmers);
        Won++;
        realm.Prompts.Tip(string.Format(GauntletTexts.StepPaid, Won, trimmers, lore));
    }

    /// <summary>Pays, once, for having met everybody.</summary>
    public void PayDoor(DoorBargain bargain)
    {
        if (IsDone)
            return;

        realm.Progress.Stocks.Add(Stock.Jade, bargain.Jade);
        realm.Hero.Inventory.AddById(realm.Catalogues.Items, Items.ItemIds.WickTrimmer, bargain.Trimmers);
        Won++;
        realm.Prompts.Tip(string.Format(GauntletTexts.DoorPaid, bargain.Trimmers, bargain.Jade));
        if (realm.Progress.Lineage.SpecialStage >= Territory.StageOfSieges)
            return;

        realm.Progress.Lineage.SpecialStage = Territory.StageOfSieges;
        realm.Prompts.Tip(GauntletTexts.SiegesBegin);
        realm.Events.ForgetTheImpossible();
    }
}
