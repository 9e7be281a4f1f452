using Billable.Modules.Zones;

namespace Billable.Modules.Cities;

/// <summary>Creates and nests the scene's zones. They outlive the scene, until the zones system is disposed.</summary>
public sealed class CityZonesDefaultService(IZonesCreationService creation, IZonesHierarchyService hierarchy) : ICityZonesService
{
    public void InitializeScene()
    {
        creation.Create();
        hierarchy.ResolveHierarchy();
    }

    public void DisposeScene() { }
}
