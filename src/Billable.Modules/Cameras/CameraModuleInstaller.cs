using Autofac;
using Billable.Engine.Injection;

namespace Billable.Modules.Cameras;

/// <summary>Binds the camera service over a scene's rig, which nothing else gets to see.</summary>
public sealed class CameraModuleInstaller(CameraBounds3d worldCamera, CameraBounds3dZoom? worldCameraZoom) : IInstaller
{
    public void Install(ContainerBuilder builder) =>
        builder.Instance<ICameraService>(new CameraService(worldCamera, worldCameraZoom));
}
