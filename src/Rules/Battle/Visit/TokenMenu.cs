/*
 * Decides what the hero can do with a bystander once UnitToken.Touch has found nothing that the
 * other wants to say first. Open leads either to the offer of a bout, for an outcast outside the
 * towns, or to a greeting and a Menu. The options here that may be refused hand Realm.Refuses a
 * reason, or null for none; if it refuses, they return false and the menu stays open, while true
 * lets the dialogue go on. Fights and gifts are only broadcast as messages.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What the hero can ask of a bystander, and what stands in the way.</summary>
internal sealed class TokenMenu(BattleController battle, UnitToken token)
{
    /// <summary>
    /// Goodwill asked for each point of the sum in WhyNoFriend.
    /// </summary>
    private const int PriceOfFriendship = 120;

    /// <summary>What an outcast may hope for: from so much goodwill on, the other leaves so much of his health at home.</summary>
    private static readonly (int Goodwill, float Handicap)[] Handicaps = [(30000, 0.6f), (20000, 0.45f), (10000, 0.3f), (5000, 0.15f)];

    private Realm Realm => battle.Realm;

    private Unit Hero => Realm.Hero;

    private Unit Unit => token.Unit;

    private IPrompts Prompts => Realm.Prompts;

    private bool IsTown => Realm.Territory.IsTown(battle.Data.PlaceId);

    private bool IsFellow => Unit.Faction == Hero.Faction;

    /// <summary>
    /// Whoever fails this is left with errand, fight, details and leave at most.
    /// </summary>
    private bool IsSomebody => Realm.Keeps(Unit);

    public void Open()
    {
        if (IsSomebody && !IsTown && !IsFellow && Realm.IsHeroOutcast)
        {
            OfferHandicap();
            return;
        }

        // Only queues a line, and none from a hostile token; Menu.Offer shows the dialogue.
        token.Greet();
        new Menu()
            .Add(VisitTexts.Errand, () => token.TellErrand(), when: token.OfferedEvent is not null)
            .AddOpen(string.Format(VisitTexts.FightStrengths, VisitTexts.Fight, Unit.Power, Hero.Power), Challenge, when: !IsTown)
            .AddOpen(VisitTexts.Company, new CompanyRequest(battle, token).Ask, when: IsSomebody && Unit.Gender != Hero.Gender)
            .AddOpen(VisitTexts.Friendship, AskForFriendship, when: IsSomebody && Unit.Gender != Hero.Gender && !Realm.Factions.Friends.Contains(Unit))
            .AddOpen(VisitTexts.Gift, Give, when: IsSomebody)
            .AddOpen(VisitTexts.Invite, new Invitation(Realm, token).Offer, when: IsSomebody && !IsFellow)
            .AddOpen(VisitTexts.Expel, new Invitation(Realm, token).Withdraw, when: IsSomebody && IsFellow && Hero.Rank > 0)
            .AddOpen(VisitTexts.Details, ShowDetails)
            .AddLeave(VisitTexts.Leave)
            .Offer(Realm.Dialogue);
    }

    /// <summary>Whoever has looked somebody up and down still stands before him.</summary>
    private bool ShowDetails()
    {
        Realm.Messages.Broadcast(new ShowUnit(Unit));
        return false;
    }

    private bool Challenge()
    {
        // One unit on the field is let through; a second one makes it a fight.
        if (Realm.Refuses(battle.Units.Count > 1 ? VisitTexts.NotDuringAFight : null))
            return false;

        token.Leave();
        Realm.Dialogue.Clear();
        Realm.Messages.Broadcast(new ChallengeUnit(Unit));
        return true;
    }

    private bool AskForFriendship()
    {
        if (Realm.Refuses(WhyNoFriend()))
            return false;

        Realm.Factions.AddFriend(Unit);
        return true;
    }

    private string? WhyNoFriend()
    {
        // Without growth values the price rests on GradeRoll alone. Attack 5, MaxHp 40, defence 3,
        // agility 2, spirit 1 and GradeRoll 4 make 5 + 4 + 3 + 2 + 1 + 4 = 19, so 2280 goodwill.
        var growth = Unit.Growth ?? default;
        var price = PriceOfFriendship
            * (growth.Attack + (growth.MaxHp / 10) + growth.Defence + growth.Agility + growth.Spirit + Unit.GradeRoll);
        if (Realm.IsHeroOutcast)
            return VisitTexts.NoFriendsForOutcasts;
        if (Realm.Factions.Friends.Count >= FactionRegistry.MostFriends)
            return string.Format(VisitTexts.EnoughFriends, FactionRegistry.MostFriends);

        // Goodwill equal to the price is enough.
        return Unit.Goodwill < price
            ? $"{string.Format(Realm.Wording.OneOf(VisitTexts.NotYetFriends), Unit.DisplayName, price, Unit.Goodwill)} {new Gifts(Realm, Unit).Outlook}"
            : null;
    }

    /// <summary>A present is a statement; the hero is told which one he makes.</summary>
    private bool Give()
    {
        if (Realm.Refuses(new Gifts(Realm, Unit).Refusal))
            return false;

        string?[] doubts =
        [
            Unit.Rank > Hero.Rank ? string.Format(VisitTexts.GiftUpwards, Unit.DisplayName) : null,
            Unit.Gender != Hero.Gender ? Realm.Wording.OneOf(VisitTexts.GiftToTheOther) : null,
        ];
        // Both doubts may apply and are then joined into one question; with neither, the gifts
        // open unasked.
        var warning = string.Join(' ', doubts.OfType<string>());
        if (warning == "")
            Realm.Messages.Broadcast(new OpenGifts(Unit));
        else
            Prompts.Confirm(string.Format(VisitTexts.GiftQuestion, warning), () => Realm.Messages.Broadcast(new OpenGifts(Unit)));

        // The menu ends even if he declines the question, since the answer is not waited for here.
        return true;
    }

    /// <summary>Members of a hall fight an outcast gladly, and fairly if they like him.</summary>
    private void OfferHandicap()
    {
        if (Realm.Factions.MembersOf(Unit.Faction).Count < 2)
        {
            Prompts.Tip(string.Format(VisitTexts.LastOfTheirHall, Unit.DisplayName));
            return;
        }

        // The steps run from high to low, so the first match is the largest: 12000 goodwill gives
        // 0.3, told as 30 percent. Below 5000 nothing matches, and the default of 0 means a fair
        // bout.
        var handicap = Handicaps.FirstOrDefault(step => Unit.Goodwill >= step.Goodwill).Handicap;
        var outlook = string.Format(handicap > 0 ? VisitTexts.BoutEased : VisitTexts.BoutFair, Unit.DisplayName, (int)(handicap * 100));
        // Lacking charges only adds a warning; the bout can still be agreed.
        if (Realm.Progress.Means.AbsorbCharges < 1)
            outlook = $"{outlook} {VisitTexts.BoutInVain}";

        Prompts.Confirm($"{string.Format(VisitTexts.AskForABout, Unit.DisplayName, Unit.Goodwill)} {outlook}\n\n{Opposition.Of([Unit], 1).Against(Realm, ground: battle.Field.GroundOfHero)}", () =>
        {
            var answer = handicap > 0 ? string.Format(VisitTexts.BoutWithHandicap, (int)(handicap * 100)) : VisitTexts.BoutWithoutHandicap;
            Realm.Dialogue.AddLine(token.Speaker, answer, () =>
            {
                // The token gives up its spot before the duel is announced, and stays if the bout
                // is declined.
                token.Leave();
                Realm.Messages.Broadcast(new StartHandicapDuel(Unit, handicap));
            });
            Realm.Dialogue.Show();
        });
    }
}
