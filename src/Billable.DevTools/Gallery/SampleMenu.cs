/*
 * Fills a menu through the layout delegate, then finds the buttons it left in the tree and gives
 * them behaviour by node name and type. The tree must be built before InitializeInternal searches
 * it. Every wired button reports to OnClicked, which logs, toggles the shared tooltip and counts
 * repeats.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;

namespace Billable.DevTools.Gallery;

/// <summary>Brings one of the <see cref="SampleLayouts"/> to life. Its buttons log their clicks.</summary>
internal sealed class SampleMenu(Action<ZodMenu> layout) : ZodMenu
{
    private const int RepeatsBeforePopup = 10;

    private readonly VendrelInfoWidget _tooltip = Pieces.Tooltip();
    private int _repeats;

    protected override void BuildLayout()
    {
        layout(this);
        this.With(_tooltip);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Inactive buttons are searched too, so those on hidden tabs are wired as well; tab
        // buttons and the alternative close button are left out.
        var buttons = Node.FindAll<ButtonBase>(includeInactive: true)
            .Where(button => button is not ZodTabButton && button != CloseButtonAlt);
        foreach (var button in buttons.ToList())
        {
            Wire(button, () => OnClicked(button));
            // The match is on the end of the name and heeds case: "BuyOff" is disabled, "Offer"
            // stays enabled.
            button.Interactable = !button.Node.Name.EndsWith("Off", StringComparison.Ordinal);
            (button as ToggleButton)?.UpdateSwitch(button.Node.Name != "Muted", immediateSwitch: true);
        }

        if (Node.Find<TabSubMenusController>(includeInactive: true) is { } tabs)
            Own(tabs);
        Own(_tooltip);
    }

    protected override void PreShow()
    {
        base.PreShow();
        Node.Find<PaginationScroll>(includeInactive: true)?.Refresh();
    }

    private void OnClicked(ButtonBase button)
    {
        Log.Info($"Gallery: {button.Node.Name} clicked.");
        if (button.Node.Name == "Explain")
            _tooltip.Toggle("Clicks, coins and the odd objection.", button.Node.Rect());
        if (button is not ButtonRepeatable)
            return;

        _repeats++;
        // The count is shared by the menu's repeatable buttons, so clicks 10, 20 and 30 open the
        // popup whichever of them was pressed.
        if (_repeats % RepeatsBeforePopup == 0)
            UISystem.NotEnoughGemsPopupController.ShowMenu();
    }
}
