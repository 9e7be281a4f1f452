/*
 * Shows the profits manager's portrait and bonus beside either a shop button or a badge that says
 * he is hired. Refresh chooses between the two from the number of unlocked managers of that type,
 * so after it just one of them is active. VideoMultiplierMenu calls it as part of its own Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>Points to the shop's profits manager, or says that the firm has one.</summary>
public sealed class ProfitsManagerOfferWidget : BaseWidget
{
    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly IManagerMultipliersService _multipliers = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _bonus = null!;
    private ShopButton _offer = null!;
    private Component _hired = null!;

    public static ProfitsManagerOfferWidget Build()
    {
        var widget = new ProfitsManagerOfferWidget();
        var action = Row(
            widget._offer = Button(
                new ShopButton(eFocusTarget.FAMILY) { ClosesMenu = true },
                "VideoMultiplierMenu_Shop",
                Theme.Confirm,
                ButtonText("UI_PROFIT_BOOST_MEET")
            ),
            widget._hired = Pill(Theme.Navy, Tag("UI_PROFIT_BOOST_HIRED"))
        );
        return ListRow(Portrait(Icon("family_manager_profits"), IconSize.Large), widget._bonus = Body(), action).As(widget);
    }

    public void Refresh()
    {
        // A single unlocked manager is enough to replace the button with the badge.
        var isHired = _managers.GetUnlockedManagerCountByType(ManagersService.PROFITS_TYPE) > 0;
        _hired.Node.Active = isHired;
        _offer.Node.Active = !isHired;
        // This uses the maximum percentage, while the widget on the main screen shows the total
        // one, so the two numbers can differ.
        _bonus.Text = _texts.Format("UI_PROFITS_MANAGER_DESC", TextSheets.Ui, _multipliers.GetMaxProfitsPercent());
    }

    /// <summary>
    /// The menu passes only this widget to Own, so the button's set-up and disposal have to go
    /// through here.
    /// </summary>
    protected override void InitializeInternal() => _offer.Initialize();

    protected override void DisposeInternal() => _offer.Dispose();
}
