using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>The words, icon and colours of a reputation upgrade, which is locked, active or inactive.</summary>
public sealed class UIReputationUpgradesAdapter
{
    public const string Sheet = "REPUTATION";

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly IColorLibrary _colours = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>The parts of a row that take a colour from its state.</summary>
    public enum Shade
    {
        Icon = 1,
        Cost,
        Ground,
        Text,
    }

    public Rgba GetColor(Shade shade, ReputationUpgradeController upgrade)
    {
        var state =
            upgrade.Model.IsBlocked ? "locked"
            : upgrade.Model.IsActive ? "active"
            : "inactive";
        return _colours.GetAssociatedColor($"reputation_upgrade_{state}_{(int)shade}");
    }

    public string GetRankName(int rank) => _texts.Format("UI_RANK", Sheet, rank);

    public bool IsUpgradeAvailable(ReputationUpgradeController upgrade) => !upgrade.Model.IsBlocked;

    public bool CanToggleUpgrade(ReputationUpgradeController upgrade) =>
        upgrade.Model.IsActive || _upgrades.GetAvailableReputationPoints() >= upgrade.Model.Cost;

    public string GetUpgradeName(ReputationUpgradeController upgrade) => _texts.Get(upgrade.Model.StaticModel.Name, Sheet);

    public string GetUpgradeDesc(ReputationUpgradeController upgrade) =>
        _texts.Format(upgrade.Model.StaticModel.Description, Sheet, upgrade.Model.StaticModel.Extra);

    public Sprite GetUpgradeIcon(ReputationUpgradeController upgrade) => new(upgrade.Model.StaticModel.IconName);
}
