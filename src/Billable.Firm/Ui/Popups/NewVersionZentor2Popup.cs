/*
 * Announces the new version with fixed texts and one button, which the listening controller
 * answers by hiding the popup. Nothing has to be supplied before it is shown, as the layout names
 * its text keys itself.
 */
using Billable.Engine.Injection;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>Tells a player with a save from the single-office days what is new.</summary>
public sealed class NewVersionZentor2Popup : ZodMenu
{
    [Inject]
    private readonly INewVersionZentor2PopupEventListener _listener = null!;

    private ButtonBase _continue = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Wired after the base class has initialised, and only possible once BuildLayout has
        // assigned the button.
        Wire(_continue, _listener.OnContinueButtonClicked);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(null, Title("UI_POPUP_NEW_VERSION_TITLE")),
            Showcase(Icon("icon_scales", IconSize.Huge)),
            Body("UI_POPUP_NEW_VERSION_DESC").Centered(),
            _continue = Button("NewVersionZentor2Popup_Continue", Theme.Confirm, ButtonText("UI_POPUP_CONTINUE"))
                .Width(Widths.Button)
        );
}
