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
            Realm.Dialogue.AddLine(fellow.Unit.Id, BattleTexts.FirstFightWon, GoHome);
            return;
        }

        if (fellow is not null)
            Realm.Dialogue.AddLine(fellow.Unit.Id, Realm.Wording.OneOf(BattleTexts.HaveWhatWeCameFor));
        else
            Realm.Dialogue.AddLine(hero.Unit.Id, Realm.Wording.OneOf(BattleTexts.HasWhatHeCameFor));

        new Menu()
            .Add($"{BattleTexts.GoHomeNow}\n{BattleTexts.WhatHomeBrings}", GoHome, when: !Realm.IsHeroOutsider)
            .Add(BattleTexts.LeaveNow, () => Go(home: null), when: Realm.IsHeroOutsider)
            .AddLeave($"{BattleTexts.FightOn}\n{BattleTexts.WhatFightingOnBrings}")
            .Offer(Realm.Dialogue);
    }

    private void GoHome() => Go(Realm.Map.FindPlace(Realm.Hero.Faction));

    /// <summary>He has won what he came for, and reads so before he sets out.</summary>
    private void Go(WorldMapPlace? home)
    {
        battle.Tell(new BattleEvent.FightDecided(battle.Scroll.Read(FightEnd.Won, news: [])));
        battle.Scroll.Clear();
        Realm.SaveSoon();

        // Whatever is read now holds the next step back.
        battle.Clock.After(BattleClock.StepSeconds, () =>
        {
            battle.EndBattle(WayOut.Left);
            if (home is not null)
                Realm.Map.Traveller.WalkTo(home);
        });
    }
}
