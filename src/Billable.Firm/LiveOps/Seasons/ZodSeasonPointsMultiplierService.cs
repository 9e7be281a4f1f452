using Billable.Engine.Injection;
using Billable.Firm.Progression.Managers;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>What every season point that is earned counts for.</summary>
public interface ISeasonPointsMultiplierService
{
    float GetPointsMultiplier();
}

/// <summary>Only managers multiply points, and never by less than one.</summary>
public sealed class ZodSeasonPointsMultiplierService : ISeasonPointsMultiplierService
{
    [Inject]
    private readonly IManagerMultipliersService _managers = null!;

    public float GetPointsMultiplier() => Math.Max(1, _managers.GetTotalSeasonPointsMultiplier());
}
