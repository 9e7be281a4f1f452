using Billable.Engine.Injection;
using Billable.Modules.Zones;

namespace Billable.Modules.Cities;

/// <summary>Creates and nests the scene's zones. They outlive the scene, until the zones system is disposed.</summary>
public sealed class CityZonesDefaultService : ICityZonesService
{
    [Inject]
    private readonly IZonesCreationService _creation = null!;

    [Inject]
    private readonly IZonesHierarchyService _hierarchy = null!;

    public void InitializeScene()
    {
        _creation.Create();
        _hierarchy.ResolveHierarchy();
    }

    public void DisposeScene() { }
}
