/*
 * Puts whatever is still open of a stored tale gift to the hero as dialogue choices. Ask reads the
 * gift from the realm's progress and looks up its tale's rewards; OfferLesson and OfferKeepsake
 * build options and a handler for each, which Offer adds to the dialogue. The gift itself records
 * how far things have come: HasLearnt closes the lesson, and clearing the gift closes everything.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Asks a first-time listener what to take home: something learnt, and something to hold. What he has not chosen yet is
/// part of the save, and he is asked again.
/// </summary>
internal sealed class ChallengeRewardOffer(Realm realm)
{
    private static readonly ItemKind[] Covers = [ItemKind.Coat, ItemKind.Cloak, ItemKind.Buckler];

    private Unit Hero => realm.Hero;

    private TaleGift? Gift
    {
        get => realm.Progress.Contests.TaleGift;
        set => realm.Progress.Contests.TaleGift = value;
    }

    /// <summary>Asks for whatever is still open, if anything is.</summary>
    public void Ask()
    {
        if (Gift is not { } gift || !Tales.All.Contains(gift.Tale))
            return;

        var rewards = ChallengeRewards.Of(gift.Tale);
        // Difficulty counts from 0, hence the + 1: a gain of 25 becomes 75 at difficulty 2.
        if (!gift.HasLearnt)
            OfferLesson(gift, rewards.Lesson * (gift.Difficulty + 1));

        OfferKeepsake(rewards, gift.Difficulty + 1);
    }

    private static string Write(string text, params ReadOnlySpan<object?> values) => string.Format(text, values);

    private void OfferLesson(TaleGift gift, CoreStats gains)
    {
        // Gains of 0 are dropped before the options are built from this array, so the answer's
        // index fits both.
        var lessons = new (string Word, int Gain, Action<int> Learn)[]
        {
            ("attribute.hit-points", gains.MaxHp, gain => Hero.AddMaxHpBase(gain, fill: true)),
            ("attribute.attack", gains.Attack, Hero.AddBaseAttack),
            ("attribute.defence", gains.Defence, Hero.AddBaseDefence),
            ("attribute.agility", gains.Agility, Hero.AddBaseAgility),
            ("attribute.spirit", gains.Spirit, Hero.AddBaseSpirit),
        }.Where(lesson => lesson.Gain > 0).ToArray();

        Offer(TaleTexts.WhatWasLearnt, [.. lessons.Select(lesson => Write(TaleTexts.Lesson, Words.Name(lesson.Word), lesson.Gain))], answer =>
        {
            var (word, gain, learn) = lessons[answer];
            gift.HasLearnt = true;
            learn(gain);
            realm.Messages.Broadcast(new HeroValuesChanged());
            realm.Prompts.Tip(Write(TaleTexts.Learnt, Words.Name(word), gain));
        });
    }

    private void OfferKeepsake(ChallengeRewards rewards, int times) =>
        Offer(TaleTexts.WhatToKeep, [.. rewards.Keepsakes.Select(kind => Write(TaleTexts.Keepsake, NameOf(kind), times))], answer =>
        {
            // Clears the whole gift, so the keepsake is asked for last: a save after it would no
            // longer hold an untaken lesson.
            Gift = null;
            var items = realm.Catalogues.Items;
            var kind = rewards.Keepsakes[answer];
            // A coat widens the draw to coat, cloak or buckler; any other kind is drawn as itself.
            var keepsake = items.DrawReward(rewards.Grade, realm.Random, kind == ItemKind.Coat ? Covers : [kind]);
            Hero.Inventory.AddWithTip(items, realm.Prompts, keepsake.Id, times);
        });

    private void Offer(string question, IReadOnlyList<string> options, Action<int> take)
    {
        realm.Dialogue.AddLine(FigureIds.OddLadle, question);
        realm.Dialogue.AddChoice(options).Chosen += answer =>
        {
            // The gift is changed here before the save is requested, so that a choice already
            // taken isn't offered again.
            take(answer);
            realm.SaveSoon();
            realm.Dialogue.Resume();
        };
    }

    private static string NameOf(ItemKind kind) =>
        kind == ItemKind.Coat ? TaleTexts.Cover : Words.Name($"style.{kind.ToString().ToLowerInvariant()}");
}
