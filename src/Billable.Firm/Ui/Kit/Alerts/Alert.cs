using System.Globalization;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Alerts;

/// <summary>A sign on a button that something can be done behind it.</summary>
public interface IAlert
{
    bool IsVisible { get; }

    void Initialize();

    void Dispose();

    void Refresh();

    void CleanAlerts();
}

/// <summary>A badge that shows its calculator's count, and hides when there is nothing to count.</summary>
public class Alert : Component, IAlert
{
    private const int LargestShown = 9;

    /// <summary>By default the alert's own node.</summary>
    public Node Badge
    {
        get => field ?? Node;
        set;
    }

    /// <summary>By default the first label in the badge.</summary>
    public Label? Label { get; set; }

    public bool IsVisible => Badge.Active;

    protected IAlertsCalculator? Calculator { get; private set; }

    public virtual void Initialize()
    {
        Label ??= Badge.Find<Label>(includeInactive: true);
        Calculator = Node.Find<IAlertsCalculator>(includeInactive: true);
        Calculator?.Initialize();
    }

    public virtual void Dispose() => Calculator = null;

    public virtual void Refresh()
    {
        var count = Calculator?.CalculateNumberOfAlerts() ?? 0;
        Badge.Active = count > 0;
        Label?.Text = count switch
        {
            <= 0 => "",
            <= LargestShown => count.ToString(CultureInfo.InvariantCulture),
            _ => $"+{LargestShown}",
        };
    }

    public void CleanAlerts()
    {
        if (Calculator is null)
            return;
        Calculator.CleanAlerts();
        Refresh();
    }
}
