using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Rooms;

/// <summary>The base of every room's menu.</summary>
public abstract class ZodSkillZoneMenu<T> : ZodSkillMenu
    where T : ZoneController
{
    /// <summary>Set before the menu shows.</summary>
    public T Zone { get; private set; } = null!;

    public virtual void SetZone(T zone)
    {
        Zone = zone;
        SetData(zone.Model.Template.ZoneType, zone.Model.Id);
    }
}
