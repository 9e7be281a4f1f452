using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Hud.Popups;

/// <summary>Tells a player with a save from the single-office days what is new.</summary>
public sealed partial class NewVersionZentor2Popup : ZodMenu
{
    [Inject] private readonly INewVersionZentor2PopupEventListener _listener = null!;

    public ButtonBase ContinueButton { get; set; } = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(ContinueButton, _listener.OnContinueButtonClicked);
    }
}
