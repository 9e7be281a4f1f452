namespace Billable.Engine.Ui;

/// <summary>Hides whatever of the subtree lies outside this rectangle, from the eye and from the pointer.</summary>
public sealed class Clip : UiComponent;
