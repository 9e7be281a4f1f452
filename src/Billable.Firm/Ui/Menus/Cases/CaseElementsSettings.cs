namespace Billable.Firm.Ui.Menus.Cases;

/// <summary>The icons of a clue that does not show its own.</summary>
public sealed class CaseElementsSettings
{
    public string LockedIcon { get; init; } = "icon_lock";

    public string UnknownIcon { get; init; } = "icon_question";

    /// <summary>For an investigated clue whose own icon is missing.</summary>
    public string FallbackIcon { get; init; } = "icon_investigated";
}
