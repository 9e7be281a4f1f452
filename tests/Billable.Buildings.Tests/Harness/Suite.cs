/*
 * Gives a suite a fresh model and a way to check it. The constructor loads the warehouse and the
 * templates and links the two, so a derived constructor can change templates and create buildings
 * at once. Expect counts its calls, and DoTests reads that count to report a scenario that checked
 * nothing.
 */
using System.Runtime.CompilerServices;
using Billable.Buildings.Construction;
using Billable.Buildings.Resources;

namespace Billable.Buildings.Tests.Harness;

/// <summary>A model loaded from the two fixture files, and expectations that name what they looked at and where.</summary>
public abstract class Suite
{
    protected const string Main = "MAIN_BUILDING";

    protected Suite()
    {
        Resources.Init(ReadFixture("resources.json"));
        Controller.Init(ReadFixture("buildings.json"));
        Controller.Resources = Resources;
    }

    public int Expectations { get; private set; }

    protected BuildingsController Controller { get; } = new();

    protected ResourcesWarehouse Resources { get; } = new();

    protected BuildingStaticModel Template(string id) => Controller.GetTemplate(id)!;

    protected void At(int time) => Controller.UpdateTime(time);

    /// <summary>
    /// The compiler fills in what and line at the call; a helper that wraps this must pass on its
    /// own caller's line, or the message names the helper.
    /// </summary>
    protected void Expect<T>(
        T expected,
        T actual,
        [CallerArgumentExpression(nameof(actual))] string what = "",
        [CallerLineNumber] int line = 0
    )
    {
        Expectations++;
        Assert.True(
            EqualityComparer<T>.Default.Equals(expected, actual),
            $"line {line}: {what}: expected {expected}, actual {actual}"
        );
    }

    private static string ReadFixture(string name) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Fixture", name));
}
