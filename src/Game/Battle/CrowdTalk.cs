using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>
/// People who live at a place look much alike when thirty of them come. Every few of them one has something to say, never
/// what another has said in this fight, and not while there is something else to read.
/// </summary>
public sealed class CrowdTalk(BattleScene scene, Action<BattleUnit, string> say)
{
    private const int SilentOnes = 2;

    private readonly HashSet<string> said = [];
    private int silent = SilentOnes;

    public void Greet(BattleUnit unit)
    {
        if (unit.Side != scene.Battle.CrowdSide || unit.IsCovered || unit.Unit is not { Kind: UnitKind.Person, Line: { } line })
            return;

        if (silent++ < SilentOnes || scene.Field.IsAnybodySpeaking || scene.Hub.Frame.Tray.Lesson.IsSpeaking)
            return;

        var more = TextList.Paragraphs(scene.Hub.Life.Catalogues.Units.Find(unit.Unit.TemplateId)?.SmallTalk ?? "");
        if (more.Prepend(line).FirstOrDefault(said.Add) is not { Length: > 0 } words)
            return;

        silent = 0;
        say(unit, words);
    }
}
