/*
 * Registers a single camera service, reachable as itself, as its base class and through its
 * interfaces, so that callers share one rig.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.Cameras;

namespace Billable.Firm.World.Cameras;

/// <summary>Binds the firm's camera service over the node that <see cref="WorldCamera"/> built.</summary>
public sealed class ZodCameraInstaller(Node worldCamera) : IInstaller
{
    /// <summary>
    /// The parts are looked up when the service is first resolved, so the node must carry both by
    /// then.
    /// </summary>
    public void Install(ContainerBuilder builder) =>
        builder
            .Register(_ => new ZodCameraService(
                worldCamera.Require<CameraInsideVolume3d>(),
                worldCamera.Require<CameraBounds3dZoom>()
            ))
            .AsSelf()
            .As<CameraService>()
            .AsImplementedInterfaces()
            .SingleInstance();
}
