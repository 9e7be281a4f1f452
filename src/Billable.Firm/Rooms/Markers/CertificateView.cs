/*
 * Draws an office's tier as a Roman numeral beside a row of stars. Build makes the plaque once and
 * leaves it hidden; the improvement controller then calls Refresh whenever something it shows may
 * have changed.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>The plaque on an office's wall: its tier, and a star for each prize mark reached.</summary>
public sealed class CertificateView : RoomMarker
{
    private const float UnitsPerMetre = 100;

    private readonly List<Image> _stars = [];
    private Label _tier = null!;
    private StackLayout _starRow = null!;

    public static Node Build()
    {
        var view = new CertificateView();
        var medal = Pill(Theme.Gold, view._tier = Heading());
        var plaque = Pill(Theme.Paper, medal, view._starRow = Row().Gap(0))
            .Padded(new Insets(Space.Tight / 2, Space.Tight / 2, Space.Normal, Space.Tight / 2));
        plaque.Shape = Shapes.Tile with { Border = 6, BorderColor = Theme.Gold };
        var node = view.Wearing(plaque, UnitsPerMetre);
        // Starts inactive, so whoever places the plaque must activate it.
        node.Active = false;
        // On the wall, so behind every bubble.
        node.Find<Canvas>(includeInactive: true)!.SortingOrder--;
        return node;
    }

    public void Refresh(ZodZoneImprovementSubController improvements)
    {
        var marks = improvements.GetProgressPrizes();
        _tier.Text = (improvements.TierIndex + 1).ToRoman();
        // Stars are only added, never removed; a tier with fewer marks hides the surplus below.
        while (_stars.Count < marks.Length)
            _stars.Add(Icon("icon_star", IconSize.Tiny).Do(star => _starRow.With(star)));
        foreach (var (index, star) in _stars.Index())
        {
            star.Node.Active = index < marks.Length;
            // A mark counts as reached at equality: with marks 0.3, 0.6 and 1 and progress 0.6,
            // two stars are gold and the third is grey.
            star.Grey = star.Node.Active && improvements.Progress < marks[index];
        }
    }
}
