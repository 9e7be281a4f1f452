namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Plays a season's closing dialog once nothing else is on screen.</summary>
public interface ISeasonEndDialogService
{
    void TryShowEndDialog();
}

/// <inheritdoc/>
// TODO: keep the dialogs of ended seasons and play them.
public sealed class ZodSeasonEndDialogService : ISeasonEndDialogService
{
    public void EnableEndDialogDisplay() { }

    public void TryShowEndDialog() { }
}
