/*
 * Changes an upgrade's flag and then tells the listener, which resets walking speeds where the
 * upgrade affects them.
 */
namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>Switches one upgrade on and off.</summary>
public sealed class ReputationUpgradeController(ReputationUpgradeModel model, ReputationUpgradeEventListener listener)
{
    public ReputationUpgradeModel Model => model;

    public void SetActive(bool value)
    {
        // Set before the listener is called, so that bonuses read in response already reflect the
        // change.
        model.IsActive = value;
        listener.OnBonusSetActive(model);
    }
}
