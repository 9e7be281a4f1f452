using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Builders;

/// <summary>
/// The firm's builder teams. They are not saved: each start makes them anew and sends them to the rooms being built.
/// </summary>
public interface IBuildersService
{
    int MaxBuilders { get; }

    IReadOnlyList<BuilderController> Builders { get; }

    List<BuilderController> IdleBuilders { get; }

    BuilderController? AnyIdle { get; }

    bool ThereIsAnyIdle { get; }

    List<BuilderController> BusyBuilders { get; }

    bool HasMaxBuilders { get; }

    void Initialize();

    void StartService();

    BuilderController? CreateBuilder(eZodBuilderType colour);

    bool PutToWork(BuilderController? builder, ZoneController zone);

    /// <returns>Whether a team was freed and stays idle.</returns>
    bool ReleaseFromZone(ZoneController zone);

    bool AreEnoughBuildersIdle(int count);

    void Dispose();
}
