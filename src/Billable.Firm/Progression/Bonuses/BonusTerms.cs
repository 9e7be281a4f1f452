using Billable.Engine.Injection;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Bonuses;

/// <summary>The terms that bonuses are summed from: counters, and the attributes of lawyers at work.</summary>
public sealed class BonusTerms
{
    [Inject]
    private readonly BonusesSystem _bonuses = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    // Rooms ask for their capacity every frame, so each counter's name is put together only once.
    private readonly Dictionary<(string Id, string? ZoneId), string> _names = [];
    private List<OfficeRoomController>? _offices;

    public void ForgetOffices() => _offices = null;

    public float GetGlobalBonus(string id) => Counter(id, null);

    /// <summary>A room's own counter plus the firm's.</summary>
    public float GetBonusById(string id, string zoneId) => Counter(id, zoneId) + Counter(id, null);

    /// <summary>What the office's own lawyer brings to it, plus what all lawyers bring to the firm.</summary>
    public float GetAttributeBonus(string stat, string? zoneId) =>
        GetLocalAttributeBonus(stat, zoneId) + GetGlobalAttributeBonus(stat);

    public float GetLocalAttributeBonus(string stat, string? zoneId) =>
        (_zones.Find(zoneId) as OfficeRoomController)?.Lawyer?.LawyerModel.GetAttributeBonus(stat, eAttributeType.LOCAL) ?? 0;

    public float GetGlobalAttributeBonus(string stat)
    {
        // An answer given before the building's rooms exist must not be kept.
        if (_offices is not { Count: > 0 })
            _offices = _zones.Find<OfficeRoomController>(static _ => true);
        var sum = 0f;
        foreach (var office in _offices)
        {
            if (office is { IsBuilt: true, Lawyer: { } lawyer })
                sum += lawyer.LawyerModel.GetAttributeBonus(stat, eAttributeType.GLOBAL);
        }

        return sum;
    }

    private float Counter(string id, string? zoneId)
    {
        if (!_names.TryGetValue((id, zoneId), out var name))
        {
            name = BonusesSystem.GetBonusName(id, zoneId is null ? eBonusesType.GLOBAL : eBonusesType.LOCAL, zoneId);
            _names[(id, zoneId)] = name;
        }

        return _bonuses.GetBonus(name);
    }
}
