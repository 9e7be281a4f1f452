using Billable.Engine.Graphics;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>Gives a box and its documents the colour of their storage room.</summary>
internal static class SuppliesColors
{
    public static Palette Of(string documentId) => new(Theme.Named($"document_{documentId.ToLowerInvariant()}"));
}
