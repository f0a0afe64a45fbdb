/*
 * Checks what works beside the stage: preferences, sounds, the closing of the host, and the store
 * of pictures. Files are real and lie in a folder that is created for each test and deleted by
 * Dispose. The services get log.Add as their way to complain, so a test can tell silence from one
 * complaint and one from several.
 */
namespace Mistvale.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-engine-").FullName;
    private readonly List<string> log = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void PreferencesComeBackAndKeepTheirKind()
    {
        // The folder "deep" does not exist yet; saving has to create it.
        var path = Path.Combine(folder, "deep", "preferences.json");
        var first = new Preferences(path, log.Add);
        first.Set("sound", .25f);
        first.Set("name", "Vey");
        first.Set("mist", false);
        first.Save();

        // A second object on the same path can know the values only from the file.
        var second = new Preferences(path, log.Add);
        // The name is stored as a text, so asking for it as a number gives the fallback 7, without
        // a word in the log.
        Assert.Equal((.25f, "Vey", false, 7), (second.Get("sound", 1f), second.Get("name", ""), second.Get("mist", true), second.Get("name", 7)));
        Assert.Empty(log);
    }

    [Fact]
    public void WhatManyDoAtOnceIsHeardOnce()
    {
        var heard = new List<string>();
        var sounds = new SoundPlayer();
        sounds.Played += heard.Add;
        // Until time advances, the same sound is passed on once, however often it is asked for.
        // After .1 seconds "fall" may be heard again.
        foreach (var id in (string[])["fall", "fall", "enter", "fall"])
            sounds.Play(id);

        sounds.Advance(.1f);
        sounds.Play("fall");
        Assert.Equal(["fall", "enter", "fall"], heard);
    }

    [Fact]
    public void AnEmptyPreferenceIsAsGoodAsNone()
    {
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, """{"window":null,"name":"Vey"}""");
        var preferences = new Preferences(path, log.Add);
        // A stored null counts as no value, so the fallback is used, and it is not logged as an
        // error.
        Assert.Equal(("1280x720", "Vey"), (preferences.Get("window", "1280x720"), preferences.Get("name", "")));
        Assert.Empty(log);
    }

    /// <summary>
    /// The first two can't be parsed. The last two are valid JSON but no object with names and
    /// values, and must be treated just the same.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{ \"sound\": ")]
    [InlineData("null")]
    [InlineData("[1, 2]")]
    public void BrokenPreferencesAreSetAsideAndSaidSo(string content)
    {
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, content);
        var preferences = new Preferences(path, log.Add);

        // The unreadable content is kept word for word in another file, so that nothing of it is
        // lost when new preferences are saved.
        Assert.Equal(content, File.ReadAllText(preferences.BrokenFile!));
        Assert.Single(log);
        preferences.Set("sound", 1);
        preferences.Save();
        // The newly saved file reads without trouble, so nothing is set aside again.
        Assert.Null(new Preferences(path).BrokenFile);
    }

    [Fact]
    public void ClosingTheWindowSavesFirst()
    {
        using var host = new GameHost(null, folder);
        // The value is set only while the host is closing. It can be in the file only if the host
        // saves after this event.
        host.Closing += (_, _) => host.Preferences.Set("last-words", "Dry boots.");
        host.Close();
        Assert.Equal("Dry boots.", new Preferences(Path.Combine(folder, "preferences.json")).Get("last-words", ""));
    }

    [Fact]
    public void AMissingPictureIsLoggedOnce()
    {
        var pictures = new PictureStore(folder, log.Add);
        Assert.True(pictures.IsMissing("portraits/nobody"));
        Assert.True(pictures.IsMissing("portraits/nobody"));
        Assert.Equal(Vector2.Zero, pictures.SizeOf("portraits/nobody"));
        // Three questions about the same missing picture leave one line in the log.
        Assert.Single(log);
    }

    [Fact]
    public async Task ABrokenPictureCountsAsMissing()
    {
        File.WriteAllText(Path.Combine(folder, "torn.png"), "no picture at all");
        var pictures = new PictureStore(folder, log.Add);
        pictures.Prepare("torn");
        // A broken file may be found out only some time after Prepare, so the test asks again
        // every 10 milliseconds, up to 2000 times, and lets the assertion below decide.
        for (var i = 0; i < 2000 && !pictures.IsMissing("torn"); i++)
            await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.True(pictures.IsMissing("torn"));
        Assert.Equal(Vector2.Zero, pictures.SizeOf("torn"));
        Assert.Single(log);
    }

    /// <summary>Two lands that one waits for, and room for less than one.</summary>
    [Fact]
    public void WhoeverIsWaitedForArrivesHoweverLittleRoomThereIs()
    {
        byte[] blackPixel = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPj/HwADAgH/p7pqWQAAAABJRU5ErkJggg==");
        string[] lands = ["yard", "yard-lamps"];
        foreach (var land in lands)
            File.WriteAllBytes(Path.Combine(folder, land + ".png"), blackPixel);

        // One byte is less than any picture needs. A store that kept strictly to it would drop one
        // land for the other and never have both.
        var pictures = new PictureStore(folder, log.Add, mostBytes: 1);
        Assert.True(SpinWait.SpinUntil(ComesUp, TimeSpan.FromSeconds(20)));

        bool ComesUp()
        {
            // Loading goes on from call to call, so Upload is repeated until both lands are
            // settled or 20 seconds have passed.
            pictures.Upload(null);
            // Count asks after both lands each time, whereas All would stop at the first that is
            // not settled.
            return lands.Count(pictures.IsSettled) == lands.Length;
        }
    }
}
