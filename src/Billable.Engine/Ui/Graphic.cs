namespace Billable.Engine.Ui;

/// <summary>Something painted in a node's rectangle.</summary>
public abstract class Graphic : UiComponent
{
    public Rgba Color
    {
        get;
        set => SetLook(ref field, value);
    } = Rgba.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Whether it stops the pointer. A node that handles pointer events does so anyway.</summary>
    public bool RaycastTarget { get; set; }

    /// <summary>Changes whenever the look does, so that a painter can keep what it has painted.</summary>
    public int Revision { get; private set; }

    /// <summary>How far outside its rectangle it may paint.</summary>
    public virtual float Overhang => 0;

    private protected bool SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        Revision++;
        return true;
    }
}
