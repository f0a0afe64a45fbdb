using Mistvale.World;

namespace Mistvale.Battle;

/// <content>How a battle begins.</content>
public sealed partial class BattleController
{
    /// <summary>Sets the battle up under the rules of its kind; it begins at once, or when they let it.</summary>
    public void Start(BattleData data) => Start(data, BattleRules.ScriptFor);

    /// <summary>The same under a script of the caller's choice.</summary>
    public void Start(BattleData data, Func<BattleController, BattleScript> script)
    {
        Prepare(data);
        fight.Script = script(this);
        fight.Script.OnSetUp(data);
        if (fight.Script.IsVisit)
            new Bystanders(this).TakeTheirPlaces();

        Field.FormSides(data.Teams, data.Crowd);
        if (fight.Script.OnStart(data))
            return;

        if (fight.Script.IsVisit)
            Visit.Begin();
        else
            Resume();
    }

    private void Prepare(BattleData data)
    {
        Ending.BreakOff();
        fight = new Fight(this);
        Data = data;
        Realm.Scene = new PlaceScene(this);

        // Whoever was still being asked something outside is in here now.
        Realm.Visitors.Current?.IsAtTheDoor = false;
        if (Realm.Progress.Map.PaidDoor != data.PlaceId)
            Realm.Progress.Map.PaidDoor = null;

        // The line that counts down is another one indoors.
        Realm.Visitors.RefreshBanner();
        ReportArrival();
        foreach (var force in Realm.Events.RequiredForces(data.PlaceId).ToArray())
            data.AddTeam(force);

        Field.LayOut();
        if (data.Kind != BattleKind.Challenge)
            new AreaSearch(this).Hide([.. data.FieldItems]);

        new AreaSearch(this).ScatterTaskItems();
    }

    /// <summary>Ground that the hero's hall holds in peace needs no more claiming.</summary>
    private void ReportArrival()
    {
        Realm.Events.Report(Deed.Arrived, Data.PlaceId);
        if (Data.State.IsHeldInPeaceBy(Realm.Hero.Faction))
            Realm.Events.Report(Deed.ClaimedPlace, Data.PlaceId);
    }
}
