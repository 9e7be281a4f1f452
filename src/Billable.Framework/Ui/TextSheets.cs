namespace Billable.Framework.Ui;

/// <summary>The names of the text sheets that every feature uses.</summary>
public static class TextSheets
{
    public const string Ui = "UI";
    public const string Common = "COMMON";
}
