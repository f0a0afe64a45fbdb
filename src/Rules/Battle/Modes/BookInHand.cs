using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// One of the Twelve Lost Books, and this time it is the book itself: does the hero take it home, or light a fire by it?
/// Until he has decided, the question is part of the save.
/// </summary>
internal sealed class BookInHand(Realm realm)
{
    private PendingDuel? Book => realm.Progress.Contests.PendingDuel;

    /// <summary>Asks, if he has one in his hands.</summary>
    public void Ask()
    {
        if (Book is not { IsInHand: true })
            return;

        realm.Dialogue.AddLine(null, string.Format(LostBookTexts.InYourHands, realm.Catalogues.Items.Find(Book.BookId)!.Name));
        realm.Dialogue.AddChoice(LostBookTexts.BringHome, LostBookTexts.KeepIt).Chosen += OnChosen;
    }

    /// <summary>Until something is decided, the choice stays.</summary>
    private void OnChosen(int answer)
    {
        if (answer == 0)
            realm.Prompts.Confirm(realm.IsHeroLeader ? LostBookTexts.BringHomeQuestionOfLeader : LostBookTexts.BringHomeQuestion, BringHome);
        else
            AskForFire();
    }

    private void BringHome()
    {
        (Book!.IsInHand, Book.ReportDue) = (false, true);
        realm.SaveSoon();
        realm.Talk(LostBookTexts.BringHomeTalk);
        realm.Dialogue.Resume();
    }

    /// <summary>What a fire of his own would cost this hero.</summary>
    private string Terms
    {
        get
        {
            var terms = string.Format(
                LostBookTexts.FireQuestion,
                FactionIds.Main.Sum(hall => realm.Factions.MembersOf(hall).Count),
                FactionIds.Main.Count,
                FactionCatalogue.RankTitle(FactionIds.Founded, FactionFounding.RankOfFounders),
                FactionFounding.RankOfFounders + 1,
                GameConstants.TopRank + 1);
            return realm.Factions.Friends.Count switch
            {
                0 => terms,
                1 => $"{terms} {LostBookTexts.FireCostsAFriend}",
                _ => $"{terms} {LostBookTexts.FireCostsFriends}",
            };
        }
    }

    private void AskForFire() => realm.Prompts.Choose(
        Terms,
        [LostBookTexts.FireDetails, LostBookTexts.FireLight, LostBookTexts.FireNotYet],
        leave: 2,
        chosen: answer =>
        {
            if (answer == 0)
            {
                var art = new FactionTrait(FactionIds.Founded, GameConstants.TopRank + 1, realm.Hero.Terms.HasAdvancedTraits);
                realm.Prompts.Tip(string.Format(FactionTexts.GiftInFull, art.Description));
                return false;
            }

            if (answer == 1)
            {
                new FactionFounding(realm, Book!.BookId).Begin();
                realm.Dialogue.Resume();
            }

            return true;
        });
}
