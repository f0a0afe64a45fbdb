namespace Mistvale.Battle;

/// <summary>The ways out of a battle.</summary>
public enum WayOut
{
    /// <summary>There is nothing more to do here. Whether that is a victory, the hero's health tells.</summary>
    Done,

    /// <summary>Lost, also when he still stands.</summary>
    Lost,

    /// <summary>He takes the road home at once.</summary>
    Home,

    /// <summary>He walked out of it.</summary>
    Left,
}
