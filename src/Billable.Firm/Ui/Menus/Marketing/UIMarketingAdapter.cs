/*
 * Gives access to marketing campaigns in the form a menu needs, with costs, percentages, names and
 * icons. Most calls pass straight to the marketing system, while icons come from the design data
 * and the offered procedures from their provider. The getters for the running campaign all read
 * the private Active property, which throws when there is none.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Marketing;

/// <summary>
/// Reads and words marketing campaigns. What is asked of the active campaign expects that there is one.
/// The game does not use it.
/// </summary>
public sealed class UIMarketingAdapter(
    MarketingSystem marketing,
    RuvAdevOzorudOvezo design,
    IProcedureTypesProvider procedureTypes,
    Localizer texts
)
{
    /// <summary>
    /// Read afresh on each use, so a getter that worked a moment ago throws
    /// InvalidOperationException once the campaign has gone.
    /// </summary>
    private MarketingCampaignModel Active =>
        marketing.ActiveCampaign ?? throw new InvalidOperationException("No campaign is running.");

    public void CancelActiveCampaign() => marketing.CancelActiveCampaign();

    public double GetStartCampaignCost(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        marketing.GetStartCampaignCost(procedureType, aggressiveness);

    public float GetCampaignDuration() => marketing.GetCampaignDuration();

    /// <summary>
    /// The system gives a fraction and this returns a percentage: 0.2 becomes 20. Don't multiply
    /// again when wording it.
    /// </summary>
    public float GetCampaignImprovementPercentage(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        marketing.GetCampaignImprovement(procedureType, aggressiveness) * 100;

    public float GetActiveCampaignRemainingTime() => Active.TimeLeft;

    public float GetActiveCampaignDuration() => Active.Duration;

    /// <summary>
    /// Worked out again from the campaign's type and aggressiveness, by the same path as the offer,
    /// so both are in per cent.
    /// </summary>
    public float GetActiveCampaignImprovementPercentage() =>
        GetCampaignImprovementPercentage(Active.ProcedureType, Active.Aggressivenes);

    public string GetActiveCampaignProcedureType() => Active.ProcedureType;

    public eMarketingCampaignAggressiveness GetActiveCampaignAggressiveness() => Active.Aggressivenes;

    public bool IsCampaignActive() => marketing.IsCampaignActive;

    public bool IsMarketingCampaignUnlocked(string procedureType) => marketing.IsMarketingCampaignUnlocked(procedureType);

    public string GetProcedureName(string procedureType) => texts.Get($"UI_MARKETING_PROCEDURE_{procedureType}", TextSheets.Ui);

    /// <summary>
    /// Null if the procedure has no marketing entry, or an entry without an icon's name.
    /// </summary>
    public Sprite? GetProcedureIcon(string procedureType) =>
        GetProcedureIconName(procedureType) is { } name ? new Sprite(name) : null;

    public string? GetProcedureIconName(string procedureType) => design.GetMarketing(procedureType)?.IconName;

    /// <summary>
    /// True when the given type is not among those the provider lists now, so a menu still set to
    /// it has no valid choice.
    /// </summary>
    public bool ShouldResetMarketingMenu(string procedureType) => !procedureTypes.GetProcedureTypes().Contains(procedureType);
}
