/*
 * Finds ids that do not match how the game's code builds or looks them up. Check first gathers the
 * buildings' id prefixes, which the local function PrefixOf then uses to tell from an id's start
 * which building it belongs to. It goes on to zones, people and offices, and ends with rows that
 * the code asks for by a fixed name. To learn whether a controller_type is known, it runs the
 * game's own factories and looks at the class that comes back.
 */
using Billable.Firm.People;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;

namespace Billable.Simulation.Checks.Tables;

/// <summary>
/// Ids are spelt as the code puts them together, the rows that the code names are there, and so are the classes that rows name.
/// </summary>
public sealed class NamingRule : TableRule
{
    /// <summary>
    /// These are spelt without a prefix, and Check puts each building's own in front. A building
    /// with the prefix 'H02_' therefore needs H02_STATS_1, and one with an empty prefix needs
    /// STATS_1.
    /// </summary>
    private static readonly string[] NamedInEveryBuilding =
    [
        "DELIVERY_CONTROL",
        "DRAFT_PROBABILITY_UNLOCK",
        "STATS_1",
        "STATS_2",
        "STATS_3",
        "STATS_4",
    ];

    public override IEnumerable<string> Check(Design design)
    {
        var model = design.Model;
        // The empty prefix is left out because every id starts with it, so PrefixOf could stop at
        // it before it reached the real one.
        var prefixes = design.Sites.Select(site => site.Prefix).Where(prefix => prefix != "").ToList();
        foreach (var site in design.Sites)
        {
            // An id that starts with no known prefix yields "", which suits only a building whose
            // own prefix is empty.
            foreach (var zone in design.ZonesOf(site).Where(zone => PrefixOf(zone.Id) != site.Prefix))
                yield return design.Finding("zones", zone.Id, $"stands in {site.Id}, whose prefix is '{site.Prefix}'");
        }

        // The game makes a plain room or person of any type that it does not know.
        foreach (var zone in model.Zones.Values.Where(zone => zone.ControllerType != "" && IsPlainRoom(zone)))
            yield return design.Finding("zones", zone.Id, $"has the unknown controller_type '{zone.ControllerType}'");
        foreach (var (id, person) in model.People)
        {
            if (person.Type.ToPeopleType() == eZodPeopleType.Unknown)
                yield return design.Finding("people", id, $"has the unknown type '{person.Type}'");
            if (person.ControllerType != "" && IsPlainPerson(person))
                yield return design.Finding("people", id, $"has the unknown controller_type '{person.ControllerType}'");
        }

        foreach (var office in design.Offices)
        {
            // The pattern looks at the last two characters alone: an id ending in _01 passes, and
            // one ending in _1 does not.
            if (office.Id is not [.., >= '0' and <= '9', >= '0' and <= '9'])
                yield return design.Finding("zones", office.Id, "is an office, and must end in two digits");
            // The marketing row's id is the office's prefix followed by its procedure_type, so a
            // prefix on the type as well would appear twice in the id looked for.
            if (PrefixOf(office.ProcedureType) != "")
                yield return design.Finding("zones", office.Id, "has a building's prefix on its procedure_type");
            else if (!design.Has("marketing", PrefixOf(office.Id) + office.ProcedureType))
                yield return design.Finding("zones", office.Id, "gets no clients: its procedure_type has no marketing row");
        }

        var named = design
            .Sites.SelectMany(site => NamedInEveryBuilding.Select(id => site.Prefix + id))
            .Concat(["H02_DENTIST_UNLOCK", "H02_STATS_5"])
            .Select(id => (Table: "investigations", Id: id))
            .Concat([(Table: "zones", Id: "H02_RADIOLOGY_01"), (Table: "people", Id: "GHOST_DELIVERY")]);
        foreach (var (table, id) in named.Where(row => !design.Has(row.Table, row.Id)))
            yield return design.Finding(table, id, "is named by the code, and missing");
        // A single investigation must give at least 1 by itself, as smaller values are not added
        // up.
        if (
            !model.Investigations.Values.Any(item =>
                item is { StatisticId: ZodBonusesConstants.INVESTIGATION_EMPLOYEES_TRAINING_LIMIT, StatisticValue: >= 1 }
            )
        )
            yield return "no investigation raises the training limit, so no lawyer can train";

        // The types are compared exactly, so a class derived from ZodZoneController counts as
        // known. A null from the factory equals no type and is not reported either.
        static bool IsPlainRoom(ZodZoneStaticModel zone) =>
            ZodZoneControllerFactory.New(zone.ControllerType, new ZodZoneModel(zone.Id, zone))?.GetType()
            == typeof(ZodZoneController);

        static bool IsPlainPerson(ZodPeopleStaticModel person) =>
            ZodPeopleControllerFactory.New(person.ControllerType, new ZodPeopleModel(0, person))?.GetType()
            == typeof(ZodPeopleController);

        string PrefixOf(string id) => prefixes.Find(prefix => id.StartsWith(prefix, StringComparison.Ordinal)) ?? "";
    }
}
