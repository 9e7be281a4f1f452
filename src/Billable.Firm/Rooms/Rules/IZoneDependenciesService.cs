namespace Billable.Firm.Rooms.Rules;

/// <summary>What must be there before a room's next level can be built.</summary>
public interface IZoneDependenciesService
{
    /// <summary>Whether the vault can hold the price of the room's first level.</summary>
    /// <param name="zone">A room that is not built yet.</param>
    /// <param name="requiredVaultLevel">The first level that would hold it; 0 when it fits already.</param>
    bool IsVaultCapacityEnough(ZodZoneController zone, out int requiredVaultLevel);

    bool AreAllDependenciesMet(ZodZoneController zone);

    bool AreZoneDependenciesMet(ZodZoneController zone);

    bool AreTutorialDependenciesMet(ZodZoneController zone);

    bool AreInvestigationDependenciesMet(ZodZoneController zone);

    bool CanBuildMeetingRoomZone();

    bool CanBuildICUZone();

    bool CanBuildEmergenciesZone();

    /// <summary>False while a skill is being aimed.</summary>
    bool CanShowBuildIndicator();
}
