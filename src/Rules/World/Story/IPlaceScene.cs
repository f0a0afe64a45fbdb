namespace Mistvale.World;

/// <summary>The place that the hero is in, as far as talks and visitors must deal with it.</summary>
public interface IPlaceScene
{
    /// <summary>Where it is; on the road, not the place that the hero was at last.</summary>
    string PlaceId { get; }

    /// <summary>Who speaks for the place.</summary>
    IEventGiver? Host { get; }

    /// <summary>Somebody still fights the hero.</summary>
    bool IsFightOpen => false;

    /// <summary>What goes on here takes no hour of the valley's time.</summary>
    bool HoldsClock => false;

    /// <summary>The hero is claiming the place and can't be spoken to.</summary>
    bool IsHeroClaiming { get; }

    /// <summary>Whether a band that follows the hero may come in now.</summary>
    bool AdmitsBand(string id);

    /// <summary>Somebody of this template stands about here.</summary>
    bool IsAbout(string template) => false;

    /// <summary>Guards may still burst in on a visit. They do it once.</summary>
    bool MayBeFoundVisiting => false;

    /// <summary>Guards may still burst in on somebody who trains in their yard. They do it once.</summary>
    bool MayBeFoundTraining => false;

    /// <summary>What comes in meanwhile was not fought for here, or is told by itself.</summary>
    void LeaveOut(Action meanwhile) => meanwhile();

    /// <summary>A task was done, and the fight goes on. True when somebody there will say so.</summary>
    bool NoteDone(string done, bool isStory) => false;

    void Halt();

    /// <summary>Goes on, unless the rules of the place have something to say first.</summary>
    void Resume();
}
