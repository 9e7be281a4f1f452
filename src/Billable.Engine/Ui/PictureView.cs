using Billable.Engine.Graphics;

namespace Billable.Engine.Ui;

/// <summary>Shows what an off-screen camera sees, fitted into the rectangle without distortion.</summary>
public sealed class PictureView(OffscreenPicture picture) : Graphic
{
    private int _shownRevision;

    public OffscreenPicture Picture => picture;

    protected override void OnLateUpdate() => SetLook(ref _shownRevision, picture.Revision);
}
