/*
 * Holds the shared card for buying workers: a count, a grid of tabs, and a buy button that gives
 * way to a full-team pill. Subclasses supply the totals, and the name and hired state for each
 * index, which Describe reads afresh whenever a shown card is refreshed.
 */
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Sells one more worker for good, beside a list of those that the firm has and could have.</summary>
public abstract class ShopWorkersWidget : ShopInAppWidget
{
    private readonly Label _count = Number();
    private readonly GridLayout _list = Grid(2);
    private readonly List<ShopTeamTab> _tabs = [];
    private Panel _full = null!;

    protected abstract int Current { get; }

    protected abstract int Max { get; }

    protected static T Lay<T>(T card, Sprite icon, string textKey)
        where T : ShopWorkersWidget =>
        Card(
                Row(IconTile(Icon(icon)), Lines(Heading($"{textKey}_TITLE"), Caption($"{textKey}_DESC")).Flex()),
                card._list.Flex(),
                Row(
                    Lines(Caption("UI_SHOP_TEAMS_OWNED"), card._count).Flex(),
                    card.BuildBuyButton().Width(Widths.Price),
                    card._full = Pill(Theme.Positive, Tag("UI_SHOP_FULL_TEAM"))
                )
            )
            .As(card);

    protected abstract string NameOf(int index);

    protected abstract bool IsHired(int index);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        _count.Text = $"{Current.ToDotSeparated()} / {Max.ToDotSeparated()}";
        RefreshTeamTabs();
        // The two tests are opposites, so one of pill and button shows: the button at 2 of 3, the
        // pill at 3 of 3.
        _full.Node.Active = Current >= Max;
        BuyButton.Node.Active = Current < Max;
    }

    private void RefreshTeamTabs()
    {
        // Adds only the tabs still missing and reuses the earlier ones: with 2 present and Max at
        // 4, it builds 2 more.
        while (_tabs.Count < Max)
            _tabs.Add(_list.Node.AddChild(ShopTeamTab.Build().Node).Require<ShopTeamTab>());
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].SetData(NameOf(i), IsHired(i));
    }
}
