using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Rooms;

/// <summary>The base of the menus about something that skills can be cast on. It keeps the whole top bar in view.</summary>
public abstract class ZodSkillMenu : ZodMenu, IZoneSkillsWidgetListener
{
    protected ZodSkillMenu() => ShowHeader = true;

    public string? ShowZoneType { get; private set; }

    public string? AdditionalData { get; private set; }

    public virtual void SetData(string? showZoneType, string? additionalData)
    {
        ShowZoneType = showZoneType;
        AdditionalData = additionalData;
    }

    public virtual void OnZoneSkillWidgetClicked() { }
}
