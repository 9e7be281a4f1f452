using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Rooms.Cases;

/// <summary>Hears how a room's case gets on.</summary>
public interface IZodZoneCaseEventsListener
{
    void OnInvestigationStarted() { }

    void OnInvestigationFinished(ZodCaseController legalCase) { }

    void OnCaseCompleted();
}

/// <summary>Passes a completed case on as a gameplay event. The game does not use it.</summary>
public sealed class ZodZoneCaseEventsListener(IGameplayEventsListener gameplay) : IZodZoneCaseEventsListener
{
    public void OnCaseCompleted() => gameplay.OnCaseCompleted();
}
