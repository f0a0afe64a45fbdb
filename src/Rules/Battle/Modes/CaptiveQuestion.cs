using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// What becomes of those whom the Unlit have tied up: one after the other. Whoever hasn't been decided about is part of
/// the save, and asked about again.
/// </summary>
internal sealed class CaptiveQuestion(Realm realm)
{
    private List<string> Waiting => realm.Progress.Means.Captives;

    /// <summary>Asks about the next, as long as there is one.</summary>
    public void Ask()
    {
        while (Waiting.Count > 0)
        {
            if (realm.FindPerson(Waiting[0]) is { } captive)
            {
                Ask(captive);
                return;
            }

            Waiting.RemoveAt(0);
        }
    }

    private void Ask(Unit captive) => realm.Prompts.Choose(
        string.Format(PlaceFightTexts.CaptiveQuestion, captive.DisplayName),
        [PlaceFightTexts.CaptiveDetails, PlaceFightTexts.CaptiveAbsorb, PlaceFightTexts.CaptiveRelease],
        choice => Decide(captive, choice));

    /// <summary>Whoever can't bear more strength keeps the captive, and the question.</summary>
    private bool Decide(Unit captive, int choice)
    {
        switch (choice)
        {
            case 0:
                realm.Messages.Broadcast(new ShowUnit(captive));
                return false;
            case 1 when realm.Progress.Means.AbsorbCharges < 1:
                realm.Factions.AbsorbUnit(captive);
                return false;
            case 1:
                LetGoOf(captive);
                realm.Factions.AbsorbUnit(captive, closed: Ask);
                return true;
            default:
                LetGoOf(captive);
                realm.Prompts.Tip(string.Format(PlaceFightTexts.CaptiveReleased, captive.DisplayName), Ask);
                return true;
        }
    }

    private void LetGoOf(Unit captive)
    {
        Waiting.Remove(captive.Id);
        realm.SaveSoon();
    }
}
