using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;
using Shade = Billable.Firm.Ui.Menus.Reputation.UIReputationUpgradesAdapter.Shade;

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
    private Image _pointIcon = null!;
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
                        row._pointIcon = Icon("icon_reputation", IconSize.Tiny),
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
        _skillIcon.Sprite = _adapter.GetUpgradeIcon(upgrade);
        _titleLabel.Text = _adapter.GetUpgradeName(upgrade);
        _descLabel.Text = _adapter.GetUpgradeDesc(upgrade);
        _costLabel.Text = upgrade.Model.Cost.ToDotSeparated();
        _toggleButton.UpdateSwitch(upgrade.Model.IsActive, immediateSwitch: true);
        _toggleButton.Node.Name = $"{upgrade.Model.StaticModel.Id}_ToggleButton";
        _newPanel.Node.Active = isNew;
        Refresh();
    }

    public void Refresh()
    {
        var isAvailable = _adapter.IsUpgradeAvailable(_upgrade);
        _iconPanel.Color = _adapter.GetColor(Shade.Icon, _upgrade);
        _costPanel.Color = _adapter.GetColor(Shade.Cost, _upgrade);
        _contentPanel.Color = _adapter.GetColor(Shade.Ground, _upgrade);
        _titleLabel.Color = _descLabel.Color = _adapter.GetColor(Shade.Text, _upgrade);
        _skillIcon.Grey = _pointIcon.Grey = _lockIcon.Node.Active = !isAvailable;
        _toggleButton.Node.Active = isAvailable;
        _toggleButton.Interactable = _adapter.CanToggleUpgrade(_upgrade);
        _toggleButton.Node.Group().Alpha = _toggleButton.Interactable ? 1 : DisabledAlpha;
    }

    protected override void InitializeInternal() =>
        Wire(
            _toggleButton,
            () =>
            {
                _upgrade.SetActive(_toggleButton.IsOn);
                _listener.OnUpgradeToggled(_upgrade, _toggleButton.IsOn);
            }
        );
}
