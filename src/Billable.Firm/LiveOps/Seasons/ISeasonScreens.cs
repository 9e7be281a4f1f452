using Billable.Engine.Ui;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>What the seasons' rules ask of their menus and of the HUD.</summary>
public interface ISeasonScreens
{
    /// <summary>The widget of the prize that is being claimed; null when the track is not open.</summary>
    UiRect? SelectedWidgetRect { get; }

    /// <summary>Refreshes the track, if it is open.</summary>
    void RefreshTrack();

    /// <summary>Refreshes the HUD's season widgets.</summary>
    void RefreshWidgets();

    /// <summary>Closes the track and the offers. One that is covered or in transition is closed as soon as it can be.</summary>
    void HideMenus();
}
