using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>The live state of a room, and what its template says for each level.</summary>
public class ZodZoneModel(string id, ZodZoneStaticModel template) : ZoneModel(id, template)
{
    private const string Sheet = "ZONES";

    [Inject]
    private readonly Localizer _texts = null!;

    public ZodZoneStaticModel ZodStaticModel { get; } = template;

    /// <summary>Made by a skill rather than by the building. Such a room is never saved and counts for no progress.</summary>
    public bool Temporary { get; set; }

    public string Name => _texts.Get($"{ZodStaticModel.LocalizationKey}_NAME", Sheet);

    public string Description => _texts.Get($"{ZodStaticModel.LocalizationKey}_DESC", Sheet);

    public string LevelId => FormattableString.Invariant($"{Id}_{Level}");

    public int NextLevel => Math.Clamp(Level + 1, 0, Template.MaxLevel);

    public double GetBuildMoneyCost(int level) => GetValueFromArray(ZodStaticModel.MoneyCost, level);

    public int GetCapacity(int level) => GetValueFromArray(ZodStaticModel.Capacity, level);

    public string GetZoneRequired(int level) => GetValueFromArray(ZodStaticModel.ZonesRequired, level) ?? "";

    public int GetZoneLevelRequired(int level) => GetValueFromArray(ZodStaticModel.ZoneLevelsRequired, level);

    public string GetInvestigationRequired(int level) => GetValueFromArray(ZodStaticModel.InvestigationsRequired, level) ?? "";

    public float GetProcedureRewardAmount(int level) => GetValueFromArray(ZodStaticModel.ProcedureRewardAmount, level);

    public string GetBuildIcon(int level) => GetValueFromArray(ZodStaticModel.BuildIcons, level) ?? "";

    public string GetProcedureId(int level) => GetValueFromArray(ZodStaticModel.Procedures, level) ?? "";
}
