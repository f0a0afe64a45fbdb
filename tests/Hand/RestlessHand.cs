using Mistvale.Core;
using Mistvale.Screens;
using Mistvale.Tests;
using Mistvale.World;

namespace Mistvale.Hand;

/// <summary>
/// Presses whatever the real screens show, and rather what it has pressed least. It also drags, scrolls, types, resizes,
/// holds things down, lets hours pass, and closes the game and goes on. After each deed it asks what must always hold.
/// The same seed does the same again.
/// </summary>
public sealed partial class RestlessHand : IDisposable
{
    private const int DeedsTold = 60;

    // Whoever has come to a rare place looks round there first.
    private const int DeedsOfAStay = 30;
    private const int MostBlows = 100;
    private const int DeedsBetweenSaves = 10;
    private const float FrameSeconds = .04f;

    private readonly int seed;
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-hand-").FullName;
    private readonly string life;
    private readonly RandomSource dice;
    private readonly HandTurnedTime time = new();
    private readonly Queue<string> deeds = new();
    private readonly (int Weight, Action Do)[] deedsToDo;
    private readonly Action[] waysOut;
    private Sitting sitting;
    private int done;
    private int staysUntil;

    public RestlessHand(Catalogues tables, int seed)
    {
        this.seed = seed;
        dice = RandomSource.From(seed);
        life = Beginning.Write(folder, tables, seed);
        sitting = new Sitting(folder, time, FrameSeconds);
        sitting.Continue();
        deedsToDo =
        [
            (70, PressSomething),
            (5, AskAboutSomething),
            (4, HoldSomething),
            (4, DragSomething),
            (3, TurnWheel),
            (8, PressKey),
            (3, Type),
            (1, Resize),
            (4, Wait),
            (2, LetHoursPass),
            (1, GoHome),
            (4, SetOut),
            (10, UseHouse),
            (3, SayYes),
            (1, TellOfTheJourney),
            (1, CloseAndGoOn),
            (3, ComeToSomethingRare),
            (4, FellEverybody),
            (1, Fall),
        ];
        waysOut = [LetHoursPass, GoHome, SetOut, TellOfTheJourney, ComeToSomethingRare];
    }

    public Habituation Known { get; } = new();

    private StageDriver Player => sitting.Player;

    private Stage Stage => Player.Stage;

    /// <summary>Does so many things.</summary>
    /// <exception cref="HandFault">Something broke.</exception>
    public void PressOn(int count)
    {
        try
        {
            if (life != Beginning.Newcomer && sitting.IsFree)
                ComeToSomethingRare();
            for (var i = 0; i < count; i++)
                DoSomething();

            GoHome();
            CloseAndGoOn();
        }
        catch (Exception fault)
        {
            throw new HandFault(seed, life, deeds, fault);
        }
    }

    public void Dispose()
    {
        sitting.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void DoSomething()
    {
        var deed = ChooseDeed();
        if (done > staysUntil)
            Do(deed);
        else if (!waysOut.Contains(deed))
            Do(dice.Next(2) == 0 ? deed : MakeUseOfTheStay);

        if (sitting.HasQuit)
            CloseAndGoOn();

        Known.See(sitting);
        done++;
        if (sitting.Life is not { } now)
            return;

        Soundness.Check(now);
        if (done % DeedsBetweenSaves == 0)
            sitting.CompareSaved(now);
    }

    private Action ChooseDeed()
    {
        var roll = dice.Next(deedsToDo.Sum(deed => deed.Weight));
        return deedsToDo.First(deed => (roll -= deed.Weight) < 0).Do;
    }

    /// <summary>Whoever is poorer afterwards has something for it.</summary>
    private void Do(Action deed)
    {
        var before = sitting.Life;
        var purse = before is null ? null : new Purse(before);
        deed();

        // Whoever was felled when it was saved comes round in a moment.
        if (sitting.Life != before)
            Player.Wait(1);

        // The first hour of what he has paid for begins in a moment.
        if (Stage.Panels.Top is PastimeLayout)
            Player.Wait(.2f);

        if (sitting.Life is { } now)
            purse?.CheckSpending(now);
    }

    private void Note(string deed)
    {
        deeds.Enqueue($"{done}  {sitting.Where}: {deed}");
        if (deeds.Count > DeedsTold)
            deeds.Dequeue();
    }

    private void LetHoursPass()
    {
        GoHome();
        var (now, hours) = (sitting.Life!, dice.Next(1, 60));
        Note($"let {hours} hours pass");
        for (var hour = 0; hour < hours && sitting.IsFree; hour++)
        {
            var before = now.Progress.Calendar.TicksTotal;
            now.AdvanceTick();
            if (now.Progress.Calendar.TicksTotal == before)
                throw new InvalidOperationException("The calendar stands still.");

            Player.Wait(FrameSeconds);
        }
    }

    /// <summary>Most of the valley lies beyond a door, and it would take long to come there by chance.</summary>
    private void SetOut()
    {
        GoHome();
        var events = sitting.Life!.Events;
        var wanted = dice.Next(2) == 0 && dice.Pick(events.Active) is { } task ? dice.Pick(events.PlacesOf(task)) : null;
        var place = wanted ?? dice.Pick(sitting.Life.Map.Places)!.Id;
        Note($"walk to {place} and go in");
        new WayThere(sitting).Go(place);
    }

    /// <summary>Something that comes about once or twice in a life.</summary>
    private void ComeToSomethingRare()
    {
        GoHome();
        Note($"come to {new Occasions(sitting.Life!, dice).Bring()}");
        staysUntil = done + DeedsOfAStay;
        Player.Wait(1.5f);
    }

    /// <summary>What one comes for: he wins, goes into the houses, and hears what there is to hear.</summary>
    private void MakeUseOfTheStay()
    {
        if (sitting.Where == "Fight")
            FellEverybody();
        else if (sitting.Where == "Place")
            UseHouse();
        else
            ReadOn();
    }

    /// <summary>What a fight brings is seen by whoever wins it.</summary>
    private void FellEverybody()
    {
        if (sitting.Where != "Fight")
            return;

        Note("fell everybody");
        for (var blow = 0; blow < MostBlows && sitting.Where == "Fight"; blow++)
        {
            var battle = sitting.Life!.Battle;
            if (battle.HeroUnit is not { IsDown: false } hero)
                break;

            foreach (var unit in battle.Units.Where(unit => !unit.IsAllyOf(hero) && !unit.Unit.IsObject && !unit.IsDown && !battle.IsConcluding).ToArray())
                (unit.LastAttacker, unit.Unit.Hp) = (hero, 0);

            if (battle.AwaitsCommand)
                Stage.Keyboard.Press(Keys.Space);

            Player.Wait(.4f);
        }
    }

    private void Fall()
    {
        if (sitting.Where != "Fight" || sitting.Life!.Battle is not { IsConcluding: false, HeroUnit: { IsDown: false } hero } battle
            || battle.Units.Find(unit => !unit.IsAllyOf(hero)) is not { } foe)
        {
            return;
        }

        Note("fall");
        (hero.LastAttacker, hero.Unit.Hp) = (foe, 0);

        // On his own turn it was a blow that came back, and the turn ends with it.
        if (battle.ActingUnit == hero && !hero.IsBusy)
            hero.EndTurn();

        Player.Wait(dice.Next(6));
        if (dice.Next(3) == 0)
            CloseAndGoOn();
    }

    /// <summary>In a town and in a hall, what matters is behind the doors.</summary>
    private void UseHouse()
    {
        if (sitting.Where != "Place" || dice.Pick(Player.All<AreaRing>().Where(ring => ring.Around.Service != AreaService.None).ToList()) is not { } house)
            return;

        Note($"go to the {house.Around.Service} and in");
        sitting.Tap(house);
        Player.Wait(3);
        var use = ServiceWords.Of(house.Around.Service).Use;
        if (!Player.Has(use))
            return;

        sitting.Tap(Player.Find(use));
        Player.Wait(.5f);
        for (var steps = dice.Next(7); steps > 0; steps--)
            ReadOn();
    }

    /// <summary>Whoever only looks at questions never learns where they lead.</summary>
    private void SayYes()
    {
        Note("say yes to everything");
        for (var times = dice.Next(1, 5); times > 0; times--)
            ReadOn();
    }

    private void TellOfTheJourney()
    {
        GoHome();
        Note("listen to the party's journey");
        sitting.Hub!.TellJourney();
        for (var steps = dice.Next(30); steps > 0 && sitting.Where is not "Fight"; steps--)
            ReadOn();
    }

    /// <summary>One line more, or one of the answers.</summary>
    private void ReadOn()
    {
        if (Player.Able().OfType<AnswerRow>().ToList<Node>() is { Count: > 0 } answers)
            ((AnswerRow)Known.ChooseLeast(answers, sitting.Where, dice)).Clicked!();
        else
            Stage.Keyboard.Press(Keys.Enter);

        Player.Wait(.5f);
    }

    private void GoHome()
    {
        Note("go back to the map");
        new WayHome(sitting, dice, Note).Go();
    }

    private void CloseAndGoOn()
    {
        Note("close the game and go on");
        sitting.Close();
        time.Seconds += dice.Next(200_000);
        sitting = new Sitting(folder, time, FrameSeconds);
        sitting.Continue();
    }
}
