namespace Billable.Engine.Ui;

/// <summary>A rounded plate in the image's colour, under its sprite if it has one. It stops the pointer.</summary>
public sealed class Panel : Image
{
    public Panel() => RaycastTarget = true;

    public PanelShape Shape
    {
        get;
        set => SetLook(ref field, value);
    }

    public override float Overhang => Shape.Shadow * 2;
}
