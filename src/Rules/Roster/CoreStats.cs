using System.Text.Json.Serialization;

namespace Mistvale.Roster;

/// <summary>Hit points and the four attributes: what somebody has, or what a level adds.</summary>
[JsonConverter(typeof(CoreStatsConverter))]
public readonly record struct CoreStats(int MaxHp, int Attack, int Defence, int Agility, int Spirit)
{
    public static CoreStats operator +(CoreStats a, CoreStats b) =>
        new(a.MaxHp + b.MaxHp, a.Attack + b.Attack, a.Defence + b.Defence, a.Agility + b.Agility, a.Spirit + b.Spirit);

    public static CoreStats operator *(CoreStats stats, int times) =>
        new(stats.MaxHp * times, stats.Attack * times, stats.Defence * times, stats.Agility * times, stats.Spirit * times);

    /// <summary>Each value by a factor of its own kind, cut to whole numbers.</summary>
    public CoreStats Scaled(float factor) =>
        new((int)(MaxHp * factor), (int)(Attack * factor), (int)(Defence * factor), (int)(Agility * factor), (int)(Spirit * factor));
}
