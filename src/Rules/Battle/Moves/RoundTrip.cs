using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Goes from foe to foe until it has come back to the first one often enough.</summary>
public abstract class RoundTrip(Skill skill, int chanceToComeBack) : ActionSkill(skill)
{
    private const int WithoutEnd = 999;

    protected override int LongestChain => 0;

    public override void OnBegin() => ChainLeft = WithoutEnd;

    public override bool FindNext()
    {
        // Where the first one has fallen it passes by, and that counts as well.
        do
        {
            if (Rolls(chanceToComeBack))
                Action.Target = Action.FirstTarget;
            else
                Action.SwitchTarget();

            if (Action.Target == Action.FirstTarget && ++ActionCounter >= AmountA)
                return false;
        }
        while (Action.Target.IsDown);

        return true;
    }
}
