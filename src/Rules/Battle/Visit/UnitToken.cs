using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Somebody who stands at the place and can be spoken to while nobody fights.</summary>
public sealed class UnitToken(BattleController battle, Unit unit) : IEventGiver
{
    public Unit Unit => unit;

    public string Speaker => unit.Id;

    public StandingSpot? Spot { get; internal set; }

    /// <summary>Nobody stands about while there is a fight.</summary>
    public bool IsShown => battle.IsFieldClear;

    /// <summary>Members of the halls look past an outcast, and not in a friendly way.</summary>
    public bool IsHostile => Realm.IsHeroOutcast && unit.Rank > 0 && battle.Data is FactionBattleData;

    /// <summary>Has something to ask of the hero, and says so first.</summary>
    public bool HasErrand { get; internal set; }

    /// <summary>Would like the hero's company, and says so first.</summary>
    public bool WantsCompany { get; internal set; }

    /// <summary>Has come up to the hero, and not he to it.</summary>
    internal bool SteppedUp { get; set; }

    /// <summary>What was offered and not yet taken on; the next talk comes back to it.</summary>
    public GameEvent? OfferedEvent { get; set; }

    /// <summary>Townsfolk have a line and perhaps an errand, and no more to say.</summary>
    private bool HasMore => unit is not { Rank: 0, Faction: null, Line: not null };

    /// <summary>Whoever stands in every town has more than one thing to say.</summary>
    private string? Line => unit.Line is null || Realm.Catalogues.Units.Find(unit.TemplateId)?.SmallTalk is not { } more
        ? unit.Line
        : Realm.Wording.OneOf($"{unit.Line}\n\n{more}");

    /// <summary>They have spent some time together, or the leader has seen the hero lose at home.</summary>
    private string? WhatIsNew =>
        unit.BusyUntil > Realm.Progress.Calendar.TicksElapsed ? Realm.Wording.OneOf(VisitTexts.GreetAfterVisit)
        : unit is { Rank: GameConstants.TopRank, Faction: { } hall } && hall == Realm.Hero.Faction && Realm.Progress.Contests.Defeats.GetValueOrDefault(RankFight.StakeAt(hall)) > 0
            ? FactionCatalogue.WordAfterRankFight(hall)
            : null;

    private Realm Realm => battle.Realm;

    public void EventAccepted()
    {
        // Each town has only so many who step up by themselves.
        if (SteppedUp)
            battle.Data.State.EncountersLeft--;

        // Whoever waved to the hero has told him the news, and still waits for an answer.
        if (!WantsCompany)
            Leave();
    }

    /// <summary>The player speaks to it.</summary>
    public void Touch()
    {
        if (!IsShown)
            return;

        new Whispers(Realm).Meet(unit);
        if (WantsCompany)
            new CompanyRequest(battle, this).BeAsked();
        else if (HasErrand || (OfferedEvent is not null && !HasMore))
            TellErrand();
        else if (unit.TemplateId == FigureIds.OddLadle)
            new LadlesLecture(Realm).Begin();
        else if (!HasMore)
            Say(Line!);
        else
            new TokenMenu(battle, this).Open();
    }

    /// <summary>Tells what it needs done; whoever has nothing special on his mind has work to give.</summary>
    public void TellErrand(string? id = null)
    {
        HasErrand = false;
        Realm.Events.Talk(this, id ?? Realm.Events.PickErrandOf(unit));
        Realm.Dialogue.Show();
    }

    /// <summary>Goes about its own business, once.</summary>
    public void Leave()
    {
        battle.Visit.Tokens.Remove(this);
        if (Spot is not null)
            Spot.Token = null;

        Spot = null;
        battle.Tell(new BattleEvent.SidesChanged());
    }

    /// <summary>Nobody stands where somebody from the fight has ended up.</summary>
    internal void StepAside()
    {
        if (Spot is not { Unit: not null } taken
            || (taken.Area.FindFreeSpot(taken.Position) ?? battle.Field.AnyFreeArea()?.FindFreeSpot(taken.Position)) is not { } free)
        {
            return;
        }

        taken.Token = null;
        free.Token = this;
        Spot = free;
    }

    internal void Greet()
    {
        var hero = Realm.Hero;
        if (IsHostile)
            return;

        if (unit.Goodwill < 0)
        {
            Realm.Dialogue.AddLine(Speaker, Realm.Wording.OneOf(VisitTexts.GreetEnemy));
            return;
        }

        var line = WhatIsNew ?? Line ?? Realm.Wording.OneOf(VisitTexts.GreetStranger);
        if (Realm.Factions.Children.Find(child => child.ParentId == unit.Id) is { } child)
            line = $"{string.Format(Realm.Wording.OneOf(VisitTexts.AskAfterChild), child.DisplayName)} {line}";

        var title = Realm.Factions.Friends.Contains(unit) ? hero.DisplayName
            : Realm.IsHeroKeeper ? Realm.IsHeroFounder ? VisitTexts.GreetLighter : VisitTexts.GreetKeeper
            : unit.Faction == hero.Faction && unit.Rank < hero.Rank ? FactionCatalogue.RankTitle(hero.Faction, hero.Rank)
            : null;
        Realm.Dialogue.AddLine(Speaker, title is null ? line : string.Format(VisitTexts.GreetSenior, title, line));
    }

    private void Say(string line)
    {
        Realm.Dialogue.AddLine(Speaker, line);
        Realm.Dialogue.Show();
    }
}
