using Mistvale.Battle;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <content>How the party fights: it is asked, three are picked, and somebody hears how it went.</content>
public sealed partial class PartyJourney
{
    private readonly BattleController battle;
    private Unit[] usualThree = [];
    private bool hasWon;

    /// <summary>What the party has been asked to; none most of the time.</summary>
    public RoadFight? Fight { get; private set; }

    /// <summary>Between the bouts of the arena nobody is bandaged, or gets better in any other way.</summary>
    public bool IsHealingRefused { get; internal set; }

    /// <summary>A row of bouts is paid for, in a hall or in the arena, and not over yet.</summary>
    private bool IsBetweenBouts => Progress.HallBout > 0 || IsHealingRefused;

    /// <summary>Whoever left a bout to his people needn't say so again before the next of the same row.</summary>
    internal bool IsLeftAlone { get; set; }

    /// <summary>Everybody who travels along: who fights, with whoever leads in front, then whoever could do it best.</summary>
    public IEnumerable<Unit> Friends =>
        [.. Team.Fielded, .. Team.Members.Where(unit => !unit.IsFielded).OrderByDescending(unit => unit.IsHero).ThenByDescending(unit => unit.Power)];

    /// <summary>The ground at the stop, to look at and to fight on.</summary>
    public string ArenaHere => Realm.Catalogues.Places.Find(Stop.Id)?.Arena ?? (Stop.Kind == RouteStopKind.Seat ? "arena.seat" : "arena.ring");

    /// <summary>What the land at the stop looks like.</summary>
    public string LandHere => LandAt(Stop);

    public string LandOfHall(string hall) => Stops.FirstOrDefault(stop => stop.Hall?.Id == hall) is { } stop ? LandAt(stop) : "";

    public string LandAt(RouteStop stop) => Realm.Catalogues.Places.LandOf(stop.LooksLike ?? stop.Id);

    /// <summary>Why these can't go into the fight; none when they can.</summary>
    public string? WhyNotFight => Fight is not { } fight ? JourneyTexts.NobodyToFight
        : !Team.Fielded.Any() ? JourneyTexts.NobodyChosen
        : Team.Fielded.Count() > fight.MostFighters ? string.Format(JourneyTexts.TooManyChosen, fight.MostFighters)
        : null;

    /// <summary>Picks somebody for the next fights, behind those who were picked before, or lets him watch. A fourth is refused.</summary>
    public void ToggleFielded(Unit unit)
    {
        if (!unit.IsFielded && Fight is { MostFighters: 1 })
        {
            Field([unit]);
            return;
        }

        if (!unit.IsFielded && Team.Fielded.Count() >= MostFielded)
        {
            Realm.Prompts.Tip(string.Format(JourneyTexts.TooManyChosen, MostFielded));
            return;
        }

        unit.IsFielded = !unit.IsFielded;
        Team.Members.Remove(unit);
        Team.Members.Add(unit);
    }

    /// <summary>The chosen ones go onto the field. Whoever can hardly stand is looked at twice.</summary>
    public void StartFight()
    {
        const float HardlyStanding = 0.3f;

        if (WhyNotFight is { } reason)
            Realm.Prompts.Tip(reason);
        else if (Team.Fielded.Where(unit => unit.HpRatio < HardlyStanding).ToArray() is { Length: > 0 } weak)
            Realm.Prompts.Confirm(string.Format(JourneyTexts.WoundedQuestion, string.Join(", ", weak.Select(unit => $"{unit.DisplayName} {unit.Hp} / {unit.MaxHp}"))), TakeTheField);
        else
            TakeTheField();
    }

    private void TakeTheField()
    {
        var data = new BattleData(PlaceIds.OpenRoad, BattleKind.PlaceVisit) { Arena = ArenaHere, Land = LandHere };
        battle.Start(data, controller => new RoadFightScript(controller, Team, Fight!.Foes, Settle, Tell) { IsLeftAlone = IsLeftAlone });
    }

    /// <summary>Rather not. It counts as lost, but nobody is hurt. Asks first when a paid row of bouts would end with it.</summary>
    /// <param name="agreed">Runs before anybody hears of it.</param>
    public void YieldFight(Action agreed)
    {
        if (IsBetweenBouts)
            Realm.Prompts.Confirm(JourneyTexts.YieldQuestion, Yield);
        else
            Yield();

        void Yield()
        {
            if (Fight is null)
                return;

            agreed();
            Settle(won: false);
            Tell();
        }
    }

    /// <summary>Asks the party to fight so many of one kind, or the first so many of the list.</summary>
    internal void AskToFight(int tier, Action<bool> settled, int count, params IReadOnlyList<string> foes) =>
        AskToFight(MakeFoes(tier, count, foes), MostFielded, settled);

    internal void AskToFight(Team foes, int mostFighters, Action<bool> settled)
    {
        Fight = new RoadFight(foes, mostFighters, settled);
        usualThree = [.. Team.Fielded];
        Field(mostFighters);
        Realm.Messages.Broadcast(mostFighters == 1 ? new RequestDuel(foes) : new RequestTeamBattle(foes));
    }

    /// <summary>As many as may fight: whoever fought last first, then whoever knows most.</summary>
    private void Field(int most) => Field(Friends.Take(most).ToArray());

    /// <summary>These fight, and the first of them leads.</summary>
    private void Field(Unit[] chosen)
    {
        Team.Members.RemoveAll(chosen.Contains);
        foreach (var unit in Team.Members)
            unit.IsFielded = false;

        Team.Members.AddRange(chosen);
        foreach (var unit in chosen)
            unit.IsFielded = true;
    }

    /// <summary>
    /// Foes as strong as people of the road are: a little more with each tier, a good deal more with each cycle.
    /// Among themselves they differ as they do in the valley.
    /// </summary>
    internal Team MakeFoes(int tier, int count, params IReadOnlyList<string> ids)
    {
        const float Weakest = 0.4f;
        const float PerTier = 0.1f;
        const float PerCycle = 0.45f;

        var team = OpponentTables.BuildTeam(Realm.Units, count, ids);
        var strength = (Weakest + (PerTier * tier)) * (1 + (PerCycle * Progress.Cycle));
        foreach (var foe in team.Members)
        {
            foe.SetCoreStats(foe.Core.Scaled(strength * Weight(RoadStats) / Weight(foe.Core)));
            HoldBack(foe, tier);
        }

        return team;
    }

    /// <summary>Masters keep their best for each other. Travellers see more of it in a great hall, and a little more with each round.</summary>
    private void HoldBack(Unit foe, int tier)
    {
        var (level, grade) = (1 + tier + (2 * Progress.Cycle), 3 + ((tier + Progress.Cycle) / 2f));
        foreach (var skill in foe.AllLearned.ToArray())
        {
            skill.Level = Math.Min(skill.Level, level);
            var isOnlyMove = skill.Category == SkillCategory.Move && foe.Learned[(int)SkillCategory.Move].Count == 1;
            if (skill.Grade > grade && !isOnlyMove)
                foe.ForgetSkill(skill);
        }
    }

    /// <summary>Ten hit points weigh as much as one point of anything else.</summary>
    private static float Weight(CoreStats stats) => (stats.MaxHp / 10f) + stats.Attack + stats.Defence + stats.Agility + stats.Spirit;

    /// <summary>Everything that the end of the fight brings. What is to be read about it waits for the road.</summary>
    private void Settle(bool won)
    {
        var fight = Fight!;
        Fight = null;
        hasWon = won;
        IsLeftAlone = won && battle.Auto.IsOn;
        if (won)
            Team.AddMerit(1);

        // Whoever held the coats during a duel is back.
        if (fight.MostFighters == 1)
            Field(usualThree);

        fight.Settled(won);
        EndStep();
        Realm.SaveSoon();
    }

    private void Tell()
    {
        Realm.Messages.Broadcast(new TeamBattleEnded(hasWon));
        Dialogue.Show();
    }
}
