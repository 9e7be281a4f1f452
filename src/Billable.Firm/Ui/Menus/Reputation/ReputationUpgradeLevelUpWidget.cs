/*
 * Builds a card that presents one upgrade by icon, name and description, all of which come from
 * the adapter. Build creates the pieces and ties them to the widget, and SetData fills them, so
 * the card is blank until then.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>An upgrade that a new reputation level has opened.</summary>
public sealed class ReputationUpgradeLevelUpWidget : BaseWidget
{
    [Inject]
    private readonly UIReputationUpgradesAdapter _adapter = null!;

    private Image _upgradeImage = null!;
    private Label _upgradeName = null!;
    private Label _upgradeDesc = null!;

    public static Node Build()
    {
        var card = new ReputationUpgradeLevelUpWidget();
        return ListRow(
                IconTile(card._upgradeImage = Icon(), IconSize.Normal + Space.Normal),
                Lines(card._upgradeName = Heading(), card._upgradeDesc = Caption())
            )
            .Padded(new Insets(Space.Normal, Space.Tight, Space.Normal, Space.Normal))
            .As(card)
            .Node;
    }

    public void SetData(ReputationUpgradeController upgrade)
    {
        // The icon follows the upgrade's state at this moment. The card has no refresh of its own,
        // so a later change shows only after another SetData.
        _upgradeImage.Sprite = _adapter.GetUpgradeIcon(upgrade);
        _upgradeName.Text = _adapter.GetUpgradeName(upgrade);
        _upgradeDesc.Text = _adapter.GetUpgradeDesc(upgrade);
    }
}
