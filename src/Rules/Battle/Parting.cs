using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// What the hero came for is done, and others still stand against him. Whoever came along says so, else he himself, and
/// the player decides once: home, or on with it. From his first fight an older hand takes him home: together they would
/// beat the whole field, and for days nobody would be a match for him.
/// </summary>
public sealed class Parting(BattleController battle)
{
    private bool isDue;

    private Realm Realm => battle.Realm;

    /// <summary>A step of the story is done. True when it will be talked about as soon as all who fell have left the field. Nobody does so beside a jar.</summary>
    internal bool Prepare() =>
        isDue = battle.Visit.CanWalkOut && !battle.Field.IsOnlyAJarLeft && battle.Data.PlaceId != Realm.Hero.Faction && battle.HeroUnit is { Claim.IsOn: false };

    /// <summary>The fight goes on, unless he would rather go.</summary>
    internal void Offer()
    {
        var isMeant = isDue && battle.IsFightOpen && battle.Visit.CanWalkOut;
        isDue = false;
        if (!isMeant || battle.HeroUnit is not { IsDown: false } hero)
            return;

        var fellow = hero.Side.FieldUnits.Find(unit => unit is { IsHero: false, IsDown: false, Unit.Kind: UnitKind.Person });
        if (fellow is not null && Realm.Events.IsFirstFightWon)
        {
            // He has won, and has it, before they talk about it. A step later everybody has heard of this fall, and nobody comes in or strikes meanwhile.
            battle.Halt();
            battle.Clock.After(BattleClock.StepSeconds, () => Conclude(() =>
            {
                Realm.Dialogue.AddLine(fellow.Unit.Id, BattleTexts.FirstFightWon, GoHome);
                Realm.Dialogue.Show();
            }));
            return;
        }

        if (fellow is not null)
            Realm.Dialogue.AddLine(fellow.Unit.Id, Realm.Wording.OneOf(BattleTexts.HaveWhatWeCameFor));
        else
            Realm.Dialogue.AddLine(hero.Unit.Id, Realm.Wording.OneOf(BattleTexts.HasWhatHeCameFor));

        new Menu()
            .Add($"{BattleTexts.GoHomeNow}\n{BattleTexts.WhatHomeBrings}", () => Conclude(GoHome), when: !Realm.IsHeroOutsider)
            .Add(BattleTexts.LeaveNow, () => Conclude(Leave), when: Realm.IsHeroOutsider)
            .AddLeave($"{BattleTexts.FightOn}\n{BattleTexts.WhatFightingOnBrings}")
            .Offer(Realm.Dialogue);
    }

    /// <summary>He has won what he came for, has it by now, and reads so before anything else.</summary>
    private void Conclude(Action next)
    {
        battle.Tell(new BattleEvent.FightDecided(battle.Scroll.Read(FightEnd.Won, news: [])));
        battle.Scroll.Clear();
        Realm.SaveSoon();

        // Whatever is read now holds the next step back.
        battle.Clock.After(BattleClock.StepSeconds, next);
    }

    private void GoHome()
    {
        Leave();
        if (Realm.Map.FindPlace(Realm.Hero.Faction) is { } home)
            Realm.Map.Traveller.WalkTo(home);
    }

    private void Leave() => battle.EndBattle(WayOut.Left);
}
