/*
 * Feeds the .play files from the folder beside the test binaries to a ScriptRun, line by line, and
 * fails with its findings joined into one message.
 */
using Billable.Engine.Input;
using Billable.Simulation.Scripts;

namespace Billable.Playthrough.Tests.Scripts;

/// <summary>Plays every script of this folder on a new game.</summary>
public sealed class PlayedScriptTests : FirmTest
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Scripts");

    /// <summary>
    /// A script copied to that folder becomes a case of its own, with no change here.
    /// </summary>
    public static TheoryData<string> Scripts => [.. Directory.GetFiles(Folder, "*.play").Select(path => Path.GetFileName(path))];

    [Theory]
    [MemberData(nameof(Scripts))]
    public void AScriptPlaysToItsEnd(string script) => Play(script, width: 1280);

    [Fact]
    public void TheFirstDayCanBePlayedInANarrowWindow() => Play("first-day.play", width: 450);

    private void Play(string script, int width)
    {
        using var run = new ScriptRun(Game, TextWriter.Null);
        // The size is set before the start, so the game opens at that width.
        Game.Get<Screen>().Resize(width, 800);
        Game.Start();

        var findings = run.Play(File.ReadAllLines(Path.Combine(Folder, script)));

        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }
}
