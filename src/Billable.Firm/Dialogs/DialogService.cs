namespace Billable.Firm.Dialogs;

/// <summary>Shows what characters say.</summary>
public interface IDialogService
{
    bool IsVisible { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);
}

/// <inheritdoc/>
// TODO: the dialog popup and its script runner. Until then no dialog shows.
public sealed class DialogService : IDialogService
{
    public bool IsVisible => false;

    public void Initialize() { }

    public void Dispose() { }

    public void Tick(float deltaTime) { }
}
