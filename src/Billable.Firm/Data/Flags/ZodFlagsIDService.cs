/*
 * Names the flags that the game stores. Those ending in a placeholder stand for a family with one
 * flag for each id, and must pass through GetKeyFormated first, or all ids would share a single
 * flag.
 */
using System.Globalization;

namespace Billable.Firm.Data.Flags;

/// <summary>The ids of flags; those with a placeholder are completed by <see cref="GetKeyFormated"/>.</summary>
public static class ZodFlagsIDService
{
    public const string REVEAL = "REVEAL_{0}";
    public const string INVESTIGATED = "INVESTIGATED_{0}";
    public const string COMPLETED = "COMPLETED_{0}";
    public const string RESEARCH_WIDGET = "RESEARCH_WIDGET_{0}";
    public const string CHANGE_LAWYER = "CHANGE_LAWYER_{0}";
    public const string REVEAL_ATTRIBUTE = "REVEAL_ATTRIBUTE_{0}";
    public const string NEW_FEATURE = "NEW_FEATURE_{0}";
    public const string GENERIC = "GENERIC_{0}";
    /// <summary>
    /// This and the names below have no placeholder and are used as they stand.
    /// </summary>
    public const string CLUB_BUTTON_VISIBLE = "CLUB_BUTTON_VISIBLE";
    public const string GEMS_VISIBLE = "GEMS_VISIBLE";
    public const string TOKENS_VISIBLE = "TOKENS_VISIBLE";
    public const string BUILDERS_VISIBLE = "BUILDERS_VISIBLE";

    /// <summary>
    /// GetKeyFormated(REVEAL, "A") gives "REVEAL_A".
    /// </summary>
    public static string GetKeyFormated(string key, string id) => string.Format(CultureInfo.InvariantCulture, key, id);
}
