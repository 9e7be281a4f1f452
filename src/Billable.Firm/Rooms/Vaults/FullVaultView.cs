using Billable.Engine.Tree;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Vaults;

/// <summary>The bubble over a vault that is full. It stands above the place of the upgrade arrow.</summary>
public sealed class FullVaultView : RoomMarker
{
    public static Node Build() =>
        new FullVaultView().Wearing(
            Lines(AlarmBubble(Tag("UI_VAULT_IS_FULL").Tinted(Theme.Ink)), Spacer().Height(IconSize.Large)),
            Overhead.AlarmUnitsPerMetre
        );
}

/// <inheritdoc/>
public sealed class FullVaultViewPool() : MarkerPool<FullVaultView>("FullVaultViews", new(FullVaultView.Build), initialSize: 1);
