/*
 * Fills a small pill with the picture and number of a lawyer's office, both of which come from
 * UILawyerAdapter. SetData can be called again whenever the office may have changed.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>The badge of the office that a lawyer works in; hidden while they have none.</summary>
public sealed class LawyerAssignedRoomWidget : Component
{
    private Image _roomImage = null!;
    private Label _roomIndex = null!;

    public static LawyerAssignedRoomWidget Build()
    {
        var badge = new LawyerAssignedRoomWidget();
        return Pill(
                Theme.Sky,
                badge._roomImage = Icon(size: IconSize.Tiny),
                Caption("UI_LAWYER_OFFICE").MaxLines(1),
                badge._roomIndex = Tag().Tinted(Theme.Ink)
            )
            .As(badge);
    }

    public void SetData(LawyerController lawyer)
    {
        // Visibility is settled first, because the image and index below are asked for only when
        // there is an office. A hidden badge keeps its old contents until the next office
        // overwrites them.
        Node.Active = lawyer.Office is not null;
        if (!Node.Active)
            return;
        _roomImage.Sprite = UILawyerAdapter.GetAssignedRoomImage(lawyer);
        _roomIndex.Text = $"#{UILawyerAdapter.GetAssignedRoomIndex(lawyer)}";
    }
}
