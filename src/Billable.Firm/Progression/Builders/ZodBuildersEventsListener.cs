using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Progression.Builders;

/// <summary>Keeps the count of free builders on screen up to date. Bonus builders report here too.</summary>
public sealed class ZodBuildersEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnBuilderCreated()
    {
        RefreshCounter();
        _ui.RefreshMenus();
    }

    public void OnBuilderGoToWork() => RefreshCounter();

    public void OnBuilderGoToRest() => RefreshCounter();

    public void OnBuilderDestroy()
    {
        RefreshCounter();
        _ui.MainMenu.Refresh();
    }

    private void RefreshCounter() => _ui.Header.RefreshBuilders();
}
