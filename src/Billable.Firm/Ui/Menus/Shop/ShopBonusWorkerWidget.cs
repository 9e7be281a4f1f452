/*
 * Lists the offers for one type of bonus worker, with a pill that counts down the time already
 * hired. InitializeInternal makes a button for each offer, which can either buy the offer or use
 * an item already held. Both paths meet in Use, which takes the item from the inventory, and its
 * callback adds the hours to the worker, saves and redraws. TickInternal runs apart from this and
 * only keeps the countdown current.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Hires out the bonus workers of one type by the hour. Buying an offer brings an item, which is used at once.</summary>
public sealed class ShopBonusWorkerWidget(string bonusWorkerType) : ShopBaseWidget
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly UIBonusWorkersUseCases _workers = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly InventoryService _inventory = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    private readonly List<ShopInventoryButton> _buttons = [];
    private readonly StackLayout _list = Column().Gap(Space.Tight);
    private TimeLabel _timeLeft = null!;
    private Panel _timeGroup = null!;

    public static ShopBonusWorkerWidget Build(string bonusWorkerType, string textKey)
    {
        var time = Tag();
        var card = new ShopBonusWorkerWidget(bonusWorkerType) { _timeGroup = Pill(Theme.Info, time).Hidden() };
        // The label's format ignores the seconds it is given and asks the card, which words the
        // time through the workers' own formatter. The card must therefore exist before its label
        // does.
        card._timeLeft = time.As(new TimeLabel { Format = _ => card.DescribeTimeLeft() });
        return Card(
                Row(IconTile(Icon("icon_hourglass")), Lines(Heading($"{textKey}_TITLE"), Caption($"{textKey}_DESC")).Flex()),
                card._timeGroup,
                card._list
            )
            .As(card);
    }

    public override void Refresh() => _buttons.ForEach(button => button.Refresh());

    protected override void InitializeInternal()
    {
        // Each pass has its own button and offer, which the click handlers capture, so every
        // button keeps acting on its own offer.
        foreach (var offer in _design.GetIngamesForBonusWorkers(bonusWorkerType))
        {
            var button = ShopInventoryButton.Build($"ShopMenu_{offer.Id}");
            _list.Node.AddChild(button.Node);
            Wire(button.IngameButton, () => OnIngameButtonClicked(button.IngameButton, offer));
            Wire(button.UseButton, () => Use(offer));
            button.SetData(offer);
            _buttons.Add(button);
        }
    }

    protected override void DisposeInternal()
    {
        // The buttons were added by InitializeInternal and not by Build, so they are removed here.
        // Otherwise a second initialisation would list each offer twice.
        _buttons.ForEach(button => button.Node.Destroy());
        _buttons.Clear();
    }

    protected override void TickInternal(float deltaTime)
    {
        var seconds = _workers.GetBonusWorkerRemainingTime(bonusWorkerType);
        // At 0 the pill goes and the label is left as it was, since nobody sees it.
        _timeGroup.Node.Active = seconds > 0;
        if (seconds > 0)
            _timeLeft.Show(seconds);
    }

    private string DescribeTimeLeft() =>
        Texts.Format(
            "UI_SHOP_BONUS_WORKER_TIME_LEFT",
            TextSheets.Ui,
            _workers.GetBonusWorkerRemainingTimeFormatted(bonusWorkerType)
        );

    private void OnIngameButtonClicked(BuyButton button, VendrelInGameStaticModel offer)
    {
        // The price is checked before the purchase is started, so a player who is short is sent to
        // the shop's coins section instead.
        if (button.HasEnoughMoney(offer.Amount))
        {
            // The bought item is used as soon as the purchase reports success, which is why the
            // player needs no second tap.
            Shop.PurchaseInGame(new InGameData(offer.Id, ContextForMetrics.ToString()), _ => Use(offer), RefreshScreens);
            return;
        }

        UISystem.ShopMenuController.Show(eFocusTarget.COINS);
        SendGemsLackAnalytics(offer.Id);
    }

    /// <summary>
    /// Reports the gems held at that moment, so the shortfall can be seen against the offer's id.
    /// </summary>
    private void SendGemsLackAnalytics(string ingameId)
    {
        var gems = _currencies.GemsController.GetPremiumAmount();
        Analytics.SendEvent(new LackHardCoinEvent(LackHardCoinEvent.eLackHardCoinType.INGAME, ingameId, gems));
    }

    /// <summary>
    /// Reached from a purchase and from the use button. The header's gems are redrawn first, as a
    /// purchase has just changed them.
    /// </summary>
    private void Use(VendrelInGameStaticModel offer)
    {
        UISystem.Header.RefreshGems();
        // The offer has to name an item. One is used, and the hours are added only in the
        // callback.
        _inventory.UseItem(offer.Item!, 1, OnConsumeItemSuccess);
    }

    private void OnConsumeItemSuccess(string itemId)
    {
        var item = _design.GetItem(itemId)!;
        // An item without a type is looked up as an empty worker type. The game is saved only when
        // the worker has taken the time; if it refuses, the player sees an error and the log keeps
        // the amount and the type.
        if (_workers.TryAddBonusToWorker(item.Type ?? "", item.TimeAmount))
        {
            _game.SaveGame(false);
            RefreshScreens();
            return;
        }

        Shop.ShowErrorPopup();
        Log.Error($"#Bonus worker ingame error# Bonus of {item.TimeAmount} not applied over worker with ID {item.Type}");
    }

    /// <summary>
    /// Redraws the header and the open menus, and through them this card's buttons, whose prices
    /// and held items may have changed.
    /// </summary>
    private void RefreshScreens()
    {
        UISystem.Header.Refresh();
        UISystem.RefreshMenus();
    }
}
