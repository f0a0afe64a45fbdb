using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <content>The way to a place, from whatever names one: tasks, recipes, lists.</content>
public sealed partial class MainHub
{
    /// <summary>Nobody hears a tale while walking past.</summary>
    public void ShowTales()
    {
        if (Life.Map.Traveller.IsWalking)
            Tips.ShowTip(ChallengeTexts.NotOnTheRoad);
        else
            Show(new ChallengeLayout(this));
    }

    /// <summary>Leads to where the task is done; asks which place, when several will do.</summary>
    public void GoTo(GameEvent task)
    {
        var places = Life.Events.PlacesOf(task);
        if (places.Count > 1)
        {
            string[] names = [.. places.Select(place => Life.Map.FindPlace(place)!.Name), FrameTexts.Cancel];
            Show(new ChoiceLayout("", MapTexts.WhichPlace, names, index =>
            {
                if (index < places.Count)
                    GoTo(places[index]);

                return true;
            }));
        }
        else if (Place is not null && Life.Progress.CurrentPlace == places[0] && Life.Battle.GoToTask(task))
        {
            Stage.Panels.CloseAll();
        }
        else
        {
            GoTo(places[0]);
        }
    }

    /// <summary>Shows the place on the map and offers to walk there. Whoever is inside another one is asked to leave it first.</summary>
    public void GoTo(string place)
    {
        if (Life.Map.Traveller.Node is RoadPoint)
        {
            Tips.ShowTip(MapTexts.OnTheRoad);
        }
        else if (Place is null)
        {
            Stage.Panels.CloseAll();
            Map.SelectTarget(place);
        }
        else if (Life.Progress.CurrentPlace == place)
        {
            Tips.ShowTip(MapTexts.AlreadyThere);
        }
        else if (Life.Battle.CanLeave)
        {
            Stage.Panels.CloseAll();
            Life.Battle.RequestLeave(place);
        }
        else
        {
            Tips.ShowTip(MapTexts.NotNow);
        }
    }
}
