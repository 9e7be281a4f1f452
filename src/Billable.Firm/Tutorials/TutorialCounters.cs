namespace Billable.Firm.Tutorials;

/// <summary>The statistics and preferences through which the tutorials and the rest of the game tell each other things.</summary>
public static class TutorialCounters
{
    public const string EmergencyTutorialStarted = "EMERGENCY_READY_TUTORIAL_STARTED";
    public const string IcuTutorialStarted = "ICU_TUTORIAL_STARTED";
    public const string SecondSeasonTutorialStarted = "SEASON_02_TUTORIAL_STARTED";

    public const string ParalegalRoomTappedPreference = "TUTORIAL_FIRST_CLICK_OVER_MEDICATION_SUPPLIES_ENABLED";
    public const string DeliveryRoomTappedPreference = "TUTORIAL_FIRST_CLICK_OVER_DELIVERY_ROOM_ENABLED";
}
