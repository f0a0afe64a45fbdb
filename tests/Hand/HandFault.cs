namespace Mistvale.Hand;

/// <summary>Something broke under the hand. Says which seed brings it about again, and what was done last.</summary>
public sealed class HandFault(int seed, string life, IEnumerable<string> deeds, Exception fault) : Exception(
    $"Seed {seed}, {life}: {fault.Message}\n  {string.Join("\n  ", deeds)}\n{fault.GetType().Name} {fault.StackTrace}", fault)
{
    public int Seed => seed;
}
