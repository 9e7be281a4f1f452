namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Claims the prizes that a season's track has reached.</summary>
// TODO: queue the prizes and claim them from the server.
public sealed class ZodSeasonPrizeClaimService
{
    public void Initialize() { }

    public void Dispose() { }

    public void EnablePrizeClaim() { }

    public void CheckPrizeClaim() { }
}
