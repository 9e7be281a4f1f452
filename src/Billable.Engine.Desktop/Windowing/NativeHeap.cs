using System.Runtime.InteropServices;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>The C library's heap, which the graphics driver lives on.</summary>
public static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    /// <summary>Hands what is free now back to the system.</summary>
    public static void HandBack() => WhereGnu(static () => _ = Trim(0));

    /// <summary>
    /// A software renderer takes and frees some megabytes in every frame. Left to itself the GNU allocator hands them back
    /// to the system each time, and faulting them in again costs more than the drawing does.
    /// </summary>
    internal static void KeepFreedMemory() =>
        WhereGnu(static () =>
        {
            _ = SetOption(TrimThreshold, 24 * Megabyte);
            _ = SetOption(MapThreshold, Megabyte);
        });

    private static void WhereGnu(Action call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            call();
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
