using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Tests;

/// <summary>The game without a window, in the first hour of a life in Duckford; with hands that press what a player would press.</summary>
internal sealed class HubFixture : IDisposable
{
    private static readonly byte[] BlackPixel = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPj/HwADAgH/p7pqWQAAAABJRU5ErkJggg==");

    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-test-").FullName;
    private readonly GameHost window;

    /// <param name="prepare">Sets the life up before anybody sees it.</param>
    /// <param name="faction">Whose hall the hero has joined.</param>
    /// <param name="picture">The only one that there is; without a window to draw it, it never comes.</param>
    /// <param name="hasPictures">All are there, for whoever asks what is drawn at a point. They come beside the test, a moment late.</param>
    public HubFixture(Action<Playthrough>? prepare = null, string faction = FactionIds.CopperToll, string? picture = null, bool hasPictures = false)
    {
        if (picture is not null)
        {
            var path = Path.Combine(folder, "pictures", picture + ".png");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, BlackPixel);
        }

        window = new GameHost(hasPictures ? AssetFolder.Path : picture is null ? null : folder, folder);
        Game = new MistvaleGame(window);
        Player = new StageDriver(Game.Stage);
        var creation = new HeroCreation(Game.Lives, seed: 1) { Faction = faction };
        creation.Toggle(creation.Talents.Offers[0]);
        Life = creation.Begin()!;

        // However many draws it took to make the world.
        Life.Random.State = new RandomSource(1).State;
        Life.Progress.Milestones.OpeningStoryPending = false;
        Life.Progress.CurrentPlace = PlaceIds.Duckford;
        Life.Progress.Milestones.LessonsHeard.UnionWith(Lesson.All.Select(lesson => lesson.Id));
        prepare?.Invoke(Life);
        Game.Enter(Life);
        Player.Wait(.5f);
    }

    public MistvaleGame Game { get; }

    public Playthrough Life { get; }

    public StageDriver Player { get; }

    public MainHub Hub => (MainHub)Game.Stage.Scene!;

    public void Show(Panel panel)
    {
        Hub.Show(panel);
        Player.Wait(.3f);
    }

    /// <summary>Goes into the town, and hears out whoever comes up; every question gets its second answer.</summary>
    public void EnterTown()
    {
        Player.Press("Enter");
        Player.Wait(1);
        while (Hub.IsTalking)
            Player.PressKey(Game.Stage.Panels.Top is ChapterDialogView { AwaitsAnswer: true } ? Keys.D2 : Keys.Enter);
    }

    /// <summary>Goes on with a talk, line by line, until something is so.</summary>
    public void ReadUntil(Func<bool> holds)
    {
        for (var line = 0; line < 60 && !holds(); line++)
        {
            Player.PressKey(Keys.Enter);
            Player.Wait(.2f);
        }

        Assert.True(holds());
    }

    public void Dispose()
    {
        window.Close();
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
