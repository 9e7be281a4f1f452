using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>A component that works on its node's <see cref="UiRect"/>.</summary>
public abstract class UiComponent : Component
{
    private UiRect? _rect;

    public UiRect Rect => _rect ??= Node.Rect();

    internal override void OnAttached() => Rect.Adopt(this);

    /// <summary>Stores a value that layout depends on.</summary>
    private protected void SetLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _rect?.Invalidate();
    }
}
