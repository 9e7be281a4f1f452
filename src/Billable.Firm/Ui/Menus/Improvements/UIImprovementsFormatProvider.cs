/*
 * Turns an improvement's factor and level into the figure that its description holds a place for.
 */
using System.Globalization;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Ui.Kit.Formats;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>Words an improvement's effect: what its next level gives, or its last one once that is reached.</summary>
public static class UIImprovementsFormatProvider
{
    private static readonly string[] CountedStats =
    [
        "UPGRADE_QUEUE_RECEPTION",
        "LESS_PARALEGAL",
        "LESS_DETECTIVE",
        "LESS_ARCHIVE",
        "STORAGE_CAPACITY",
        "ICU_BEDS_COUNT",
    ];

    /// <summary>
    /// Below the maximum it looks one level ahead: a factor of 0.05 at level 2 gives 0.15. At a
    /// maximum level of 3 it gives 0.15 as well, because the level itself is used.
    /// </summary>
    public static float GetImproveFactor(ImprovementModel model) =>
        model.StatImproveFactor * (model.IsAtMaxLevel ? model.Level : model.Level + 1);

    public static bool HasFigure(ImprovementModel model) =>
        model.StatToImprove is not ("BUILD_ZONE" or "UPGRADE_QUEUE_LAWYER_OFFICE");

    public static string GetDescriptionTextFormatted(ImprovementModel model)
    {
        if (!HasFigure(model))
            return model.Description;
        var factor = GetImproveFactor(model);
        // A later building's statistics carry its prefix.
        var isCount = CountedStats.Any(stat => model.StatToImprove.EndsWith(stat, StringComparison.Ordinal));
        // Counts are written as whole numbers, other figures as percentages: 0.15 becomes 15. No
        // percent sign is added here, so the description has to bring it.
        var figure = isCount ? factor.FormatAsInt() : (factor * 100).ToDotSeparatedOptionalDecimals(2);
        return string.Format(CultureInfo.CurrentCulture, model.Description, figure);
    }
}
