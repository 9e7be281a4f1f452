/*
 * Covers what happens before a game runs: the size of the first window, the reading of the command
 * line, and the claim that keeps a data folder to one running copy. The claim tests work on real
 * files in scratch folders.
 */
using System.IO.Compression;
using Billable.Engine.Desktop.Windowing;
using Billable.Launching;
using Billable.Testing;

namespace Billable.Playthrough.Tests.Launching;

public sealed class LaunchTests
{
    /// <summary>
    /// The first two rows are 1280 by 800 times the scale. The other displays are too low for that,
    /// as 800 exceeds 728 and 1200 exceeds 1020, so the window shrinks but keeps its shape of 8 to
    /// 5: 656 × 1.6 = 1049.6, cut to 1049.
    /// </summary>
    [Theory]
    [InlineData(1920, 1040, 1f, 1280, 800)]
    [InlineData(3840, 2080, 2f, 2560, 1600)]
    [InlineData(1366, 728, 1f, 1049, 656)]
    [InlineData(1920, 1020, 1.5f, 1459, 912)]
    public void TheFirstWindowFitsTheDisplayAtItsScale(int usableWidth, int usableHeight, float scale, int width, int height) =>
        Assert.Equal((width, height), FirstWindow.SizeWithin(usableWidth, usableHeight, scale));

    [Fact]
    public void OptionsReachTheGameAndItsExitCodeComesBack()
    {
        LaunchOptions? given = null;
        var code = LaunchOptions.Parse(
            ["--size", "450x800", "--data-dir", "saves", "--server", "http://localhost:5080"],
            options =>
            {
                given = options;
                return 7;
            }
        );

        Assert.Equal(7, code);
        Assert.Equal(new LaunchOptions("saves", (450, 800), new Uri("http://localhost:5080"), null), given);
    }

    /// <summary>
    /// The callback would return 0, so any other code shows that its result was not used.
    /// </summary>
    [Theory]
    [InlineData("--size", "big")]
    [InlineData("--size", "0x800")]
    [InlineData("--server", "file:///etc")]
    [InlineData("--fast", "yes")]
    public void AMistakenOptionStartsNothing(string option, string value) =>
        Assert.NotEqual(0, LaunchOptions.Parse([option, value], _ => 0));

    [Fact]
    public void ADataFolderServesOneCopyAtATime()
    {
        using var folder = new ScratchFolder();
        using (DataFolderClaim.TryTake(folder.Path, out _))
        {
            // A refusal is a null claim with a reason. The first claim lasts until its block ends,
            // after which the folder can be taken again.
            Assert.Null(DataFolderClaim.TryTake(folder.Path, out var refusal));
            Assert.Contains("another copy", refusal);
        }

        using var next = DataFolderClaim.TryTake(folder.Path, out _);
        Assert.NotNull(next);
        // This path runs through the entry running.lock, so no folder can be had there, and the
        // reason must differ from that of a folder in use.
        Assert.Null(DataFolderClaim.TryTake(Path.Combine(folder.Path, "running.lock", "inside"), out var reason));
        Assert.Contains("cannot write", reason);
    }

    [Fact]
    public void AFirmThatCannotBeOpenedIsNotTakenForALostOne()
    {
        using var folder = new ScratchFolder();
        ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Safety", "Releases", "1.0.0.zip"), folder.Path);
        foreach (var file in Directory.GetFiles(folder.Path, "*", SearchOption.AllDirectories))
        {
            // A lock keeps out the administrator too, whom no file's mode stops.
            using var held = File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            // One file at a time is held, and the refusal must name that very file.
            Assert.Null(DataFolderClaim.TryTake(folder.Path, out var refusal));
            Assert.Contains(file, refusal);
        }

        // With all files let go the claim succeeds, so the refused attempts left nothing behind
        // that blocks it.
        using var claim = DataFolderClaim.TryTake(folder.Path, out _);
        Assert.NotNull(claim);
    }
}
