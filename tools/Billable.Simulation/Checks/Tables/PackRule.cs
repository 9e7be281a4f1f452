using Billable.Firm.Progression.Managers;

namespace Billable.Simulation.Checks.Tables;

/// <summary>No pack sells a manager who does nothing.</summary>
public sealed class PackRule : TableRule
{
    /// <summary>The kinds whose value the firm's rules read.</summary>
    private static readonly string[] Working =
    [
        ManagersService.PROFITS_TYPE,
        ManagersService.CAPACITY_TYPE,
        ManagersService.SEASON_POINTS_TYPE,
    ];

    public override IEnumerable<string> Check(Design design) =>
        from sold in design.Column("inApps", "managers")
        let manager = design.Model.Managers.GetValueOrDefault(sold.Value)
        where manager is not null && !HasEffect(manager)
        select design.Finding("inApps", sold.Row, $"sells {sold.Value}, who has no effect");

    private static bool HasEffect(ZodManagerStaticModel manager) =>
        manager.Type == ManagersService.NO_ADS_TYPE || (Working.Contains(manager.Type) && manager.Value > 0);
}
