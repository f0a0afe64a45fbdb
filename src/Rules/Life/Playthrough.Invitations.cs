using Mistvale.Battle;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>Fights that the hub's menu offers: the seat of the Unlit, and the master who holds the lost book.</content>
public sealed partial class Playthrough
{
    /// <summary>Shown until the seat was taken.</summary>
    public bool HasSeatInvitation => !Progress.Milestones.SeatBattleWon;

    /// <summary>The master who waits for a challenge; nobody when there is none.</summary>
    public string? WaitingMaster => Progress.Contests.PendingDuel?.MasterId;

    /// <summary>The Unlit ask their own for a trial, and everybody else for the whole valley first.</summary>
    public void OfferSeatBattle()
    {
        var strength = new TakenStrength(this);
        var question = IsHeroOutcast
            ? string.Format(LifeTexts.TrialQuestion, strength.Taken)
            : Progress.Lineage.SeatGuardsLeft == 0 ? LifeTexts.SeatQuestionUnguarded
            : string.Format(LifeTexts.SeatQuestion, Progress.Lineage.SeatGuardsLeft);
        Invite(
            PlaceIds.SnuffedHall,
            $"{question}\n\n{SnuffedHallScript.OppositionFor(this).Against(this)}",
            IsHeroOutcast
                ? strength.Suffices ? null : string.Format(LifeTexts.TrialRefused, strength.Asked, strength.Taken)
                : Progress.Milestones.Victory ? null : LifeTexts.SeatRefused,
            place => BattleData.StartBattle(this, place, BattleKind.OutcastsSeat));
    }

    public void OfferMasterDuel()
    {
        LostBook.FindNewReader(this);
        if (MasterDuelScript.MakeMaster(this) is not { } master)
        {
            Prompts.Tip(DuelTexts.NobodyWaits);
            return;
        }

        Invite(
            PlaceIds.HalfwayInn,
            $"{string.Format(LifeTexts.MasterQuestion, master.DisplayName)}\n\n{Opposition.Of([master], 1).Against(this, ground: Catalogues.EntranceTo(PlaceIds.HalfwayInn))}",
            Progress.Milestones.Victory ? null : IsHeroOutcast ? LifeTexts.MasterRefusedToTheUnlit : LifeTexts.MasterRefused,
            place => BattleData.StartBattle(this, place, BattleKind.MasterDuel, BattleParty.HeroAlone));
    }

    /// <summary>Why nothing else can begin just now; none on the map, and where nobody wants anything of the hero.</summary>
    private string? WhyNotNow => IsInBattle && !(Battle.Visit.CanLeave && Battle.IsFieldClear) ? LifeTexts.InTheMiddle : null;

    private void Invite(string place, string question, string? refusal, Action<string> start)
    {
        if (Refuses(WhyNotNow))
            return;

        Prompts.ChooseAt(place, question, [LifeTexts.GoThere, LifeTexts.NotYet], leave: 1, chosen: choice =>
        {
            if (choice == 0 && !Refuses(refusal))
                start(place);

            return true;
        });
    }
}
