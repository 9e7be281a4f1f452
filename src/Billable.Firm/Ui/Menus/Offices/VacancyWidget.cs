/*
 * Draws the card that warns of an office without a lawyer, and sends its button to the controller
 * that opens the lawyer menu. It keeps no office of its own, so the page must pass one at each
 * Refresh.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>Says that an office has no lawyer, with the way to one. Hidden while it has.</summary>
public sealed class VacancyWidget : BaseWidget
{
    [Inject]
    private readonly OfficeRoomMenuController _controller = null!;

    private ZodButtonBase _assign = null!;

    public static VacancyWidget Build()
    {
        var widget = new VacancyWidget();
        var card = ListRow(
            AlarmTile(Icon("icon_vacancy", IconSize.Small)),
            Lines(Heading("UI_LAWYER_NONE_TITLE"), Caption("UI_LAWYER_NONE_DESC")),
            widget._assign = Button("OfficeRoomMenu_Assign", Theme.Confirm, ButtonText("UI_LAWYER_ASSIGN"))
        );
        card.Shape = card.Shape with { BorderColor = Theme.Alert };
        // Starts hidden, so nothing is claimed about an office before the first Refresh.
        return card.Padded(Space.Tight).Named("Vacancy").Hidden().As(widget);
    }

    /// <summary>
    /// The pattern fails on a null office as well as on one with a lawyer, so both hide the card.
    /// </summary>
    public void Refresh(OfficeRoomController? office) => Node.Active = office is { Lawyer: null };

    protected override void InitializeInternal() => Wire(_assign, _controller.OnAssignClicked);
}
