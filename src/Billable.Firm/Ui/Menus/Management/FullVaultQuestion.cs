using Billable.Engine.Localisation;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>Asks before the player takes money that does not fit into the vault, since the rest would be lost.</summary>
public sealed class FullVaultQuestion(OwedMoney owed, ITutorialsService tutorials, ZodUISystem ui, Localizer texts)
{
    /// <param name="take">Runs at once if all of the money fits, and otherwise only if the player insists.</param>
    /// <param name="price">What the player pays for it, which makes room.</param>
    public void Ask(double money, Action take, double price = 0)
    {
        // A lesson lets only the button be pressed that it points at.
        if (money <= owed.GetRoom(price) || tutorials.IsAnyTutorialRunning)
        {
            take();
            return;
        }

        // A button that is held down asks more than once.
        var popup = ui.BinaryChoicePopupController;
        if (popup.IsOpen)
            return;

        popup.ShowMenu(
            texts.Get("UI_VAULT_ROOM_TITLE", TextSheets.Ui),
            () => Describe(money, owed.GetRoom(price)),
            texts.Get("UI_VAULT_ROOM_WAIT", TextSheets.Ui),
            texts.Get("UI_VAULT_ROOM_TAKE", TextSheets.Ui),
            onRejectCallback: null,
            take,
            iconSprite: "icon_vault"
        );
    }

    private string Describe(double money, double room)
    {
        var key =
            money <= room ? "UI_VAULT_ROOM_NOW"
            : room < 1 ? "UI_VAULT_ROOM_NONE"
            : "UI_VAULT_ROOM_LACKING";
        return texts.Format(key, TextSheets.Ui, money.ToShortUnitWithUnits(texts), Math.Floor(room).ToNoDecimalsNoUnit(texts));
    }
}
