using System.Text.Json;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <content>How a life ends: the hero hands the lamp to the heir.</content>
public sealed partial class Playthrough
{
    /// <summary>Up to this life, winning the bouts for rank is enough.</summary>
    private const int LastEasyLife = 6;

    /// <summary>What the Unlit leave behind of their strength when they are remembered.</summary>
    private const float OutcastMemory = 0.7f;

    private const int FirstPrice = 50_000;
    private const int PriceStep = 25_000;
    private const int LivesUntilFullPrice = 50;

    private bool isOver;

    /// <summary>The heir has the lamp. This life is over, and <see cref="HeroCreation"/> takes the state on.</summary>
    public event Action<SuccessionState>? HandedOver;

    /// <summary>Jade for a life that ends before its time.</summary>
    public int SuccessionPrice =>
        (FirstPrice + (Progress.Lineage.PaidSuccessions * PriceStep)) / Math.Max(1, LivesUntilFullPrice - Progress.Lineage.RunCount);

    /// <summary>He has earned it, or paid for it. An heir is another matter.</summary>
    public bool MayHandOver =>
        Progress.Milestones.SuccessionPaid
        || (RankToHandOver is { } rank ? Hero.Rank >= rank
            : IsHeroFounder ? Progress.Milestones.Victory
            : Progress.Milestones.SuccessionEarned);

    /// <summary>The rank that his hall expects of him; none where something else counts.</summary>
    public int? RankToHandOver =>
        IsHeroOutcast ? GameConstants.TopRank - 1
        : !IsHeroFounder && Progress.Lineage.RunCount > LastEasyLife ? GameConstants.TopRank
        : null;

    /// <summary>What he has yet to do before he may hand over.</summary>
    public string WhatIsMissing =>
        RankToHandOver is { } rank ? string.Format(IsHeroOutcast ? LifeTexts.SuccessionOutcast : LifeTexts.SuccessionLeader, FactionCatalogue.RankTitle(Hero.Faction, rank))
        : IsHeroFounder ? LifeTexts.SuccessionFounder
        : LifeTexts.SuccessionBouts;

    /// <summary>The player wants to hand over: asks for what is missing, for jade in its place, or for a last word.</summary>
    public void BeginSuccession()
    {
        // One of the Unlit without a child neither rises nor pays for it.
        if (Refuses(WhyNotNow ?? (IsHeroOutcast ? WhyNoHeir : null)))
            return;

        if (!MayHandOver)
        {
            Prompts.Choose(WhatIsMissing, [LifeTexts.PayForSuccession, LifeTexts.NotYet], leave: 1, chosen: choice =>
            {
                if (choice == 0 && !Refuses(WhyNoHeir))
                    OfferPaidSuccession();

                return true;
            });
            return;
        }

        if (Refuses(WhyNoHeir))
            return;

        Progress.Notices[NoticeSlot.Succession] = false;
        var question = Heir.Gender == Gender.Woman ? LifeTexts.HandToDaughter : LifeTexts.HandToSon;
        var memory = Progress.Milestones.SuccessionPaid ? LifeTexts.LeavesNoPortrait
            : IsHeroOutcast ? string.Format(LifeTexts.LeavesDarkPortrait, Hero.Level, 100 * OutcastMemory)
            : string.Format(LifeTexts.LeavesPortrait, Hero.Level);
        (string Sentence, bool IsSo)[] baggage =
        [
            (LifeTexts.GoesAlong, true),
            (LifeTexts.BookStaysBehind, Progress.Contests.PendingDuel is { IsFound: true }),
            (LifeTexts.GoalsStayBehind, Goals.Entries.Any(goal => goal.State == GoalState.Done)),
            (LifeTexts.SiblingsLeave, Factions.Children.Count > 1),
        ];
        var goesAlong = string.Join(' ', baggage.Where(part => part.IsSo).Select(part => part.Sentence));
        Prompts.Confirm($"{string.Format(question, Heir.DisplayName)}\n\n{goesAlong}\n\n{LifeTexts.HeirStartsAnew}\n\n{memory}\n\n{LifeTexts.NoWayBack}", Farewell);
    }

    /// <summary>Whoever takes the lamp, on the last evening of this life.</summary>
    public Unit? Successor { get; private set; }

    /// <summary>Why nobody would take the lamp; none when somebody would.</summary>
    private string? WhyNoHeir => Factions.Children.Count > 0 ? null : IsHeroOutcast ? LifeTexts.NoHeirAmongTheUnlit : LifeTexts.NoHeir;

    private Unit Heir => Factions.Children.Find(child => child.IsHeir) ?? Factions.Children[0];

    /// <summary>The last evening of a life.</summary>
    private void Farewell()
    {
        Successor = Heir;
        var cast = new Cast { { "hero", Hero.Id }, { "heir", Heir.Id } };
        Dialogue.AddTalk(string.Format(LifeTexts.Farewell, Heir.DisplayName, Progress.Lineage.RunCount > 1 ? LifeTexts.WeKnocked : LifeTexts.IKnocked), cast);
        Dialogue.AddLine(null, Progress.Milestones.SuccessionPaid ? LifeTexts.FarewellPaid : LifeTexts.FarewellPortrait);
        Dialogue.AddLine(null, string.Format(Progress.Milestones.SeatBattleWon ? LifeTexts.LampTakenAfterTheEighth : LifeTexts.LampTaken, Heir.DisplayName), HandOver);
        Dialogue.Show();
    }

    private void OfferPaidSuccession()
    {
        var price = SuccessionPrice;
        AskToPay(string.Format(LifeTexts.SuccessionPriceQuestion, price), [new Portion(Stock.Jade, price)], () =>
        {
            Progress.Lineage.PaidSuccessions++;
            Progress.Milestones.SuccessionPaid = true;
            Prompts.Tip(LifeTexts.SuccessionBought);
            SaveSoon();
        });
    }

    private void HandOver()
    {
        // Until the heir's life begins, the saved game is the last evening of this one.
        Save();
        isOver = true;
        var heir = Heir;
        var isPaid = Progress.Milestones.SuccessionPaid;
        var caption = Caption(heir);
        Duels.KeepForLater();
        host.News?.TellHandedOn(Progress.Lineage.RunCount, Hero.Faction!);
        Hero.IsHero = false;
        if (isPaid)
        {
            Progress.Lineage.LastPaidLife = Progress.Lineage.RunCount;
        }
        else
        {
            if (IsHeroOutcast)
                Hero.ScaleCoreStats(OutcastMemory);

            Hero.IsKeeper = IsHeroKeeper;
            Factions.AddAncestor(Hero);
        }

        using var world = JsonDocument.Parse(Write());
        HandedOver?.Invoke(new SuccessionState
        {
            HeirId = heir.Id,
            Caption = caption,
            IsPaid = isPaid,
            LastWorld = world.RootElement.Clone(),
        });
    }

    private string Caption(Unit heir)
    {
        var isDaughter = heir.Gender == Gender.Woman;
        return IsHeroKeeper
            ? string.Format(isDaughter ? LifeTexts.DaughterOfTheKeeper : LifeTexts.SonOfTheKeeper, RoleOf(Hero))
            : string.Format(
                isDaughter ? LifeTexts.DaughterOf : LifeTexts.SonOf,
                Hero.FullName,
                FactionCatalogue.RankTitle(Hero.Faction, Hero.Rank),
                FactionCatalogue.NameOf(Hero.Faction!));
    }
}
