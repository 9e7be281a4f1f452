using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// A layer of the interface. The outermost canvas covers the screen; one inside it only sorts its subtree anew.
/// </summary>
public sealed class Canvas : UiComponent
{
    /// <summary>Higher orders are drawn later and hit first.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether a nested canvas uses its own order. It then also escapes any clipping above it.</summary>
    public bool OverrideSorting { get; set; } = true;

    public bool IsRoot => Node.Parent?.FindAbove<Canvas>() is null;

    /// <summary>Screen pixels per canvas unit.</summary>
    public float ScaleFactor =>
        Node.FindAbove<CanvasScaler>()?.ScaleFor(ScreenSize)
        ?? CanvasScaler.ScaleToFit(CanvasScaler.DefaultReferenceSize, ScreenSize);

    internal Vector2 RootSize => ScreenSize / ScaleFactor;

    private Vector2 ScreenSize => Node.IsOnStage ? Stage.Get<Screen>().Size : CanvasScaler.DefaultReferenceSize;

    protected override void OnEnabled() => Stage.Get<DrawList>().Add(this);

    protected override void OnDisabled() => Stage.Get<DrawList>().Remove(this);
}
