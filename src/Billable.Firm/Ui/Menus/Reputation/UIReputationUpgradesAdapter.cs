/*
 * Turns an upgrade's model into what the widgets show: localised texts, an icon, colours, and
 * whether it is available and can be toggled. StateOf reduces two flags to one of three states,
 * and the icon and the colour keys both derive from it, so they change together. Results are not
 * kept between calls, so a widget has to ask again after a change.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>The words, icon and colours of a reputation upgrade, which is locked, active or inactive.</summary>
public sealed class UIReputationUpgradesAdapter(
    IReputationUpgradesService upgrades,
    IColorLibrary colors,
    Localizer texts,
    UpgradeIcons icons
)
{
    public const string Sheet = "REPUTATION";

    public string GetStarColorId(ReputationUpgradeController upgrade) => $"reputation_star_{KeyOf(upgrade)}";

    /// <summary>The colour of the icon's tile.</summary>
    public Rgba GetColor1(ReputationUpgradeController upgrade) => GetColor(1, upgrade);

    /// <summary>The colour behind the cost.</summary>
    public Rgba GetColor2(ReputationUpgradeController upgrade) => GetColor(2, upgrade);

    /// <summary>The colour of the row.</summary>
    public Rgba GetColor3(ReputationUpgradeController upgrade) => GetColor(3, upgrade);

    /// <summary>The colour of the texts.</summary>
    public Rgba GetColor4(ReputationUpgradeController upgrade) => GetColor(4, upgrade);

    public string GetRankName(int rank) => texts.Format("UI_RANK", Sheet, rank);

    public bool IsUpgradeAvailable(ReputationUpgradeController upgrade) => !upgrade.Model.IsBlocked;

    /// <summary>
    /// Switching off needs no free points. Switching on needs at least the cost: with 3 free points
    /// a cost of 3 passes and a cost of 4 does not.
    /// </summary>
    public bool CanToggleUpgrade(ReputationUpgradeController upgrade) =>
        upgrade.Model.IsActive || upgrades.GetAvailableReputationPoints() >= upgrade.Model.Cost;

    public string GetUpgradeName(ReputationUpgradeController upgrade) => texts.Get(upgrade.Model.StaticModel.Name, Sheet);

    public string GetUpgradeDesc(ReputationUpgradeController upgrade) =>
        texts.Format(upgrade.Model.StaticModel.Description, Sheet, upgrade.Model.StaticModel.Extra);

    public Sprite GetUpgradeIcon(ReputationUpgradeController upgrade) =>
        icons.Get(upgrade.Model.StaticModel.IconName, StateOf(upgrade));

    /// <summary>
    /// Blocked is tested first and wins, so an upgrade that is both blocked and active counts as
    /// Locked.
    /// </summary>
    private static UpgradeState StateOf(ReputationUpgradeController upgrade) =>
        upgrade.Model.IsBlocked ? UpgradeState.Locked
        : upgrade.Model.IsActive ? UpgradeState.Active
        : UpgradeState.Inactive;

    /// <summary>
    /// The state's name becomes part of the colour keys, so renaming a member of UpgradeState
    /// changes the keys that are looked up. The invariant culture keeps them the same under every
    /// system language.
    /// </summary>
    private static string KeyOf(ReputationUpgradeController upgrade) => StateOf(upgrade).ToString().ToLowerInvariant();

    /// <summary>
    /// A locked upgrade with number 3 asks for reputation_upgrade_locked_3.
    /// </summary>
    private Rgba GetColor(int number, ReputationUpgradeController upgrade) =>
        colors.GetAssociatedColor($"reputation_upgrade_{KeyOf(upgrade)}_{number}");
}
