using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The valley at dusk, and the ways into it.</summary>
public sealed class TitleScreen : Node
{
    public const string Valley = "title/valley";

    /// <summary>The same, small and soon read: the game opens with it.</summary>
    public const string ValleyAfar = "title/valley-afar";

    private const float SecondsToMakeWay = .18f;
    private const float PictureWidth = 1720;
    private const float PictureHeight = 720;

    private readonly MistvaleGame game;
    private readonly Panorama valley = new(Valley, ValleyAfar) { Anchor = Anchor.Centre, MayClear = false };
    private readonly MistLayer[] mist = [new("title/mist-far", 5) { Opacity = 0 }, new("title/mist-near", -9) { Opacity = 0 }];
    private readonly Node words = new() { Fill = Fill.Both };
    private readonly Button goOn;
    private readonly Button begin;
    private readonly Button saved;
    private readonly Label whoWaits = new("", TextStyle.Note) { TextScale = 1.1f, Outline = Palette.MapPaper, Opacity = 0 };
    private readonly Label cannotSave = new("", TextStyle.Name) { Colour = Palette.Red, Outline = Palette.MapPaper, Visible = false };
    private bool hasAsked;

    public TitleScreen(MistvaleGame game)
    {
        this.game = game;
        Fill = Fill.Both;
        goOn = new Button(FrameTexts.Continue, game.Continue) { IsMain = true, Width = 240 };
        begin = new Button(FrameTexts.NewGame, AskForNewGame) { Width = 240 };
        saved = new Button(AccountTexts.SavedLife, ShowSavedLife) { Width = 240 };
        Add(valley);
        foreach (var layer in mist)
            Add(layer);

        words.Add(
            new Column
            {
                Anchor = Anchor.Top,
                Margin = new(0, 84, 0, 0),
                Align = Align.Centre,
                Children =
                [
                    new Label("Mistvale", TextStyle.Shout) { TextScale = 2.3f, Outline = Palette.MapPaper },
                    new Label(FrameTexts.Motto, TextStyle.Note) { TextScale = 1.25f, Outline = Palette.MapPaper },
                ],
            },
            new Column
            {
                Anchor = Anchor.Bottom,
                Margin = new(0, 0, 0, 64),
                Spacing = 12,
                Align = Align.Centre,
                Children =
                [
                    cannotSave,
                    whoWaits,
                    goOn,
                    begin,
                    saved,
                    new Button(FrameTexts.Settings, () => Stage.Panels.Show(new SettingsLayout(game) { Anchor = Anchor.Centre, Margin = default })) { Width = 240 },
                    new Button(FrameTexts.Quit, game.Window.Quit) { Width = 240 },
                ],
            });
        Add(words);
    }

    /// <summary>For whatever is shown between the title and the map: the valley lies there as it did a moment ago.</summary>
    public static void DrawValley(Painter painter, Node screen)
    {
        var size = SizeOfValley(screen.Bounds.Size);
        painter.Picture(screen.Stage.Services.Pictures.BestOf(Valley, ValleyAfar), new((screen.Bounds.Size - size) / 2, size));
    }

    /// <summary>Enter presses what is red.</summary>
    protected override bool OnKey(KeyPress key)
    {
        if (key.Key != Keys.Enter)
            return false;

        (goOn.IsEnabled ? goOn : begin).Press();
        return true;
    }

    protected override void OnShow()
    {
        LookForLife();
        saved.Visible = goOn.IsEnabled;
        if (game.Window.Preferences.BrokenFile is { } broken)
            game.Tips.ShowTip(string.Format(FrameTexts.PreferencesBroken, broken));
    }

    /// <summary>The save is opened once the tables are there, so that the title comes up without waiting for either.</summary>
    protected override void OnFrame(float seconds)
    {
        // No panel cuts the name in half: it has the valley to itself.
        var wanted = Stage.Panels.Top is null ? 1 : 0;
        words.Opacity += Math.Clamp(wanted - words.Opacity, -seconds / SecondsToMakeWay, seconds / SecondsToMakeWay);

        // Before there is something to look at nobody reads the fine picture; mist comes up with it.
        valley.MayClear = game.Window.IsSeen;
        foreach (var layer in mist)
            layer.Opacity = valley.Clearness;

        if (game.StorageFault is { } fault && !cannotSave.Visible)
        {
            cannotSave.Text = string.Format(FrameTexts.NothingKept, fault);
            cannotSave.Visible = true;
        }

        if (hasAsked || !game.IsReady)
            return;

        hasAsked = true;
        // These take the longest to read: the valley for whoever goes on, the first court for whoever is new.
        if (goOn.IsEnabled)
            WorldMapLayout.Prepare(Stage.Services.Pictures);
        else
            LandView.Prepare(Stage.Services.Pictures, FactionIds.Main[0]);

        saved.Visible |= game.Archive.IsSet;
        if (game.AsksWhoPlays)
            Stage.Panels.Show(new SignInScreen(game));

        if (!goOn.IsEnabled)
            return;

        if (game.Slot.Peek() is not { } life)
            return;

        whoWaits.Text = string.Format(FrameTexts.WhoWaits, life.Hero.DisplayName, DateStrip.DateOf(life.Calendar));
        whoWaits.FadeTo(1, .4f);
    }

    protected override void ArrangeContent()
    {
        valley.Size = SizeOfValley(Bounds.Size);
        base.ArrangeContent();
    }

    /// <summary>It fills every window.</summary>
    private static Vector2 SizeOfValley(Vector2 window) =>
        new Vector2(PictureWidth, PictureHeight) * Math.Max(window.X / PictureWidth, window.Y / PictureHeight);

    /// <summary>Only the file is looked for; it is read when somebody wants to go on.</summary>
    private void LookForLife()
    {
        goOn.WhyNot = game.HasSavedLife ? null : FrameTexts.NoSave;
        goOn.Visible = goOn.IsEnabled;
        begin.IsMain = !goOn.IsEnabled;
    }

    /// <summary>A life may come from a server there.</summary>
    private void ShowSavedLife()
    {
        var screen = new SaveSlotScreen(game);
        screen.Closed += LookForLife;
        Stage.Panels.Show(screen);
    }

    private void AskForNewGame()
    {
        if (!goOn.IsEnabled)
        {
            game.MakeHero();
            return;
        }

        game.Tips.AskConfirm(FrameTexts.ReplaceQuestion, () => game.Tips.AskConfirm(FrameTexts.ReplaceAgain, () => game.MakeHero()));
    }
}
