using Mistvale.Battle;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Chooses the music by what is on show, so that no screen has to think of it.</summary>
public sealed class Soundtrack(MistvaleGame game)
{
    /// <summary>From 0 to 1. Music lies below all sounds.</summary>
    public const float Loudness = .5f;

    private const float SecondsBetweenLooks = .25f;

    /// <summary>Whoever only passes through hears nothing begin.</summary>
    private const float SecondsToStay = 1;

    /// <summary>As long as the last notes of a fight take.</summary>
    private const float SecondsOfFarewell = 9;

    private static readonly Tune Title = new("title", Rest: 15);
    private static readonly Tune Day = new("day", Rest: 100, StartsAnywhere: true);
    private static readonly Tune Night = new("night", Rest: 100, StartsAnywhere: true);
    private static readonly Tune Town = new("town", Rest: 80, StartsAnywhere: true);
    private static readonly Tune Seat = new("seat", Rest: 80, StartsAnywhere: true);
    private static readonly Tune Fight = new("fight", StartsAnywhere: true);
    private static readonly Tune LastFight = new("last-fight", StartsAnywhere: true);

    private readonly MusicPlayer music = game.Stage.Services.Music;
    private Tune wanted = Title;
    private float wantedFor;
    private float farewell;
    private bool isFightOver;

    /// <summary>A fight ends with the last notes of the theme; they come home only after a victory.</summary>
    public void EndFight(bool isLost)
    {
        music.Tune = new(isLost ? "lost" : "won") { IsFanfare = true };
        (farewell, isFightOver) = (SecondsOfFarewell, true);
    }

    /// <summary>Looks again and again what is on show.</summary>
    public IEnumerable<float> Follow()
    {
        while (true)
        {
            Look();
            yield return SecondsBetweenLooks;
        }
    }

    private void Look()
    {
        var hub = game.Stage.Scene as MainHub;
        music.IsHushed = hub is { IsTalking: true };
        var tune = hub is null ? Title : TuneOf(hub);
        if (tune != wanted)
            (wanted, wantedFor) = (tune, 0);

        // Whoever reads how a fight has ended has all the time that he wants.
        wantedFor = hub is { Place.Battle.IsConcluding: true } ? 0 : wantedFor + SecondsBetweenLooks;
        farewell -= SecondsBetweenLooks;
        var isFight = tune == Fight || tune == LastFight;
        isFightOver &= isFight;
        if ((isFight && !isFightOver) || (farewell <= 0 && wantedFor >= SecondsToStay))
            music.Tune = tune;
    }

    private static Tune TuneOf(MainHub hub)
    {
        if (hub.Place is not { } scene)
            return IsNight(hub) ? Night : Day;

        var place = scene.Battle.Data;
        if (!scene.IsPeaceful)
            return place.Kind is BattleKind.OutcastsSeat or BattleKind.MasterDuel || scene.Battle.Script is LastStandScript ? LastFight : Fight;

        return hub.Life.Map.FindPlace(place.PlaceId)?.Kind switch
        {
            PlaceKind.Seat => Seat,
            PlaceKind.Town => Town,
            _ => IsNight(hub) ? Night : Day,
        };
    }

    /// <summary>On the journey it is another hour than in the valley.</summary>
    private static bool IsNight(MainHub hub) => hub.Daylight.Now.Night > .5f;
}
