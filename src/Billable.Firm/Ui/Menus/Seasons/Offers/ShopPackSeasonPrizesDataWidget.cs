/*
 * Shows a short row of prize icons on a tinted card. Build wraps the tab list in the card and
 * keeps the panel so that it can be recoloured later. SetData reduces the prizes to distinct icons
 * and hands them to the list, which makes tabs through ShopPrizePropertyTab.Build and fills them
 * through SetDataShort.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>A row of the prizes that the season still holds, each kind once.</summary>
public sealed class ShopPackSeasonPrizesDataWidget : BaseWidget
{
    /// <summary>
    /// Counts icons after duplicates are dropped, not prizes.
    /// </summary>
    private const int MostPrizes = 7;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly WidgetList<ShopPrizePropertyTab, SeasonPrizeModel> _tabs = Row()
        .Justified(Align.Center)
        .As(
            new WidgetList<ShopPrizePropertyTab, SeasonPrizeModel>(
                ShopPrizePropertyTab.Build,
                (tab, prize) => tab.SetDataShort(prize)
            )
        );

    private Panel _background = null!;

    public static ShopPackSeasonPrizesDataWidget Build()
    {
        var widget = new ShopPackSeasonPrizesDataWidget();
        widget._background = Card(Caption("UI_SEASON_OFFER_PRIZES").Tinted(Theme.Ink).Centered(), widget._tabs);
        return widget._background.Gap(Space.Tight).As(widget);
    }

    /// <summary>
    /// Prizes with equal step icons count as one kind, and the first of them is kept. Nine prizes
    /// with eight different icons therefore give seven tabs. The sequence is read out at once, so a
    /// lazy filter from the caller is evaluated here.
    /// </summary>
    public void SetData(IEnumerable<SeasonPrizeModel> prizes) =>
        _tabs.Show([.. prizes.DistinctBy(_season.GetPrizeStepIcon).Take(MostPrizes)]);

    public void SetBackgroundColor(Rgba color) => _background.Color = color;

    protected override void InitializeInternal() => Own(_tabs);
}

/// <summary>One prize of that row, as its icon.</summary>
public sealed class ShopPrizePropertyTab : BaseWidget
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image _icon = Icon();

    /// <summary>
    /// Returns the node, not the tab, since this is the factory that the widget list is given.
    /// </summary>
    public static Node Build()
    {
        var tab = new ShopPrizePropertyTab();
        return tab._icon.As(tab).Node;
    }

    public void SetDataShort(SeasonPrizeModel prize) => _icon.Sprite = _season.GetPrizeStepIcon(prize);
}
