using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Odd Ladle has a straw man, and offers it on the first evening. Whoever thought he could do without hears of it once more, when he has been carried home.</summary>
public sealed class FirstLesson(Realm realm)
{
    private const string OddLadle = "unit.odd-ladle";

    /// <summary>Later than that he has learned it the other way.</summary>
    private const int LastLevel = 10;

    private Milestones Milestones => realm.Progress.Milestones;

    public void Offer(Action skipped)
    {
        realm.Dialogue.AddLine(null, LifeTexts.FirstEvening);
        Ask(LifeTexts.OddLadleAsks, () =>
        {
            Milestones.LessonSkipped = true;
            skipped();
        });
    }

    /// <summary>To whoever has been carried home. No when there is nothing to offer.</summary>
    /// <param name="skipped">What comes next for whoever still knows which end to hold.</param>
    public bool OfferAgain(Action skipped) => OfferOnceMore(LifeTexts.OddLadleAsksAgain, skipped);

    /// <summary>To whoever stands before the fight that he has lost, and it has not happened.</summary>
    public void OfferAtTheGate() => OfferOnceMore(LifeTexts.OddLadleAsksAtTheGate, skipped: () => { });

    private bool OfferOnceMore(string question, Action skipped)
    {
        if (!Milestones.LessonSkipped || realm.Hero.Level > LastLevel)
            return false;

        Milestones.LessonSkipped = false;
        Ask(question, skipped);
        return true;
    }

    private void Ask(string question, Action skipped)
    {
        realm.Dialogue.AddLine(OddLadle, question);
        realm.Dialogue.AddChoice(LifeTexts.Practise, LifeTexts.SkipPractice).Chosen += picked =>
        {
            realm.Dialogue.Resume();
            if (picked == 0)
                BattleData.StartBattle(realm, PlaceIds.PracticeYard, BattleKind.Guided, BattleParty.HeroAlone);
            else
                skipped();
        };
        realm.Dialogue.Show();
    }
}
