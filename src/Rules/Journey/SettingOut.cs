using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>How two people came along who had only wanted to see the party off, and a boy who had not.</summary>
internal sealed class SettingOut(Encounter here)
{
    public const string Fiddler = "unit.fiddler-squeak";
    public const string Cooper = "unit.cooper-hoop";

    public void Tell()
    {
        here.Game.Join(Fiddler);
        here.Game.Join(Cooper);
        here.Find("item.well-chain");
        here.Find("item.straw-fan");
        here.Find("item.onion-broth", 3);
        here.Tell(JourneyTexts.FirstEvening);
        here.Say(Fiddler, JourneyTexts.FiddlerJoins);
        here.Say(Cooper, JourneyTexts.CooperJoins);
        here.Reply(JourneyTexts.SettingOut);
        TownEncounter.Boys.Run(here, 1);
    }
}
