namespace Mistvale.World;

/// <summary>A place that is being visited, as far as a talk must hold it and let it go on.</summary>
public interface IPlaceScene
{
    void Halt();

    /// <summary>Goes on; <paramref name="askMode"/> lets the rules of the place speak first.</summary>
    void Resume(bool askMode);
}
