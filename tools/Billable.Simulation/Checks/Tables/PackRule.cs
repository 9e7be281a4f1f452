/*
 * Looks for things on sale that would leave the buyer with nothing. Check joins three separate
 * queries: managers sold in packs, the resource slots of those packs, and spins that should win a
 * lawyer. Each judges a sale by whether the rest of the game would act on it, through HasEffect,
 * IsCredited or the presence of a first draft.
 */
using Billable.Firm.Progression.Managers;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Whatever is sold gives the buyer something.</summary>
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
        Managers(design).Concat(Resources(design)).Concat(Lawyers(design));

    /// <summary>
    /// A manager without a row is passed over here, since ReferenceRule reports that link.
    /// </summary>
    private static IEnumerable<string> Managers(Design design) =>
        from sold in design.Column("inApps", "managers")
        let manager = design.Model.Managers.GetValueOrDefault(sold.Value)
        where manager is not null && !HasEffect(manager)
        select design.Finding("inApps", sold.Row, $"sells {sold.Value}, who has no effect");

    /// <summary>
    /// Each slot is judged alone, so one pack can give up to three findings. A slot with '-' is
    /// empty and its amount is ignored, while a null or unknown resource counts as giving nothing.
    /// </summary>
    private static IEnumerable<string> Resources(Design design) =>
        from pack in design.Model.InApps.Values
        from slot in new[]
        {
            (Resource: pack.Resource1, Amount: pack.Amount1),
            (Resource: pack.Resource2, Amount: pack.Amount2),
            (Resource: pack.Resource3, Amount: pack.Amount3),
        }
        where slot.Resource != "-" && !(slot.Amount > 0 && IsCredited(design, slot.Resource))
        select design.Finding("inApps", pack.Id, $"sells {slot.Amount} of '{slot.Resource}', which gives nothing");

    // The server keeps no balance of money, the primary resource.
    private static bool IsCredited(Design design, string? resource) =>
        design.Model.Resources.GetValueOrDefault(resource ?? "") is { IsPrimary: false };

    // A spin with a weight pays tokens instead.
    private static IEnumerable<string> Lawyers(Design design) =>
        from spin in design.Model.Spins.Values
        where spin.Weight == 0 && !design.Has("drafts", $"{spin.Gacha}_1")
        select design.Finding("spins", spin.Id, $"wins a lawyer of '{spin.Gacha}', which has no draft");

    /// <summary>
    /// Removing ads works whatever the value is; the kinds in Working need one above 0.
    /// </summary>
    private static bool HasEffect(ZodManagerStaticModel manager) =>
        manager.Type == ManagersService.NO_ADS_TYPE || (Working.Contains(manager.Type) && manager.Value > 0);
}
