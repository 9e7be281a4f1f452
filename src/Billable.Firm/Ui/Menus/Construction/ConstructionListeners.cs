namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Hears that the room on show has started or finished its next level.</summary>
public interface IZoneLevelWidgetEventsListener
{
    void OnZoneLevelUp();
}

/// <summary>Hears a click on the level-up button, after the build has been asked for.</summary>
public interface IExtendButtonWidgetEventListener
{
    void OnExtendButtonClicked();
}

/// <summary>Hears that a build was hurried by a video or finished for gems.</summary>
public interface IZoneUnderConstructionWidgetEventListener
{
    void OnZoneBuildAccelerated();
}

/// <summary>Hears that the described room was asked to level up.</summary>
public interface IRoomDescriptionWidgetEventListener
{
    void OnLevelUpRoom();
}

/// <summary>Hears that one more station was asked for.</summary>
public interface IRoomAvailableExtensionWidgetEventListener
{
    void OnStartExtension();
}
