namespace Billable.Engine.Ui;

/// <summary>The two cuts of the interface's typeface.</summary>
public enum FontWeight
{
    SemiBold,
    ExtraBold,
}
