using Billable.Engine;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Routines;

namespace Billable.Launching;

/// <summary>Hands the memory that loading used back to the system, which the collector would keep for a long while.</summary>
internal static class StartUpGarbage
{
    // By then the building has been drawn and its music made. The collection costs a few frames, once.
    private const float SecondsAfterStart = 8;

    public static void CollectLater(Stage stage) => stage.Routines.Start(Collect());

    private static IEnumerable<Wait> Collect()
    {
        yield return Wait.Seconds(SecondsAfterStart);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.HandBack();
    }
}
