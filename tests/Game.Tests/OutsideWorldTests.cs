/*
 * Plays sign-ins and saved lives against a SmallServer, whose answers each test gives as a
 * function from question to answer. Where a saved life is needed, LiveAlone makes one first and
 * closes its window; OpenWindow then starts a second game on the same folder, now with the
 * server's address. The fields for window, game and player hold the last window opened, so
 * OpenWindow must run before anything that uses them, Dispose included. Until waits for what the
 * server's answer brings about.
 */
using System.Text.Json;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Screens;
using Mistvale.Tests.Core;

namespace Mistvale.Tests;

/// <summary>
/// A server is set for everything. Whether it answers well, slowly, wrongly or not at all: the saved life can be
/// played, and nothing happens to it.
/// </summary>
public sealed class OutsideWorldTests : IDisposable
{
    /// <summary>
    /// In seconds, as the game's clock counts. Answer sends it in thousandths.
    /// </summary>
    private const long Evening = 2_100_000_000;

    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-outside-").FullName;
    /// <summary>
    /// Gives its keys to each game opened here; only the addresses are replaced.
    /// </summary>
    private readonly Configuration built = Configuration.Load();
    private GameHost window = null!;
    private MistvaleGame game = null!;
    private StageDriver player = null!;
    /// <summary>
    /// Counts the answers given, so that each can bear a later time. Raised with Interlocked, since
    /// questions may come in on several threads.
    /// </summary>
    private int answers;

    private static CancellationToken Stopped => TestContext.Current.CancellationToken;

    private string SavedFile => Path.Combine(folder, "saves", "world.save");

    /// <summary>
    /// The cast fails on any other scene, so wait for the hub first.
    /// </summary>
    private MainHub Hub => (MainHub)game.Stage.Scene!;

    /// <summary>
    /// The window goes before the folder that it works in. After CloseWindow this closes and
    /// disposes the same window again, so both calls have to bear repeating.
    /// </summary>
    public void Dispose()
    {
        window.Close();
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("well")]
    [InlineData("slowly")]
    [InlineData("wrongly")]
    [InlineData("not at all")]
    public async Task TheGameIsPlayedHoweverTheServerAnswers(string how)
    {
        var hero = LiveAlone();
        // The save as it was before any server had a say, byte for byte.
        var saved = File.ReadAllBytes(SavedFile);
        // One function for each way to answer: null leaves the question open, Answer replies
        // properly, and the page of markup is no answer that the game can read.
        await using var server = new SmallServer(how == "slowly" ? _ => null : how == "well" ? Answer : _ => SmallServer.Http("<h1>Soup</h1>"));
        var address = server.Address;
        // The address was read before, so the game still calls there and finds nobody.
        if (how == "not at all")
            await server.DisposeAsync();

        OpenWindow(address);
        await Until(() => player.Has("As a guest"));
        player.Press("As a guest");
        // Nothing will ever come here, so there is nothing to wait for; the player has to give up
        // by himself.
        if (how == "slowly")
        {
            player.Wait(1);
            player.Press("Stop waiting");
        }
        else if (how != "well")
        {
            await Until(() => player.Has("Go on"));
            player.Press("Go on");
        }

        if (how != "well")
            player.Press("Play without the server");

        await Until(() => player.Has("Continue"));
        // Checked before Continue, because playing on writes the save anew. Up to here the sign-in
        // must not have touched it.
        Assert.Equal(saved, File.ReadAllBytes(SavedFile));
        player.Press("Continue");
        await Until(() => game.Stage.Scene is MainHub);
        Assert.Equal(hero, Hub.Life.Hero.DisplayName);
        // The clock has to follow the server. Its answers lie a few seconds after Evening, and a
        // minute is left for the waiting.
        if (how == "well")
            await Until(() => Hub.Life.Clock.Now is >= Evening and < Evening + 60);

        await WriteToTheMakers(how == "well" ? "has arrived" : "Nobody was in");
        // What could not be sent is kept in a file; what arrived leaves none.
        Assert.Equal(how != "well", File.Exists(Path.Combine(folder, "feedback.txt")));

        game.Leave();
        player.Wait(1);
        // Read by a new slot, from the file and not from the life still in memory.
        Assert.Equal(hero, new SaveSlot(game.Lives).Load().Life!.Hero.DisplayName);
    }

    /// <summary>The guest has an id of his own, which no answer takes from him. So tomorrow he is still himself.</summary>
    [Fact]
    public async Task WhoSignsInFindsHisLifeTodayAndTomorrow()
    {
        LiveAlone();
        await using var server = new SmallServer(Answer);
        // Two windows, one after the other on the same folder, stand for the two days.
        for (var day = 1; day <= 2; day++)
        {
            OpenWindow(server.Address);
            await Until(() => player.Has("As a guest"));
            player.Press("As a guest");
            await Until(() => player.Has("Continue"));
            player.Press("Continue");
            await Until(() => game.Stage.Scene is MainHub);
            CloseWindow();
        }

        // Cuts out what follows each account field up to the next quote: from "account":"x1","b"
        // it takes x1. Over both days just one id may remain, though the answers name a-77.
        var guests = server.Heard.Split("\"account\":\"").Skip(1).Select(part => part.Split('"')[0]).Distinct();
        Assert.Equal(game.Profile.GuestId, Assert.Single(guests));
        Assert.Equal("a-77", game.Profile.AccountId);
    }

    [Fact]
    public async Task ALifeIsFetchedToANewMachineAndTheNextLampIsTold()
    {
        var hero = LiveAlone();
        // Packed before the folder is deleted, since afterwards this is the only copy of the life.
        var archive = SaveArchive.Pack(File.ReadAllBytes(SavedFile), built.ArchivePassword);
        Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        // Only questions for a save get the archive. The others, the sign-in among them, get the
        // usual answer.
        await using var server = new SmallServer(question => question.StartsWith("GET /save", StringComparison.Ordinal)
            ? SmallServer.Http($"{{\"status\":200,\"data\":\"{Convert.ToBase64String(archive)}\"}}")
            : Answer(question));

        OpenWindow(server.Address);
        await Until(() => player.Has("As a guest"));
        player.Press("As a guest");
        await Until(() => player.Has("The saved life"));
        player.Press("The saved life");
        player.Wait(.5f);
        player.Press("Fetch from the server");
        player.Wait(.5f);
        player.Press("Yes");
        await Until(() => player.Has("Go on"));
        player.Press("Go on");
        player.Wait(.5f);
        player.Press("Continue");
        player.Wait(.5f);
        player.Press("Yes");
        await Until(() => game.Stage.Scene is MainHub);
        Assert.Equal(hero, Hub.Life.Hero.DisplayName);
        // OpenWindow made the address end in /save; the 1 is added by the game.
        Assert.Contains("GET /save1 ", server.Heard, StringComparison.Ordinal);

        var life = Hub.Life;
        // A succession needs to be earned and needs a child to take over, so both are arranged
        // before it begins.
        life.Progress.Milestones.SuccessionEarned = true;
        life.Factions.AddChild(life.Units.Create("unit.vey-child-1"));
        life.BeginSuccession();
        player.Wait(.5f);
        player.Press("Yes");
        // Reads on until the succession leaves the hub.
        while (game.Stage.Scene is MainHub)
            player.PressKey(Keys.Enter);

        await Until(() => server.Heard.Contains("X-Life: 1", StringComparison.Ordinal));
        Assert.Contains($"X-Hall: {life.Hero.Faction}", server.Heard, StringComparison.Ordinal);
    }

    [Fact]
    public async Task ANameThatIsTakenCanBeMended()
    {
        // The closing quote is part of what is looked for. So "Vey Rowan" is refused, while "Vey
        // Rowan II" gets through.
        await using var server = new SmallServer(question => question.Contains("Vey Rowan\"", StringComparison.Ordinal)
            ? SmallServer.Http("""{"status":409,"message":"That one is taken."}""")
            : Answer(question));
        OpenWindow(server.Address);
        await Until(() => player.Has("New account"));
        player.Press("New account");
        player.Wait(.5f);
        // The boxes are filled in the order in which they stand on the form: the name, then the
        // same word twice.
        foreach (var (box, words) in game.Stage.Panels.Top!.Walk().OfType<TextBox>().ToList().Zip(["Vey Rowan", "onion-broth", "onion-broth"]))
        {
            player.Press(box);
            player.Type(words);
        }

        // Kept to show that the refusal brings back this very form, with what was typed in it, and
        // not a new one.
        var form = game.Stage.Panels.Top;
        player.Press("New account");
        await Until(() => player.Shows("That one is taken."));
        player.Press("Go on");
        Assert.Same(form, game.Stage.Panels.Top);

        player.Press(form.Walk().OfType<TextBox>().First());
        // Typed behind the name that is still in the box.
        player.Type(" II");
        player.Press("New account");
        await Until(() => game.Accounts.Remembered is { Account: "Vey Rowan II" });
    }

    [Fact]
    public async Task AFreshStartLeavesAnEmptyHouseAndLosesNothing()
    {
        LiveAlone();
        // The usual answer with another version in it, which is what makes the game set its saves
        // aside.
        await using var server = new SmallServer(question => Answer(question).Replace("1_stays", "1_fresh", StringComparison.Ordinal));
        OpenWindow(server.Address);
        await Until(() => player.Has("As a guest"));
        player.Press("As a guest");
        await Until(() => player.Shows("set aside, not deleted"));

        Assert.False(game.Slot.HasSave);
        Assert.Equal(2, Directory.GetFiles(Path.Combine(folder, "saves"), "world.damaged-*").Length);
    }

    /// <summary>
    /// For the first answer the time is (2,100,000,000 + 1) * 1000 = 2,100,000,001,000. The
    /// signature is made from the same digits that are sent, so the two must change together.
    /// </summary>
    private string Answer(string question)
    {
        // Each answer is younger than the one before, or the game takes it for a copy.
        var time = (Evening + Interlocked.Increment(ref answers)) * 1000;
        return SmallServer.Http(JsonSerializer.Serialize(new Dictionary<string, object>
        {
            ["status"] = 200,
            ["data"] = new Dictionary<string, string>
            {
                ["account"] = "a-77",
                ["token"] = "lamp-oil",
                ["version"] = "1_stays",
                ["time"] = $"{time}",
                ["signature"] = Digest.Md5Upper(time + "oil-lit"),
            },
        }));
    }

    /// <summary>Lives for a moment without a server, saves twice and closes the window. Answers who it was.</summary>
    private string LiveAlone()
    {
        OpenWindow(null);
        var creation = new HeroCreation(game.Lives, seed: 1) { Faction = FactionIds.CopperToll };
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        life.Close();
        // Cleared before the second save, so the life comes back without its opening story.
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Close();
        CloseWindow();
        return life.Hero.DisplayName;
    }

    private async Task WriteToTheMakers(string outcome)
    {
        // With the other panels gone, the box in the settings is the only one to be found.
        game.Stage.Panels.CloseAll();
        game.Stage.Panels.Show(new SettingsLayout(game));
        player.Wait(.5f);
        player.Press(player.The<TextBox>());
        player.Type("More soup.");
        player.Press("Send it");
        await Until(() => player.Shows(outcome));
        player.Press("Go on");
        player.Wait(.5f);
    }

    /// <summary>
    /// A null address gives empty lists, and so a game without a server. Otherwise one address
    /// serves for everything but the saves, which get their own path so that a test can tell their
    /// questions apart.
    /// </summary>
    private void OpenWindow(string? address)
    {
        string[] addresses = address is null ? [] : [address];
        string[] saves = address is null ? [] : [address.Replace("/time", "/save", StringComparison.Ordinal)];
        window = new GameHost(null, folder);
        // The same keys as in the window before, or this game could not read what that one saved.
        game = new MistvaleGame(window, new Configuration
        {
            SaveKey = built.SaveKey,
            TextKey = built.TextKey,
            PortableKey = built.PortableKey,
            SigningText = built.SigningText,
            ArchivePassword = built.ArchivePassword,
            Addresses = new ServiceAddresses
            {
                Time = addresses,
                SignIn = addresses,
                GuestSignIn = addresses,
                Register = addresses,
                SaveDownload = saves,
                SaveUpload = saves,
                Ranking = addresses,
                DuelDownload = addresses,
                DuelUpload = addresses,
                Report = addresses,
                News = addresses,
            },
        });
        player = new StageDriver(game.Stage);
        game.ShowTitle();
        window.TellSeen();
    }

    /// <summary>
    /// The fields keep the closed game, and a test may still read its profile.
    /// </summary>
    private void CloseWindow()
    {
        window.Close();
        window.Dispose();
    }

    /// <summary>
    /// Looks up to 1000 times, with 5 milliseconds of real time for the server and a tenth of a
    /// second of the game's between looks: at least five real seconds and a hundred played ones. If
    /// it fails, it tells what stood on the screen.
    /// </summary>
    private async Task Until(Func<bool> holds)
    {
        for (var look = 0; look < 1000 && !holds(); look++)
        {
            await Task.Delay(5, Stopped);
            player.Wait(.1f);
        }

        Assert.True(holds(), $"It did not come to that. One reads: {string.Join(" | ", player.Texts)}");
    }
}
