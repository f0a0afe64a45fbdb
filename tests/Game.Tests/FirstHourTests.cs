using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>The whole road of a newcomer, by nothing but what a newcomer can see and press.</summary>
public sealed class FirstHourTests : IDisposable
{
    private const string FieldOfScarecrows = "site.scarecrow-field";

    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-hour-").FullName;
    private GameHost window = null!;
    private MistvaleGame game = null!;
    private StageDriver player = null!;

    public FirstHourTests() => OpenWindow();

    private MainHub Hub => (MainHub)game.Stage.Scene!;

    private Playthrough Life => Hub.Life;

    public void Dispose()
    {
        CloseWindow();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void From_the_title_to_a_paid_task_and_back_the_next_day()
    {
        BeginLife();

        // The first evening, and the straw man. Nobody is anything to a hall that he still looks for.
        Assert.Equal("", Life.RoleOf(Life.Hero));
        ReadUntil(() => player.Shows(LifeTexts.Practise));
        player.Press(LifeTexts.Practise);
        ReadUntil(() => Hub is { IsTalking: false, Place: not null });
        FightAlone();
        Leave();

        // The hall takes the stranger in, and asks for something. If the window closes over that, it asks again.
        ReadUntil(() => player.Shows("There are thieves in"));
        CloseWindow();
        OpenWindow();
        player.Press(FrameTexts.Continue);
        player.Wait(1);
        ReadUntil(() => !Hub.IsTalking);
        Assert.Equal(Life.Hero.Faction, Life.Battle.Data.PlaceId);
        Assert.NotEqual("", Life.RoleOf(Life.Hero));
        Until(() => player.Shows(LessonTexts.Home));
        player.Press("Tasks");
        player.Press("Scarecrows With Pockets");
        player.Press(TaskScreenTexts.Go);
        SayYes();

        player.Press(MapTexts.Go);
        Until(() => !Life.Map.Traveller.IsWalking);
        Assert.Equal(FieldOfScarecrows, Life.Progress.CurrentPlace);

        // Nobody wins his first fight by luck alone: this one has been at it for years.
        Life.Hero.SetCoreStats(new CoreStats(90_000, 4000, 9000, 400, 50));
        Life.Hero.HealFraction(1);
        GoIn();

        // The window closes in the middle of it, before anybody can have won: the fight has not happened, and all else has.
        var silver = Life.Progress.Stocks.Silver;
        player.Press(BattleScreenTexts.Auto);
        player.Wait(1);
        Assert.True(Hub.Place is { IsPeaceful: false });
        CloseWindow();
        OpenWindow();
        Until(() => player.Shows(string.Format(FrameTexts.WhoWaits, LifeTexts.HeroName, "Year 1, day 1")));
        player.Press(FrameTexts.Continue);
        Until(() => player.Shows(LifeTexts.FightUndone));
        SayYes();
        Assert.Equal((FieldOfScarecrows, silver), (Life.Progress.CurrentPlace, Life.Progress.Stocks.Silver));

        // Somebody came along to show him how it is done, and goes home with him when it is.
        GoIn();
        FightAlone();

        // Nobody reads in the middle of a fight, so this has waited.
        ReadUntil(() => player.Shows("Scarecrows With Pockets: done"));
        SayYes();
        Assert.True(Life.Progress.Stocks.Silver > silver);
        Assert.Contains(Life.Progress.Tasks.Active, task => task.Id == Life.Events.StoryEvent?.Id);

        // What they had in their pockets is in the bag. Some have nothing.
        player.Wait(6);
        player.Press("Bag");
        player.Press("Goods");
        Assert.Equal(Life.Hero.Inventory.Materials.Count, player.All<ThingTile>().Count());
        player.PressKey(Keys.Escape);

        var (day, level) = (Life.Progress.Calendar.TicksElapsed, Life.Hero.Level);
        CloseWindow();
        OpenWindow();
        player.Press(FrameTexts.Continue);
        player.Wait(2);
        Assert.False(player.Shows(LifeTexts.FightUndone));
        Assert.Equal((day, level), (Life.Progress.Calendar.TicksElapsed, Life.Hero.Level));
        player.Find(MapTexts.Enter);
    }

    [Fact]
    public void A_lost_fight_can_be_taken_back()
    {
        BeginLife();
        ReadUntil(() => player.Shows(LifeTexts.SkipPractice));
        player.Press(LifeTexts.SkipPractice);
        ReadUntil(() => Hub is { IsTalking: false, Place.Orders.IsAwaited: true });
        Leave();
        player.Press("Tasks");
        player.Press(TaskScreenTexts.Go);
        player.Wait(1);
        player.Press(MapTexts.Go);
        Until(() => !Life.Map.Traveller.IsWalking);

        Life.Hero.SetCoreStats(new CoreStats(1, 1, 1, 1, 1));
        EnterPlace();

        // Whoever is as weak as this may not get a turn at all, or hands it back before he falls. His companion is no better.
        Until(() =>
        {
            foreach (var friend in Life.Battle.HeroSide.FieldUnits)
            {
                if (friend is { IsDown: false, Unit.Core.Attack: > 1 })
                    friend.Unit.SetCoreStats(Life.Hero.Core);

                friend.Unit.Hp = Math.Min(friend.Hp, 1);
            }

            if (Hub.Place is { IsPeaceful: false, Orders.IsAwaited: true })
                player.Press(BattleScreenTexts.Auto);
            else if (player.Shows(BattleTexts.FightOn))
                player.Press(BattleTexts.FightOn);
            else if (Hub is { IsTalking: true, Place.IsPeaceful: false } || game.Stage.Panels.Top is OutcomeLayout)
                player.PressKey(Keys.Enter);

            return player.Shows(BattleTexts.LostLoad);
        });
        Assert.NotEqual(FieldOfScarecrows, Life.Battle.Data.PlaceId);
        player.Press(BattleTexts.LostLoad);
        Until(() => player.Shows(LifeTexts.FightUndone));
        SayYes();
        Assert.Equal(FieldOfScarecrows, Life.Progress.CurrentPlace);

        // He had skipped the lesson, and is asked once more.
        player.Press(LifeTexts.Practise);
        ReadUntil(() => Hub is { IsTalking: false, Place.Orders.IsAwaited: true });
        Assert.Equal(PlaceIds.PracticeYard, Life.Battle.Data.PlaceId);
        Leave();
        SayYes();
        Until(() => player.Has(MapTexts.Enter));
        Assert.Equal(FieldOfScarecrows, Life.Progress.CurrentPlace);
        Assert.Equal(1, Life.Progress.Contests.Defeats[FieldOfScarecrows]);
        Assert.False(Life.IsInBattle);
        player.Find(MapTexts.Enter);
    }

    private void BeginLife()
    {
        // Both have a red button.
        player.PressKey(Keys.Enter);
        player.PressKey(Keys.Enter);
        player.Press(player.All<TalentCard>()[0]);
        player.Press(HeroTexts.Begin);
        player.Wait(1);
    }

    private void EnterPlace()
    {
        Until(() => player.Has(MapTexts.Enter));
        player.Press(MapTexts.Enter);
        player.Press(PlaceTexts.Enter);
    }

    private void GoIn()
    {
        EnterPlace();
        ReadUntil(() => Hub.Place is { IsPeaceful: false, Orders.IsAwaited: true });
    }

    /// <summary>Lets the hero fight by himself until nobody is left, and puts away whatever comes up meanwhile.</summary>
    private void FightAlone()
    {
        Until(() => Hub.Place!.Orders.IsAwaited);
        player.Press(BattleScreenTexts.Auto);
        Until(() =>
        {
            if (game.Tips.IsOpen)
                SayYes();

            if (player.Has(BattleTexts.GoHomeNow))
                player.Press(BattleTexts.GoHomeNow);

            // Where nobody is left but a jar, he asks once whether it is worth the time. It is cracked.
            if (Hub.Place is { Orders.IsAwaited: true })
            {
                foreach (var jar in Life.Battle.Units.Where(unit => unit.IsTreasureBearer))
                    jar.Unit.Hp = 1;

                player.Press(BattleScreenTexts.Auto);
            }

            return game.Stage.Panels.Top is OutcomeLayout;
        });
        Assert.True(player.Shows(BattleScreenTexts.Victory));
        SayYes();
    }

    private void Leave()
    {
        Until(() => Hub.Place!.Orders.IsAwaited);
        player.Press(BattleScreenTexts.Leave);
        player.Wait(.5f);
        if (player.Shows(BattleTexts.OrClaimIt))
            player.Press(BattleTexts.Leave);

        player.Wait(1);
    }

    private void SayYes()
    {
        player.Wait(.5f);
        player.PressKey(Keys.Enter);
        player.Wait(.5f);
    }

    private void OpenWindow()
    {
        window = new GameHost(null, folder);
        game = new MistvaleGame(window);
        player = new StageDriver(game.Stage);
        game.ShowTitle();
        window.TellSeen();
        player.Wait(.5f);
    }

    private void CloseWindow()
    {
        window.Close();
        window.Dispose();
    }

    private void ReadUntil(Func<bool> holds)
    {
        for (var line = 0; line < 60 && !holds(); line++)
        {
            player.PressKey(Keys.Enter);
            player.Wait(.3f);
        }

        Assert.True(holds());
    }

    private void Until(Func<bool> holds)
    {
        for (var frame = 0; frame < 3000 && !holds(); frame++)
            player.Wait(.1f);

        Assert.True(holds(), $"It did not come to that within five minutes. One reads: {string.Join(" | ", player.Texts)}");
    }
}
