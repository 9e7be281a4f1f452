using System.Diagnostics.CodeAnalysis;
using Billable.Buildings.Operations;
using Billable.Buildings.Resources;
using Newtonsoft.Json;

namespace Billable.Buildings.Construction;

/// <summary>
/// A deterministic model of building templates and their instances. Its owner sets the time, calls one operation and
/// reads <see cref="LastOperation"/>. Templates and instances stay shared with the owner; a failure changes nothing.
/// </summary>
public partial class BuildingsController
{
    private readonly Dictionary<string, int> _quantities = [];

    public OrderedDictionary<string, BuildingStaticModel> BuildingsTemplates { get; } = [];

    public OrderedDictionary<string, BuildingDynamicModel> BuildingsData { get; } = [];

    /// <summary>The instance whose level gates every other building.</summary>
    public string MainBuildingId { get; set; } = "MAIN_BUILDING";

    public int Time { get; private set; }

    public ResourcesWarehouse Resources { get; set; } = new();

    public BuildingOperationRecord? LastOperation { get; private set; }

    private BuildingErrors Errors => new(Time);

    public static bool IsValidId(string id) => id.Any(char.IsAsciiLetter);

    public virtual void Init(string buildingsJson)
    {
        foreach (var template in JsonConvert.DeserializeObject<BuildingStaticModel[]>(buildingsJson) ?? [])
        {
            BuildingsTemplates[template.Id] = template;
            _quantities[template.Id] = 0;
        }
    }

    public virtual void Clear()
    {
        ClearData();
        ClearTemplates();
    }

    public virtual void ClearTemplates() => BuildingsTemplates.Clear();

    public virtual void ClearData()
    {
        BuildingsData.Clear();
        foreach (var templateId in BuildingsTemplates.Keys)
            _quantities.Remove(templateId);
    }

    public virtual void SetTemplates(IEnumerable<BuildingStaticModel> templates)
    {
        foreach (var template in templates)
            BuildingsTemplates[template.Id] = template;
    }

    /// <summary>Loads saved instances as they are. Of two with one id, the first wins.</summary>
    public virtual void SetData(IEnumerable<BuildingDynamicModel> buildings)
    {
        foreach (var building in buildings)
        {
            if (BuildingsData.TryAdd(building.Id, building))
                _quantities[building.TemplateId] = QuantityOf(building.TemplateId) + 1;
        }
    }

    public virtual int QuantityOf(string templateId) => _quantities.GetValueOrDefault(templateId);

    public virtual BuildingStaticModel? GetTemplate(string id) => BuildingsTemplates.GetValueOrDefault(id);

    public virtual BuildingDynamicModel? GetData(string id) => BuildingsData.GetValueOrDefault(id);

    /// <summary>Forgets an instance without counting it off or making a record; compare <see cref="Destroy"/>.</summary>
    public virtual void RemoveData(string id) => BuildingsData.Remove(id);

    public virtual string TemplatesList() => $"[{string.Concat(BuildingsTemplates.Keys.Select(id => id + ","))}]";

    public virtual void UpdateTime(int time) => Time = time;

    public virtual bool IsIdAvailable(string id) => !BuildingsData.ContainsKey(id);

    /// <summary>
    /// Runs an operation as a step of a larger one: if it succeeds, <see cref="LastOperation"/> stays as it was. An error is
    /// recorded all the same.
    /// </summary>
    public T WithoutRecord<T>(Func<T> operation)
    {
        var before = LastOperation;
        var result = operation();
        if (LastOperation is { Success: true })
            LastOperation = before;
        return result;
    }

    private static int ClampLevel<T>(int level, T[] perLevel) => Math.Clamp(level, 0, perLevel.Length - 1);

    private bool TryFind(string id, [NotNullWhen(true)] out BuildingDynamicModel? building) =>
        BuildingsData.TryGetValue(id, out building) || Fail(Errors.GenerateMissingDataError(id));

    private bool TryFindTemplate(string templateId, [NotNullWhen(true)] out BuildingStaticModel? template) =>
        BuildingsTemplates.TryGetValue(templateId, out template) || Fail(Errors.GenerateMissingTemplateError(templateId));

    private bool TryFind(
        string id,
        [NotNullWhen(true)] out BuildingDynamicModel? building,
        [NotNullWhen(true)] out BuildingStaticModel? template
    )
    {
        template = null;
        return TryFind(id, out building) && TryFindTemplate(building.TemplateId, out template);
    }

    private bool Fail(BuildingOperationRecord error)
    {
        LastOperation = error;
        return false;
    }

    private bool Succeed(BuildingDynamicModel building, (string Resource, int Amount)[]? amounts = null, int xp = 0) =>
        Succeed(building.Id, building.TemplateId, amounts ?? [], xp);

    private bool Succeed(string? id, string templateId, (string Resource, int Amount)[] amounts, int xp)
    {
        LastOperation = new BuildingOperationRecord
        {
            Time = Time,
            Success = true,
            ErrorCode = BuildingErrorCodes.BuildingsNone,
            BuildingDataId = id,
            BuildingTemplateId = templateId,
            Resources = [.. amounts.Select(entry => entry.Resource)],
            Amounts = [.. amounts.Select(entry => entry.Amount)],
            Xp = xp,
        };
        return true;
    }
}
