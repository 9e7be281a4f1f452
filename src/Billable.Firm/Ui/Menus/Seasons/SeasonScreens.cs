using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <inheritdoc/>
// TODO: reach the track, the offers, the HUD's widgets and the special-rewards popup.
public sealed class SeasonScreens : ISeasonScreens
{
    public UiRect? SelectedWidgetRect => null;

    public void RefreshTrack() { }

    public void RefreshWidgets() { }

    public void HideMenus() { }

    public void ShowSkillReward(string skillId, bool isCharge, int value) { }
}
