/*
 * Shows the round, the next eight turns and how many foes are still waiting. The faces are made
 * once and used again; Refresh reads the battle and hands each its unit. The strip doesn't watch
 * the battle itself, so Refresh has to be called after every change in turns, units or reserve.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The round, and the faces of those whose turns come: first this round's, then the next one's.</summary>
public sealed class TurnStrip : Strip
{
    private const int MostFaces = 8;

    private readonly BattleScene scene;
    private readonly Label round = new("", TextStyle.Button) { Margin = new(0, 0, 8, 0), TakesPointer = true };
    private readonly Label waiting = new("", TextStyle.SmallAmount) { TakesPointer = true };
    private readonly TurnFace[] faces;

    public TurnStrip(BattleScene scene)
    {
        this.scene = scene;
        Anchor = Anchor.Top;
        Margin = new(0, 10, 0, 0);
        Padding = new(16, 4);
        Spacing = 6;
        Height = 62;
        faces = [.. Enumerable.Range(0, MostFaces).Select(_ => new TurnFace(scene))];
        Add(round);
        foreach (var face in faces)
            Add(face);

        Add(waiting);
    }

    public void Refresh()
    {
        var battle = scene.Battle;
        Visible = battle.Units.Count > 0;
        round.Text = string.Format(BattleScreenTexts.Round, battle.RoundOfFight);
        round.Tip = new HoverTip(round.Text, scene.Hub.Life.IsClockHeld ? BattleScreenTexts.RoundOutOfTime : BattleScreenTexts.RoundTip);
        var left = battle.Turns.Left.ToList();
        var next = battle.Turns.Order.ToList();
        for (var i = 0; i < faces.Length; i++)
        {
            // With three turns left, faces 0 to 2 show them and face 3 begins the next round at
            // its first unit. Past the end of that order ElementAtOrDefault gives null, which
            // hides the face. More than eight turns left leave no room for the next round.
            var isNextRound = i >= left.Count;
            faces[i].Show(isNextRound ? next.ElementAtOrDefault(i - left.Count) : left[i], isNextRound);
        }

        var reserve = battle.Field.FoesWaiting;
        // With nobody in reserve the label is hidden, so "+0" is never seen.
        waiting.Visible = reserve > 0;
        waiting.Text = $"+{reserve}";
        waiting.Tip = new HoverTip(string.Format(BattleScreenTexts.FoesWaiting, reserve), BattleScreenTexts.FoesWaitingTip);
    }
}
