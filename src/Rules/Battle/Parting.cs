using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// What the hero came for is done, and others still stand against him. Whoever came along says so, else he himself, and
/// the player decides once: home, or on with it.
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

        if (hero.Side.FieldUnits.Find(unit => unit is { IsHero: false, IsDown: false, Unit.Kind: UnitKind.Person }) is { } fellow)
            Realm.Dialogue.AddLine(fellow.Unit.Id, Realm.Wording.OneOf(BattleTexts.HaveWhatWeCameFor));
        else
            Realm.Dialogue.AddLine(hero.Unit.Id, Realm.Wording.OneOf(BattleTexts.HasWhatHeCameFor));

        new Menu()
            .Add($"{BattleTexts.GoHomeNow}\n{BattleTexts.WhatHomeBrings}", () => Go(Realm.Map.FindPlace(Realm.Hero.Faction)), when: !Realm.IsHeroOutsider)
            .Add(BattleTexts.LeaveNow, () => Go(home: null), when: Realm.IsHeroOutsider)
            .AddLeave($"{BattleTexts.FightOn}\n{BattleTexts.WhatFightingOnBrings}")
            .Offer(Realm.Dialogue);
    }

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
