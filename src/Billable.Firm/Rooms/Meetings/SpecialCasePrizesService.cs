using Billable.Firm.Data.Design;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>Knows which of a special case's prizes the server has paid. The game does not use it.</summary>
public sealed class SpecialCasePrizesService(RezIrerEdevaraZovaz playerState)
{
    public bool IsPrizeClaimed(string specialCaseId, int prizeIndex) =>
        playerState.IsSpecialCasePrizeClaimed(specialCaseId, prizeIndex);
}
