namespace Billable.Firm.Rooms.Solving;

/// <summary>
/// Takes the player to the one thing that blocks them. Each call returns at once and plays out over later frames.
/// </summary>
public interface ISolveService
{
    void FocusOnZoneDependency(string id);

    void FocusOnInvestigationDependency(string id);

    void FocusOnEmergencyDependency();
}
