namespace Billable.Framework.Ui;

/// <summary>Values of <see cref="FilteredInputModule.ClickableObject"/> that have a meaning of their own.</summary>
public static class InputConstants
{
    /// <summary>Lets the back key through.</summary>
    public const string BACK_BUTTON_NAME = "BackButton";

    /// <summary>No node has this name.</summary>
    public const string LOCK_ALL_FILTER = "<all input locked>";

    public const string? NO_FILTER = null;
}
