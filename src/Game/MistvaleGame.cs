using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// The game, as long as its window is open: settings, tables, the saved life, and the screen of the moment.
/// Settings and tables are read once the title stands, so nobody waits for them.
/// </summary>
public sealed class MistvaleGame
{
    /// <summary>Whoever closes the window again within these has heard that it could not be saved.</summary>
    private const double SecondsToInsist = 60;

    private readonly Lazy<Configuration> configuration;
    private readonly TimeProvider time;
    private readonly ServiceClient client = new();
    private readonly Lazy<Task<Catalogues>> tables = new(() => Task.Run(ReadTables));
    private readonly Task<string?> probe;
    private LifeHost? lives;
    private double warnedAt = double.NegativeInfinity;
    private bool isKnown;

    /// <param name="configuration">What the makers of this build have decided; read from its file as a rule.</param>
    /// <param name="time">The time outside the game; the machine's own as a rule.</param>
    public MistvaleGame(GameHost window, Configuration? configuration = null, TimeProvider? time = null)
    {
        this.configuration = new(() => configuration ?? Configuration.Load());
        this.time = time ?? TimeProvider.System;
        Window = window;
        probe = Task.Run(() => StorageProbe.Try(SaveFolder));
        Log = new WindowLog(window.Log);
        Tips = new TipLayout(Stage);
        Prompts = new ScreenPrompts(Stage, Tips);
        Soundtrack = new Soundtrack(this);
        Stage.Routines.Start(Soundtrack.Follow());
        window.Closing += (_, wish) => wish.Cancel = !Close();
        window.Left += () => (Stage.Scene as MainHub)?.Life.Save();
        window.Returned += () => (Stage.Scene as MainHub)?.Life.SyncClock();
        window.Seen += () =>
        {
            Apply();
            _ = tables.Value;
            if (!Accounts.IsSet)
                _ = Reports.SendAsync();
        };
    }

    public GameHost Window { get; }

    public Stage Stage => Window.Stage;

    public Settings Settings => field ??= Settings.Load(Window.DataFolder, Log);

    public Profile Profile => field ??= Profile.Load(Window.DataFolder, Log);

    public ILog Log { get; }

    public TipLayout Tips { get; }

    public ScreenPrompts Prompts { get; }

    public Soundtrack Soundtrack { get; }

    /// <summary>What every life is given. Asking for it waits for the tables.</summary>
    public LifeHost Lives => lives ??= MakeHost();

    public SaveSlot Slot => new(Lives);

    public ServerQuestions Server => new(Stage, Tips, client.GiveUp);

    /// <summary>What players write to the makers.</summary>
    public ReportService Reports => new(client, configuration.Value, Path.Combine(Window.DataFolder, "feedback.txt"));

    /// <summary>Why nothing can be saved here; none when all is well.</summary>
    public string? StorageFault => probe.IsCompleted ? probe.Result : null;

    public AccountService Accounts => new(client, configuration.Value, Profile);

    public SaveArchiveService Archive => new(client, configuration.Value, Lives.Saves!);

    public ServiceAddresses Addresses => configuration.Value.Addresses;

    /// <summary>Somebody is still to say who plays. Nobody has to where no server keeps the accounts.</summary>
    public bool AsksWhoPlays => Accounts.IsSet && !isKnown;

    /// <summary>Everything is read; pressing Continue does not wait.</summary>
    public bool IsReady => tables is { IsValueCreated: true, Value.IsCompleted: true };

    public void ShowTitle() => Stage.Scene = new TitleScreen(this);

    /// <summary>Goes on with the saved life, or says why that can't be done.</summary>
    public void Continue() => Open(Slot.Load());

    public void RestoreBackup() => Open(Slot.RestoreBackup());

    /// <summary>There is a saved life, readable or not. Answers without opening it.</summary>
    public bool HasSavedLife => SaveStore.IsIn(SaveFolder);

    private string SaveFolder => Path.Combine(Window.DataFolder, "saves");

    /// <summary>Somebody signed in at the server. Its wish for a fresh start moves the old game aside.</summary>
    public void Welcome(SignIn known)
    {
        isKnown = true;
        if (known.SetSavesAside && Slot.HasSave)
        {
            Lives.Saves!.SetAllAside();
            Tips.ShowTip(AccountTexts.SetAside);
        }

        _ = Reports.SendAsync();
        ShowTitle();
    }

    /// <summary>Until the next start nobody is asked for anything.</summary>
    public void PlayWithoutServer() => isKnown = client.IsResting = true;

    /// <summary>The page on which a provider of reward offers is tried out.</summary>
    public void ShowOfferTest()
    {
        Stage.Scene = new Node();
        var page = new OfferTestScreen(new RewardPause(Stage, Tips));
        page.Closed += ShowTitle;
        Stage.Panels.Show(page);
    }

    /// <summary>Makes a new hero: the first of a line, or the heir of one.</summary>
    public void MakeHero(SuccessionState? succession = null)
    {
        Profile.EnsureAccount(null);
        Stage.Panels.CloseAll();
        Stage.Scene = new HeroCreationLayout(this, new HeroCreation(Lives, succession));
    }

    /// <summary>Shows a life and lets it go on.</summary>
    public void Enter(Playthrough life)
    {
        Stage.Panels.CloseAll();
        life.HandedOver += MakeHero;
        Stage.Scene = new MainHub(this, life);
    }

    /// <summary>Goes back to before the fight that was just lost.</summary>
    public void TakeBackDefeat(Playthrough life)
    {
        life.TakeBackDefeat();
        var before = Slot.Load();
        before.Life?.TryAgainAfter(life);
        Open(before);
    }

    /// <summary>Saves what runs and goes back to the title.</summary>
    public void Leave()
    {
        (Stage.Scene as MainHub)?.Life.Close();
        if (Lives.Saves!.Fault is { } fault)
        {
            Lives.Saves.TakeFault();
            Tips.AskConfirm(string.Format(FrameTexts.LeaveUnsaved, DiskWords.Of(fault)), GoToTitle);
        }
        else
        {
            GoToTitle();
        }

        void GoToTitle()
        {
            Stage.Panels.CloseAll();
            ShowTitle();
        }
    }

    /// <summary>Lets the settings take effect.</summary>
    public void Apply()
    {
        Stage.Services.Sounds.Volume = Settings.SoundOn ? 1 : 0;
        Stage.Services.Music.Volume = Settings.MusicOn ? Soundtrack.Loudness : 0;
        Stage.StepSpeed = GameSpeed.Of(Settings).Pace;
    }

    public void SaveSettings()
    {
        Settings.Save(Window.DataFolder, Log);
        Apply();
    }

    private void Open(SlotOpening game)
    {
        if (game.Life is { } life)
        {
            Enter(life);
            return;
        }

        switch (game.State)
        {
            case SlotState.BackupLeft:
                Tips.AskConfirm(FrameTexts.BackupQuestion, RestoreBackup);
                break;
            case SlotState.Lost:
                Tips.ShowTip(FrameTexts.SaveLost);
                break;
            case SlotState.SomebodyElses:
                Tips.AskConfirm(FrameTexts.SaveOfOthers, () => Open(Slot.Load(fromAnybody: true)));
                break;
            case SlotState.Unreadable when Slot.HasBackup:
                Tips.AskConfirm(string.Format(FrameTexts.UnreadableQuestion, game.Why), RestoreBackup);
                break;
            case SlotState.Unreadable:
                Tips.ShowTip(string.Format(FrameTexts.SaveUnreadable, game.Why));
                break;
            case SlotState.FromNewerGame:
                Tips.ShowTip(FrameTexts.SaveFromNewer);
                break;
            default:
                Tips.ShowTip(FrameTexts.NoSave);
                break;
        }
    }

    /// <summary>Whatever is wrong with the game's own content shows now, and not in the middle of a fight.</summary>
    private static Catalogues ReadTables()
    {
        var tables = Catalogues.Load();
        FieldSkill.Check(tables.Skills);
        return tables;
    }

    private LifeHost MakeHost()
    {
        return new LifeHost
        {
            Catalogues = tables.Value.GetAwaiter().GetResult(),
            Prompts = Prompts,
            Clock = new ServerClock(time),
            RewardOffers = new RewardPause(Stage, Tips),
            Profile = Profile,
            Log = Log,
            Duels = new DuelService(client, configuration.Value, Path.Combine(Window.DataFolder, "duels"), new RandomSource(time.GetUtcNow().Ticks)),
            Ranking = new RankingService(client, configuration.Value, Profile),
            Time = new TimeService(client, configuration.Value, Profile),
            News = new WebPoster(client, configuration.Value),
            Saves = new SaveStore(SaveFolder, configuration.Value.SaveKey, Log),
            KeepProfile = () => Profile.Save(Window.DataFolder, Log),
        };
    }

    /// <summary>Answers no when the life of the moment could not be saved. Whoever closes again has been told, and may.</summary>
    private bool Close()
    {
        probe.Wait();
        Profile.Save(Window.DataFolder, Log);
        Settings.Save(Window.DataFolder, Log);
        Stage.Panels.Open.OfType<PastimeLayout>().FirstOrDefault()?.BreakOff();
        (Stage.Scene as MainHub)?.Life.Close();
        if (lives?.Saves is not { } saves)
            return true;

        saves.Finish();
        if (saves.Fault is not { } fault || Stage.Scene is TitleScreen || Stage.Time - warnedAt < SecondsToInsist)
            return true;

        warnedAt = Stage.Time;
        saves.TakeFault();
        Tips.ShowTip(string.Format(FrameTexts.ClosingUnsaved, DiskWords.Of(fault)));
        return false;
    }

    private sealed class WindowLog(LogFile file) : ILog
    {
        public void Write(string line) => file.Write(line);
    }
}
