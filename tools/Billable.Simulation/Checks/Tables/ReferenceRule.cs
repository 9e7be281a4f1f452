/*
 * Finds values in the tables that point at something which does not exist. The static arrays
 * declare which columns to test and against what, and one query for each array walks its columns
 * through design.Column and yields a finding for each value that fails. Texts need more work,
 * because their keys are built from patterns, prefixes and types before they are looked up. To
 * cover a new column it is usually enough to add an entry to the right array.
 */
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.People;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Skills;
using Billable.Framework.Ui;

namespace Billable.Simulation.Checks.Tables;

/// <summary>Every row, kind, icon and text that a table names exists.</summary>
public sealed class ReferenceRule : TableRule
{
    /// <summary>
    /// Each entry says that the values in Field of Table must be ids of rows in Target. Fields are
    /// given by their names in the data, so the spelling differs between tables, as with
    /// zones_required and zonesRequired. A table may point at itself, as investigations do through
    /// parentIds.
    /// </summary>
    private static readonly (string Table, string Field, string Target)[] Links =
    [
        ("zones", "zones_required", "zones"),
        ("zones", "investigations_required", "investigations"),
        ("zones", "improvement_tiers", "improvementTiers"),
        ("zones", "procedures", "procedures"),
        ("improvementTiers", "improvements", "improvements"),
        ("improvementTiers", "prizeResource", "resources"),
        ("improvements", "extraData", "zones"),
        ("investigations", "parentIds", "investigations"),
        ("investigations", "zonesRequired", "zones"),
        ("investigations", "vendrelRelated", "cities"),
        ("attributes", "zoneRequired", "zones"),
        ("attributes", "vendrel_id", "cities"),
        ("marketing", "weightUnlockInvestigation", "investigations"),
        ("marketing", "campaignUnlockInvestigation", "investigations"),
        ("marketing", "vendrel", "cities"),
        ("prestigeRanks", "vendrel", "cities"),
        ("people", "vendrel_related", "cities"),
        ("spins", "resource", "resources"),
        ("emergencies", "reward_ids", "emergencyRewards"),
        ("emergencyRewards", "external_id", "skills"),
        ("emergenciesGroups", "emergencies", "emergencies"),
        ("emergenciesGroups", "vendrel", "cities"),
        ("inApps", "managers", "managers"),
        ("inGames", "resource", "resources"),
        ("inGames", "item", "items"),
        ("items", "type", "bonusWorkers"),
        ("salesInfo", "in_app", "inApps"),
        ("seasons", "case_id", "cases"),
        ("seasons", "manager_in_app", "inApps"),
        ("seasons", "pack_in_app", "inApps"),
        ("seasons", "emergencies_group", "emergenciesGroups"),
        ("cases", "clues", "clues"),
    ];

    /// <summary>Fields whose values must be among those of a field of the zones.</summary>
    private static readonly (string Table, string Field, string ZoneField)[] Kinds =
    [
        ("procedures", "element_ids", "document_id"),
        ("people", "documents_order", "document_id"),
        ("skills", "procedureAffected", "document_id"),
        ("skills", "showZoneTypes", "type"),
    ];

    /// <summary>Fields that hold a name of the code's. Any other would have no effect, silently.</summary>
    private static readonly (string Table, string Field, string[] Names)[] CodeNames =
    [
        ("zones", "worker_type", [.. Enum.GetNames<eZodPeopleType>(), .. Enum.GetNames<eDispatcherType>()]),
        ("skills", "type", Enum.GetNames<eSkillType>()),
        (
            "skills",
            "controllerType",
            [
                SkillsConstants.CHARGES_CONTROLLER_TYPE,
                SkillsConstants.TIME_CONTROLLER_TYPE,
                SkillsConstants.INSTANT_CONTROLLER_TYPE,
            ]
        ),
        (
            "bonusWorkers",
            "type",
            [BonusWorkerModuleConstants.BONUS_TYPE_BUILDER, BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER]
        ),
    ];

    /// <summary>
    /// The cell's value is itself the name looked up in the sprite catalog, with nothing added to
    /// it.
    /// </summary>
    private static readonly (string Table, string[] Fields)[] Icons =
    [
        ("cities", ["icon"]),
        ("zones", ["zone_icon", "build_icons"]),
        ("improvements", ["iconName"]),
        ("investigations", ["iconName", "secondaryIconName"]),
        ("attributes", ["icon"]),
        ("marketing", ["iconName"]),
        ("people", ["zone_type_icon", "portrait_type_icon"]),
        ("skills", ["iconName", "prizeIconName"]),
        ("reputationUpgrades", ["iconName"]),
        ("bonusWorkers", ["hud_icon"]),
        ("resources", ["icon"]),
        ("inApps", ["icon"]),
        ("clues", ["clue_icon"]),
        ("emergencies", ["popup_image"]),
    ];

    /// <summary>
    /// In each key, {0} gives way to the cell's value, and every key in the list must exist in the
    /// sheet. The investigation STATS_1 needs both IN_STATS_1_NAME and IN_STATS_1_DESC. A bare {0}
    /// means that the cell already holds the whole key.
    /// </summary>
    private static readonly (string Table, string Field, string Sheet, string[] Keys)[] Texts =
    [
        ("cities", "name", TextSheets.Ui, ["{0}"]),
        ("cities", "description", TextSheets.Ui, ["{0}"]),
        ("zones", "localization_key", "ZONES", ["{0}_NAME", "{0}_DESC"]),
        ("improvements", "localizationKey", "IMPROVEMENTS", ["{0}_NAME", "{0}_DESC"]),
        ("investigations", "id", "INVESTIGATIONS", ["IN_{0}_NAME", "IN_{0}_DESC"]),
        ("investigations", "subtype", TextSheets.Ui, ["UI_INVESTIGATION_GROUP_{0}_NAME"]),
        ("skills", "localizationKey", "SKILLS", ["SK_{0}_NAME", "SK_{0}_DESC"]),
        ("reputationUpgrades", "name", "REPUTATION", ["{0}"]),
        ("reputationUpgrades", "description", "REPUTATION", ["{0}"]),
        ("inApps", "featured", TextSheets.Ui, ["UI_{0}"]),
        ("salesInfo", "localizationKey", "SALES", ["SL_{0}_TITLE", "SL_{0}_BUTTON", "SL_{0}_TAG"]),
        ("bonusWorkers", "name", TextSheets.Ui, ["{0}"]),
        ("seasons", "id", "SEASONS", ["SE_TITLE_{0}"]),
        ("emergencies", "localization_prefix", "EMERGENCIES", ["{0}_TITLE", "{0}_DESC"]),
    ];

    /// <summary>
    /// The parts are lazy and run one after another as the caller reads the findings, so missing
    /// rows are listed first and missing texts last.
    /// </summary>
    public override IEnumerable<string> Check(Design design) =>
        MissingRows(design)
            .Concat(MissingKinds(design))
            .Concat(UnknownNames(design))
            .Concat(MissingIcons(design))
            .Concat(MissingTexts(design));

    /// <summary>
    /// The finding belongs to the row that holds the bad name, not to the target table, since the
    /// row is where the name can be looked up and corrected.
    /// </summary>
    private static IEnumerable<string> MissingRows(Design design) =>
        from link in Links
        from cell in design.Column(link.Table, link.Field)
        where !design.Has(link.Target, cell.Value)
        select design.Finding(link.Table, cell.Row, $"names '{cell.Value}', which is not in {link.Target}");

    /// <summary>
    /// The set of known values is built once for each entry of Kinds, before its cells are read. It
    /// covers the zones of all buildings together, so a document that a zone of any building has is
    /// accepted.
    /// </summary>
    private static IEnumerable<string> MissingKinds(Design design) =>
        from kind in Kinds
        let known = design.Column("zones", kind.ZoneField).Select(cell => cell.Value).ToHashSet()
        from cell in design.Column(kind.Table, kind.Field)
        where !known.Contains(cell.Value)
        select design.Finding(kind.Table, cell.Row, $"names '{cell.Value}', which is no zone's {kind.ZoneField}");

    /// <summary>
    /// Names are compared exactly, including upper and lower case. For worker_type a name from
    /// either of the two enums will do.
    /// </summary>
    private static IEnumerable<string> UnknownNames(Design design) =>
        from names in CodeNames
        from cell in design.Column(names.Table, names.Field)
        where !names.Names.Contains(cell.Value)
        select design.Finding(names.Table, cell.Row, $"has the unknown {names.Field} '{cell.Value}'");

    /// <summary>
    /// A sprite that is missing is reported for each row that names it, so several findings may
    /// have one cause.
    /// </summary>
    private static IEnumerable<string> MissingIcons(Design design) =>
        from icons in Icons
        from field in icons.Fields
        from cell in design.Column(icons.Table, field)
        where !design.Game.Get<SpriteCatalog>().Has(cell.Value)
        select design.Finding(icons.Table, cell.Row, $"lacks the icon '{cell.Value}'");

    /// <summary>
    /// Gathers the keys that the game will ask for from four sources, all in the same shape of
    /// table, row and key, so that one lookup at the end can judge them together.
    /// </summary>
    private static IEnumerable<string> MissingTexts(Design design)
    {
        // The library is read from the game's content folder, and only its fallback language is
        // searched below. A text that is missing from another language alone is therefore not
        // reported.
        var library = TextLibrary.Of(design.Game.Get<ContentFolder>());
        // Each cell is paired with each of its patterns, so a row of salesInfo asks for three
        // texts and may give three findings.
        var byField =
            from text in Texts
            from cell in design.Column(text.Table, text.Field)
            from key in text.Keys
            select (text.Table, cell.Row, Key: new TextKey(text.Sheet, key.Replace("{0}", cell.Value)));

        // Every building's copy of an attribute shares one text.
        var attributes =
            from site in design.Sites
            from cell in design.Column("attributes", "vendrel_id")
            where cell.Value == site.Id && cell.Row.StartsWith(site.Prefix, StringComparison.Ordinal)
            from ending in (string[])["", "_DESC"]
            select (Table: "attributes", cell.Row, Key: new TextKey("ATTRIBUTES", cell.Row[site.Prefix.Length..] + ending));
        // Keys are made from the person's type and not from the id, so employees of one type share
        // three texts. If one is missing, it is reported for each of those employees.
        var staff =
            from person in design.Model.People
            where person.Value.IsEmployee
            from ending in (string[])["NAME", "DESCRIPTION", "POST_NAME"]
            select (Table: "people", Row: person.Key, Key: new TextKey(TextSheets.Ui, $"UI_{person.Value.Type}_{ending}"));

        // A manager who is not a person only marks something as owned, and is never shown.
        var managers =
            from id in design.Model.Managers.Keys
            where design.Has("people", id)
            from ending in (string[])["NAME", "PREFIX", "QUOTE"]
            select (Table: "managers", Row: id, Key: new TextKey("MANAGERS", $"MN_{id}_{ending}"));
        // The row is carried along with the key so that the finding can name where the text is
        // needed, even where the key does not contain the row's id.
        return from text in byField.Concat(attributes).Concat(staff).Concat(managers)
            where library.Find(TextLibrary.FallbackLanguage, text.Key) is null
            select design.Finding(text.Table, text.Row, $"lacks the text {text.Key}");
    }
}
