/*
 * Holds the help desk account and options, and turns the options into the key and value maps that
 * the desk takes. Values are set at construction through init properties, and each call to a map
 * method builds a new dictionary from them. One map serves installation, the other serves screens
 * and conversations alike. The enums matter beyond their type, since their names or numbers are
 * what the desk receives.
 */
namespace Billable.Framework.Services.HelpDesk;

/// <summary>A switch, as the help desk spells it.</summary>
public enum HELPDESK_SETTINGS_YES_NO
{
    /// <summary>
    /// The member name itself is sent as text, so renaming or recasing one changes what the desk is
    /// told.
    /// </summary>
    yes,
    no,
}

/// <summary>How the help desk holds its screens.</summary>
public enum HELPDESK_SETTINGS_SCREEN_ORIENTATION
{
    /// <summary>
    /// Sent as a number, not a name. Counting on from -1, landscape is 0 and portrait is 1, so a
    /// member inserted between them would shift the values after it.
    /// </summary>
    SCREEN_ORIENTATION_UNSPECIFIED = -1,
    SCREEN_ORIENTATION_LANDSCAPE,
    SCREEN_ORIENTATION_PORTRAIT,
}

/// <summary>When the help desk offers a conversation.</summary>
public enum HELPDESK_SETTINGS_CONTACT_US_OPTIONS
{
    /// <summary>
    /// Also sent by name: the default reaches the desk as the text "after_viewing_faqs".
    /// </summary>
    always,
    never,
    after_viewing_faqs,
    after_marking_answer_unhelpful,
}

/// <summary>The game's account with the help desk, and the options that the help desk is given.</summary>
public sealed class HelpDeskSettings
{
    private const HELPDESK_SETTINGS_YES_NO Yes = HELPDESK_SETTINGS_YES_NO.yes;
    private const HELPDESK_SETTINGS_YES_NO No = HELPDESK_SETTINGS_YES_NO.no;

    /// <summary>
    /// The account values are not in either map; they are passed to the desk as separate arguments.
    /// </summary>
    public string ApiKey { get; init; } = "";
    public string DomainName { get; init; } = "";
    public string AppIdAndroid { get; init; } = "";
    public string AppIdIos { get; init; } = "";

    public HELPDESK_SETTINGS_YES_NO EnableInAppNotification { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO EnableDefaultFallbackLanguage { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO DisableEntryExitAnimations { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO EnableInboxPolling { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO EnableLogging { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO EnableAutomaticThemeSwitching { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO DisableErrorReporting { get; init; } = No;
    public HELPDESK_SETTINGS_SCREEN_ORIENTATION ScreenOrientation { get; init; } =
        HELPDESK_SETTINGS_SCREEN_ORIENTATION.SCREEN_ORIENTATION_PORTRAIT;
    /// <summary>
    /// Placed in the install map as this same list, not as a copy or as text.
    /// </summary>
    public IReadOnlyList<string> SupportedFileFormats { get; init; } = ["token"];

    public HELPDESK_SETTINGS_CONTACT_US_OPTIONS EnableContactUs { get; init; } =
        HELPDESK_SETTINGS_CONTACT_US_OPTIONS.after_viewing_faqs;
    public HELPDESK_SETTINGS_YES_NO GotoConversationAfterContactUs { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO RequireEmail { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO HideNameAndEmail { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO EnableFullPrivacy { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO ShowSearchOnNewConversation { get; init; } = No;
    public HELPDESK_SETTINGS_YES_NO ShowConversationResolutionQuestion { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO EnableTypingIndicator { get; init; } = Yes;
    public HELPDESK_SETTINGS_YES_NO ShowConversationInfoScreen { get; init; } = Yes;

    /// <summary>
    /// Values differ in type: the switches become "yes" or "no", the orientation an int (1 by
    /// default) and the file formats a list. The keys are plain strings apart from the property
    /// names, so renaming a property leaves its key as it was, and a new option must be added here
    /// by hand to be sent.
    /// </summary>
    public OrderedDictionary<string, object> MapInstallConfig() =>
        new()
        {
            ["enableInAppNotification"] = $"{EnableInAppNotification}",
            ["enableDefaultFallbackLanguage"] = $"{EnableDefaultFallbackLanguage}",
            ["disableEntryExitAnimations"] = $"{DisableEntryExitAnimations}",
            ["enableInboxPolling"] = $"{EnableInboxPolling}",
            ["enableLogging"] = $"{EnableLogging}",
            ["enableAutomaticThemeSwitching"] = $"{EnableAutomaticThemeSwitching}",
            ["disableErrorReporting"] = $"{DisableErrorReporting}",
            ["screenOrientation"] = (int)ScreenOrientation,
            ["supportedFileFormats"] = SupportedFileFormats,
        };

    /// <summary>The options of a screen.</summary>
    public OrderedDictionary<string, object> MapApiConfig() =>
        new()
        {
            ["enableContactUs"] = $"{EnableContactUs}",
            ["gotoConversationAfterContactUs"] = $"{GotoConversationAfterContactUs}",
            ["requireEmail"] = $"{RequireEmail}",
            ["hideNameAndEmail"] = $"{HideNameAndEmail}",
            ["enableFullPrivacy"] = $"{EnableFullPrivacy}",
            ["showSearchOnNewConversation"] = $"{ShowSearchOnNewConversation}",
            ["showConversationResolutionQuestion"] = $"{ShowConversationResolutionQuestion}",
            ["enableTypingIndicator"] = $"{EnableTypingIndicator}",
            ["showConversationInfoScreen"] = $"{ShowConversationInfoScreen}",
        };

    /// <summary>The options of a conversation, which are those of any screen.</summary>
    public OrderedDictionary<string, object> MapFlowConfig() => MapApiConfig();
}
