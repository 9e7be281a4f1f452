/*
 * Checks, site by site, that the first office can take a case at once and that later cases can be
 * stocked. Opening looks at what stands built at the start and at the documents of the first
 * office's first two procedures. Cases compares each office's procedures with its capacity, with
 * what the site's generators make and with what its couriers carry.
 */
using Billable.Firm.Rooms;

namespace Billable.Simulation.Checks.Tables;

/// <summary>A new firm can earn with what it starts with, and every case can be supplied.</summary>
public sealed class CaseRule : TableRule
{
    private const string FirstOffice = "OFFICEROOM_TRAFFIC_01";

    /// <summary>
    /// These ids have no site prefix. Opening adds it, so the second site must have
    /// H02_RECEPTION_01 and so on.
    /// </summary>
    private static readonly string[] StartBuilt = ["RECEPTION_01", "RECEPTION_BOOTH_01", "MONEY_VAULT_01", FirstOffice];

    public override IEnumerable<string> Check(Design design) =>
        design.Sites.SelectMany(site => Opening(design, site).Concat(Cases(design, site)));

    private static IEnumerable<string> Opening(Design design, Design.Site site)
    {
        var built = site.Plans.Where(plan => plan.InitialLevel > 0).Select(plan => plan.Id);
        foreach (var id in StartBuilt.Select(id => site.Prefix + id).Except(built))
            yield return $"{site.Id}: {id} must start built";
        if (design.Model.GetZone(site.Prefix + FirstOffice) is not { } office)
            yield break;

        // Procedures are listed by level, so the first entry is level 1. An id with no procedure
        // counts as needing nothing, and an office with fewer than two procedures fails the
        // pattern.
        var needsDocuments = office.Procedures.Select(id => design.Model.GetProcedure(id)?.MinAmounts.Sum() > 0).ToList();
        if (needsDocuments is not [false, true, ..])
            yield return design.Finding("zones", office.Id, "must need no document at level 1, and always some at level 2");
    }

    private static IEnumerable<string> Cases(Design design, Design.Site site)
    {
        var made = design
            .ZonesOf(site)
            .Where(zone => zone.ControllerType == "Generator")
            .Select(zone => zone.DocumentId)
            .ToList();
        var carried = design
            .Model.People.Values.Where(person => person.VendrelRelated == site.Id)
            .SelectMany(person => person.DocumentsOrder)
            .ToList();
        foreach (var office in design.ZonesOf(site).Intersect(design.Offices))
        {
            foreach (var (index, id) in office.Procedures.Index())
            {
                // An unknown procedure has no amounts or documents to compare, so it is passed
                // over here.
                if (design.Model.GetProcedure(id) is not { } procedure)
                    continue;

                // The upper amount is never drawn, unless it is also the lower.
                var largest = procedure.MaxAmounts.Zip(procedure.MinAmounts, (max, min) => Math.Max(max - 1, min)).Sum();
                // Amounts from 2 to 5 count as 4, and from 3 to 3 as 3, so a case with both needs
                // room for 7.
                if (largest > CapacityAt(office, index))
                    yield return design.Finding("zones", office.Id, $"cannot hold the {largest} documents of {id}");
                foreach (var document in procedure.ElementIds.Except(made))
                    yield return design.Finding("zones", office.Id, $"needs {document}, which nothing in {site.Id} makes");
                foreach (var document in procedure.ElementIds.Except(carried))
                    yield return design.Finding("zones", office.Id, $"needs {document}, which no courier in {site.Id} carries");
            }
        }
    }

    /// <summary>
    /// Gives the capacity at a level, or the last one listed when the list is shorter. With
    /// capacities 4 and 6, index 0 gives 4 and index 3 gives 6. An empty list gives 0.
    /// </summary>
    private static int CapacityAt(ZodZoneStaticModel zone, int index) => zone.Capacity.Take(index + 1).LastOrDefault();
}
