/*
 * Shows one upgrade as a row, and passes a thrown switch first to the upgrade and then to the
 * listener. SetData stores both, writes the texts and the switch's position, and ends with
 * Refresh, which draws what depends on the upgrade's state and on the free points. Refresh can be
 * called again by itself, but only after SetData has supplied an upgrade. The menu's controller,
 * as listener, has the rows refreshed after a toggle, because one upgrade's points decide what the
 * others can afford.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>One upgrade's row, with its cost in points and its switch.</summary>
public sealed class ReputationSkillWidget : BaseWidget
{
    private const float DisabledAlpha = 0.4f;

    [Inject]
    private readonly UIReputationUpgradesAdapter _adapter = null!;

    private Panel _contentPanel = null!;
    private Panel _iconPanel = null!;
    private Panel _costPanel = null!;
    private Panel _newPanel = null!;
    private Image _skillIcon = null!;
    private StarWidget _starWidget = null!;
    private Image _lockIcon = null!;
    private Label _titleLabel = null!;
    private Label _descLabel = null!;
    private Label _costLabel = null!;
    private ToggleButton _toggleButton = null!;
    private ReputationUpgradeController _upgrade = null!;
    private IReputationSkillsMenuEventsListener _listener = null!;

    public static Node Build()
    {
        var row = new ReputationSkillWidget();
        row._newPanel = Pill(Theme.Alert, Tag("UI_REPUTATION_NEW")).Pinned(Anchor.TopLeft, Space.Tight, Space.Tight / 2);
        row._contentPanel = ListRow(
            row._iconPanel = IconTile(row._skillIcon = Icon()),
            Lines(row._titleLabel = Heading(), row._descLabel = Caption()),
            Column(
                    row._costPanel = Pill(
                        Theme.Navy,
                        row._starWidget = StarWidget.Build(IconSize.Tiny, "icon_reputation"),
                        row._costLabel = Tag()
                    ),
                    row._toggleButton = Switch("ToggleButton"),
                    row._lockIcon = Icon("icon_lock")
                )
                .Gap(Space.Tight)
                .Aligned(Align.Center)
        );
        return row._contentPanel.With(row._newPanel).As(row).Node;
    }

    public void SetData(ReputationUpgradeController upgrade, IReputationSkillsMenuEventsListener listener, bool isNew)
    {
        _upgrade = upgrade;
        _listener = listener;
        _titleLabel.Text = _adapter.GetUpgradeName(upgrade);
        _descLabel.Text = _adapter.GetUpgradeDesc(upgrade);
        _costLabel.Text = upgrade.Model.Cost.ToDotSeparated();
        // Only SetData puts the switch in position. Refresh leaves it alone, so if IsActive
        // changes by another way than this switch, the row needs SetData again.
        _toggleButton.UpdateSwitch(upgrade.Model.IsActive, immediateSwitch: true);
        _toggleButton.Node.Name = $"{upgrade.Model.StaticModel.Id}_ToggleButton";
        _newPanel.Node.Active = isNew;
        Refresh();
    }

    public void Refresh()
    {
        var isAvailable = _adapter.IsUpgradeAvailable(_upgrade);
        _iconPanel.Color = _adapter.GetColor1(_upgrade);
        _costPanel.Color = _adapter.GetColor2(_upgrade);
        _contentPanel.Color = _adapter.GetColor3(_upgrade);
        var textColor = _adapter.GetColor4(_upgrade);
        _titleLabel.Color = textColor;
        _descLabel.Color = textColor;
        // The star shines only when both hold: an available upgrade that is off gets OFF, and so
        // does a blocked one that is marked active.
        _starWidget.SetState(isAvailable && _upgrade.Model.IsActive ? eStarState.SHINY : eStarState.OFF);
        _starWidget.SetTint(_adapter.GetStarColorId(_upgrade));
        _skillIcon.Sprite = _adapter.GetUpgradeIcon(_upgrade);
        _skillIcon.Grey = !isAvailable;
        // The lock and the switch share a column and exclude each other, so a blocked upgrade
        // offers nothing to throw.
        _lockIcon.Node.Active = !isAvailable;
        _toggleButton.Node.Active = isAvailable;
        // An available upgrade may still be out of reach: with 2 free points and a cost of 3, the
        // switch stays in view but is dimmed and cannot be thrown.
        _toggleButton.Interactable = _adapter.CanToggleUpgrade(_upgrade);
        _toggleButton.Handle.Node.Group().Alpha = _toggleButton.Interactable ? 1 : DisabledAlpha;
    }

    /// <summary>
    /// IsOn is taken as the wanted state, so the switch must already have changed when this handler
    /// runs.
    /// </summary>
    protected override void InitializeInternal() => Wire(_toggleButton, () => OnToggle(_toggleButton.IsOn));

    private void OnToggle(bool on)
    {
        // The model has to change before the listener hears of it, as the listener redraws the
        // rows and the points from the models. In the other order they would show the state before
        // the throw.
        _upgrade.SetActive(on);
        _listener.OnUpgradeToggled(_upgrade, on);
    }
}
