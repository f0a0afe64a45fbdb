namespace Mistvale.Battle;

/// <summary>What a rising text is about; the screen picks its colour.</summary>
public enum TextTone
{
    Plain,
    Heal,
    Damage,
    Miss,
    Notice,
    Skill,
}
