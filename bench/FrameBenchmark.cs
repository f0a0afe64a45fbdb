namespace Mistvale.Bench;

internal static class FrameBenchmark
{
    public static int Run()
    {
        return 0;
    }
}
