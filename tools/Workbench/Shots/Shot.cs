using Billable;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>A named picture. <paramref name="Arrange"/> gets a fresh game, not yet started, and brings it to the moment to show.</summary>
public sealed record Shot(string Name, Action<SimulatedGame> Arrange)
{
    /// <summary>For a picture that tests no layout of the player's: drawing is most of a shot's time.</summary>
    public static IReadOnlyList<(int Width, int Height)> OneSize { get; } = [(1280, 800)];

    public IReadOnlyList<(int Width, int Height)> Sizes { get; init; } = [(1280, 800), (450, 800), (1920, 1080)];

    /// <summary>For another seed, a development build or replaced bindings.</summary>
    public Func<GameSetup, GameSetup>? Setup { get; init; }
}

/// <summary>A group of the pictures that <c>shots</c> takes.</summary>
public interface IShotList
{
    IEnumerable<Shot> Shots { get; }
}
