/*
 * Shows a fixed announcement with one button and leaves what follows a click to the injected
 * listener, as nothing here closes the popup.
 */
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;
using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Hud.Popups;

/// <summary>Tells a player with a save from the single-office days what is new.</summary>
public sealed class NewVersionZentor2Popup : ZodMenu
{
    [Inject] private readonly INewVersionZentor2PopupEventListener _listener = null!;

    public ButtonBase ContinueButton { get; set; } = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // ContinueButton is null until the layout has been built, so BuildLayout has to come
        // before this.
        Wire(ContinueButton, _listener.OnContinueButtonClicked);
    }
    /// <summary>
    /// The texts come from keys, so there is no method to set them.
    /// </summary>
    protected override void BuildLayout() => Popup(this,
        Header(null, Title("UI_POPUP_NEW_VERSION_TITLE")),
        Showcase(Icon("icon_scales", IconSize.Huge)),
        Body("UI_POPUP_NEW_VERSION_DESC").Centered(),
        ContinueButton = Button("NewVersionZentor2Popup_Continue", Theme.Confirm, ButtonText("UI_POPUP_CONTINUE"))
            .Width(Widths.Button));
}
