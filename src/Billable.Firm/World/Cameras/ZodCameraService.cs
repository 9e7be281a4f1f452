using Billable.Engine.Tree;
using Billable.Modules.Cameras;

namespace Billable.Firm.World.Cameras;

/// <summary>Lets each building give the camera its own limits.</summary>
public interface IZodCameraService
{
    /// <summary>Left, right, bottom and top. With any of them missing, the rig's own are used.</summary>
    void SetVolumePlanesFromTransforms(IReadOnlyList<Transform?> transforms);
}

/// <summary>The firm's camera service, over a rig that stays inside a volume.</summary>
public sealed class ZodCameraService(CameraInsideVolume3d cameraInsideVolume3d, CameraBounds3dZoom zoom)
    : CameraService(cameraInsideVolume3d, zoom),
        IZodCameraService
{
    private readonly CameraInsideVolume3d _rig = cameraInsideVolume3d;

    public void SetVolumePlanesFromTransforms(IReadOnlyList<Transform?> transforms)
    {
        if (transforms is [{ } left, { } right, { } bottom, { } top])
            _rig.SetVolumePlanesFromTransforms([left, right, bottom, top]);
        else
            _rig.SetDefaultVolumePlanes();
    }
}
