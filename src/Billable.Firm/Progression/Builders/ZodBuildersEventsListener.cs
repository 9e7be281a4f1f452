namespace Billable.Firm.Progression.Builders;

/// <summary>Keeps the count of free builders on screen up to date. Bonus builders report here too.</summary>
public sealed class ZodBuildersEventsListener
{
    public void OnBuilderCreated()
    {
        RefreshCounter();
        // TODO: the shop menu refreshes here, once there is one.
    }

    public void OnBuilderGoToWork() => RefreshCounter();

    public void OnBuilderGoToRest() => RefreshCounter();

    public void OnBuilderDestroy()
    {
        RefreshCounter();
        // TODO(ui): ZodMainMenu.Refresh();
    }

    private void RefreshCounter()
    {
        // TODO(ui): ZodHeader.RefreshBuilders();
    }
}
