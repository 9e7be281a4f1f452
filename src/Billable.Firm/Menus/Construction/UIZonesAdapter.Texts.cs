/*
 * Turns a room's model into the names, icons, level labels and figures its screens show, and words
 * the first requirement its next level lacks. AreZoneDependenciesMet gives the yes or no and
 * FirstUnmetRequirement gives the text; both ask the same dependencies service, so a new kind of
 * requirement has to reach both. The long and short texts differ only in the suffix of their text
 * key.
 */
using Billable.Framework.Ui;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Menus.Research;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Rules;
using Billable.Firm.Rooms.Stats;

namespace Billable.Firm.Menus.Construction;

// A room's names, icons and figures, and the words for what it lacks.
public sealed partial class UIZonesAdapter
{
    private const string Short = "SHORT";

    [Inject] private readonly Localizer _texts = null!;
    [Inject] private readonly IZoneDependenciesService _dependencies = null!;
    [Inject] private readonly IZonesStatsService _stats = null!;
    [Inject] private readonly UIInvestigationAdapter _research = null!;

    public string GetZoneName(ZodZoneController zone) => zone.ZodModel.Name;

    public string GetZoneDescription(ZodZoneController zone) => zone.ZodModel.Description;

    public string GetZoneIcon(ZodZoneController zone) => zone.ZodModel.ZodStaticModel.ZoneIcon;

    public Sprite GetZoneHeaderIcon(ZodZoneController zone) => GetZoneIcon(zone);

    /// <summary>
    /// Shows the level to be built next: a room at level 2 gets the icon for level 3.
    /// </summary>
    public Sprite GetZoneBuildIcon(ZodZoneController zone) => zone.ZodModel.GetBuildIcon(zone.Model.Level + 1);

    public string GetZoneCurrentLevelLabel(ZodZoneController zone) => _texts.Format("UI_LEVEL_X", TextSheets.Ui, zone.Model.Level);

    public string GetZoneNextLevelLabel(ZodZoneController zone) => _texts.Format("UI_LEVEL_X", TextSheets.Ui, zone.Model.Level + 1);

    public IReadOnlyList<StatModel> GetZoneStats(ZodZoneController zone) => _stats.GetStatsForZone(zone);

    /// <summary>
    /// Vault capacity counts only for a room that is not yet built; for a built one the || skips
    /// that check.
    /// </summary>
    public bool AreZoneDependenciesMet(ZodZoneController zone) =>
        (zone.IsBuilt || _dependencies.IsVaultCapacityEnough(zone, out _)) && _dependencies.AreAllDependenciesMet(zone);

    public string GetZoneDependencyTextLong(ZodZoneController zone) => FirstUnmetRequirement(zone, "LONG");

    public string GetZoneDependencyTextShort(ZodZoneController zone) => FirstUnmetRequirement(zone, Short);

    public string GetInvestigationDependencyTextFromInvestigationId(string suffix, string investigationId) =>
        _texts.Format($"UI_DEPENDENCY_INVESTIGATION_{suffix}", TextSheets.Ui, InvestigationName(investigationId));

    /// <summary>
    /// Falls back to the id itself when the investigation is not found, so the message still names
    /// something.
    /// </summary>
    private string InvestigationName(string id) =>
        _investigations.Find(id) is { } found ? _research.GetInvestigationName(found) : id;

    /// <summary>
    /// Reports one lack at a time, in the order investigation, other room, vault, and returns an
    /// empty string when it finds none.
    /// </summary>
    private string FirstUnmetRequirement(ZodZoneController zone, string suffix)
    {
        var model = zone.ZodModel;
var next = zone.Model.Level + 1;
        if (!_dependencies.AreInvestigationDependenciesMet(zone))
            return GetInvestigationDependencyTextFromInvestigationId(suffix, model.GetInvestigationRequired(next));
        // If the required room cannot be found there is no name to show, so the check falls
        // through to the vault.
        if (!_dependencies.AreZoneDependenciesMet(zone) && _zones.Find(model.GetZoneRequired(next)) is ZodZoneController required)
            return _texts.Format($"UI_DEPENDENCY_ZONE_{suffix}", TextSheets.Ui, required.ZodModel.Name, model.GetZoneLevelRequired(next));
        // vaultLevel is set only when the capacity check runs, and the last arm is reached only
        // after that check has failed.
        return zone.IsBuilt || _dependencies.IsVaultCapacityEnough(zone, out var vaultLevel)
            ? ""
            : _texts.Format($"UI_DEPENDENCY_VAULT_{suffix}", TextSheets.Ui, vaultLevel);
    }
}
