namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>Hears that an improvement was bought, and that the claim of a prize has ended, however it did.</summary>
public interface IImprovementWidgetListener
{
    void OnImproveLevelUp();

    void OnRewardReceived();
}

/// <summary>The host of a list of improvements.</summary>
public interface IZoneImprovementsListWidgetEventListener : IImprovementWidgetListener;
