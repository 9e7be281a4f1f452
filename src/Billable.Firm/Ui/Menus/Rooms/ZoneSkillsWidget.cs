using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Menus.Rooms;

/// <summary>Hears a <see cref="ZoneSkillsWidget"/>.</summary>
public interface IZoneSkillsWidgetListener
{
    void OnZoneSkillWidgetClicked();
}

/// <summary>A button for the skills of a room. The game does not use it.</summary>
public sealed class ZoneSkillsWidget(ButtonBase button) : BaseWidget
{
    private IZoneSkillsWidgetListener? _listener;

    public void SetListener(IZoneSkillsWidgetListener listener) => _listener = listener;

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    protected override void InitializeInternal() => Wire(button, () => _listener?.OnZoneSkillWidgetClicked());

    protected override void DisposeInternal() => _listener = null;
}
