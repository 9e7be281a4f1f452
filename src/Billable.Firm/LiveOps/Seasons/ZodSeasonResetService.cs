using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Managers;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Clears away what a finished season leaves behind.</summary>
public interface ISeasonResetService
{
    void ResetSeasonData();
}

/// <summary>Drops the loaded building's special case, and lets the seasonal managers go.</summary>
public sealed class ZodSeasonResetService : ISeasonResetService
{
    [Inject]
    private readonly ZodSeasonCaseService _cases = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    public void ResetSeasonData()
    {
        _cases.CancelCase();
        foreach (var manager in _design.Managers.Values.Where(manager => manager.IsSeasonal))
            _managers.FireManager(manager.Id);
    }
}
