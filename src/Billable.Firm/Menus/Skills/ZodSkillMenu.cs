using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Modules.Zones;

namespace Billable.Firm.Menus.Skills;

/// <summary>The base of the menus about something that skills can be cast on. It keeps the whole top bar in view.</summary>
public abstract class ZodSkillMenu : ZodMenu, IZoneSkillsWidgetListener
{
    protected ZodSkillMenu() => ShowHeader = true;

    public string? ShowZoneType { get; private set; }

    public string? AdditionalData { get; private set; }

    [Inject] protected UISkillAdapter SkillAdapter { get; private set; } = null!;

    public virtual void SetData(string? showZoneType, string? additionalData) {
ShowZoneType = showZoneType;
AdditionalData = additionalData;
}

    public virtual void OnZoneSkillWidgetClicked() { }
}

/// <summary>The base of every room's menu.</summary>
public abstract class ZodSkillZoneMenu<T> : ZodSkillMenu where T : ZoneController
{
    /// <summary>Set before the menu shows.</summary>
    public T Zone { get; private set; } = null!;

    public virtual void SetZone(T zone)
    {
        Zone = zone;
        SetData(zone.Model.Template.ZoneType, zone.Model.Id);
    }
}
