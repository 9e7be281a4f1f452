/*
 * Holds the icon and colour keys that the providers share, and wraps a value in a colour tag for
 * the rows that need one.
 */
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>The icons and colours of the figures.</summary>
public static class ZoneStatsConstants
{
    public const string DocumentsIcon = "icon_docs";
    public const string WorkersIcon = "icon_receptionist";
    public const string MoneyIcon = "icon_money";
    public const string StorageIcon = "icon_outtray";
    public const string SpeedIcon = "icon_speed";
    public const string ClientsIcon = "icon_clients";
    public const string QueueIcon = "icon_queue";
    public const string ExtraIcon = "icon_extra";

    public const string PositiveColor = "management_statistics_positive_color";
    public const string NegativeColor = "management_statistics_negative_color";
    public const string NeutralColor = "management_statistics_neutral_color";

    /// <summary>
    /// Cuts the last two characters off the colour's text before it goes into the tag: "11223344"
    /// would become "112233". A text of fewer than two characters would throw.
    /// </summary>
    public static string GetManagementColorFormat(IColorLibrary colors, string colorKey, string value) =>
        $"<color={colors.GetAssociatedColor(colorKey).ToString()[..^2]}>{value}</color>";
}
