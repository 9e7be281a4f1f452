namespace Billable.Firm.Ui.Stack;

/// <summary>What the menu stack asks of the top bar.</summary>
public interface ITopBar
{
    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    void Show(HeaderCounters counters);

    void Hide();

    void HideMoneyChangedTab();

    void ChangeSortingOrder(int order);
}
