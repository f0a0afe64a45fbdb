using System.Globalization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Asks a first-time listener what to take home: something learnt, something to hold, and a share of the hat.</summary>
internal sealed class ChallengeRewardOffer(Realm realm, ChallengeRewards rewards, int difficulty)
{
    private static readonly ItemKind[] Covers = [ItemKind.Coat, ItemKind.Cloak, ItemKind.Buckler];

    private readonly int times = difficulty + 1;

    private Unit Hero => realm.Hero;

    public void Offer(Action paid)
    {
        OfferLesson();
        OfferKeepsake();
        var (lots, jade) = (rewards.LotsAt(difficulty), rewards.JadeAt(difficulty));
        realm.Dialogue.AddLine(FigureIds.OddLadle, Write(TaleTexts.Pay, lots, jade), () =>
        {
            realm.Progress.Stocks.Add(Stock.Lots, lots);
            realm.Progress.Stocks.Add(Stock.Jade, jade);
            paid();
        });
    }

    private static string Write(string text, params ReadOnlySpan<object?> values) => string.Format(CultureInfo.InvariantCulture, text, values);

    private void OfferLesson()
    {
        var gains = rewards.Lesson * times;
        var lessons = new (string Word, int Gain, Action<int> Learn)[]
        {
            ("attribute.hit-points", gains.MaxHp, gain => Hero.AddMaxHpBase(gain, fill: true)),
            ("attribute.attack", gains.Attack, Hero.AddBaseAttack),
            ("attribute.defence", gains.Defence, Hero.AddBaseDefence),
            ("attribute.agility", gains.Agility, Hero.AddBaseAgility),
            ("attribute.spirit", gains.Spirit, Hero.AddBaseSpirit),
        }.Where(lesson => lesson.Gain > 0).ToArray();

        Ask(TaleTexts.WhatWasLearnt, [.. lessons.Select(lesson => Write(TaleTexts.Lesson, Words.Name(lesson.Word), lesson.Gain))], answer =>
        {
            var (word, gain, learn) = lessons[answer];
            learn(gain);
            realm.Messages.Broadcast(new HeroValuesChanged());
            realm.Prompts.Tip(Write(TaleTexts.Learnt, Words.Name(word), gain));
        });
    }

    private void OfferKeepsake() =>
        Ask(TaleTexts.WhatToKeep, [.. rewards.Keepsakes.Select(kind => Write(TaleTexts.Keepsake, NameOf(kind), times))], answer =>
        {
            var kind = rewards.Keepsakes[answer];
            var things = realm.Catalogues.Items.Weapons
                .Where(item => item.Grade == rewards.Grade && (item.Kind == kind || (kind == ItemKind.Coat && Covers.Contains(item.Kind))))
                .ToList();
            Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, realm.Random.Pick(things)!.Id, times);
        });

    private void Ask(string question, IReadOnlyList<string> options, Action<int> take)
    {
        realm.Dialogue.AddLine(FigureIds.OddLadle, question);
        realm.Dialogue.AddChoice(options).Chosen += answer =>
        {
            take(answer);
            realm.Dialogue.Resume();
        };
    }

    private static string NameOf(ItemKind kind) =>
        kind == ItemKind.Coat ? TaleTexts.Cover : Words.Name($"style.{kind.ToString().ToLowerInvariant()}");
}
