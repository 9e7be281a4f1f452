/*
 * Sells permanent extra workers on cards that show a count, a two-column list of named places, and
 * either a buy button or a full-team tag. The base class does the layout in Lay and the filling in
 * Describe. The subclasses supply the current and maximum numbers and the names, which they read
 * from their adapters. Their static Build methods create the card with its pack id and hand it to
 * Lay with an icon and a text key.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Menus.Construction;
using Billable.Firm.Menus.Research;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Shop;

/// <summary>Sells one more worker for good, beside a list of those that the firm has and could have.</summary>
public abstract class ShopWorkersWidget : ShopInAppWidget
{
    private readonly Label _count = Number();
    private readonly GridLayout _list = Grid(2);
    /// <summary>
    /// The tabs spawned so far, at the index of their worker. Describe adds to the list but doesn't
    /// shorten it, so later calls reuse the tabs.
    /// </summary>
    private readonly List<ShopTeamTab> _tabs = [];
    private Panel _full = null!;

    protected abstract int Current { get; }

    protected abstract int Max { get; }

    /// <summary>
    /// Returns the card as its own type, so that the Build methods need no cast. The text key is a
    /// prefix: "UI_SHOP_BUILDERS" leads to UI_SHOP_BUILDERS_TITLE and UI_SHOP_BUILDERS_DESC.
    /// </summary>
    protected static T Lay<T>(T card, Sprite icon, string textKey) where T : ShopWorkersWidget => Card(
        Row(IconTile(Icon(icon)), Lines(Heading($"{textKey}_TITLE"), Caption($"{textKey}_DESC")).Flex()),
        card._list,
        Row(card._count.Flex(), card.BuildBuyButton().Width(Widths.Price), card._full = Pill(Theme.Positive, Tag("UI_SHOP_FULL_TEAM"))))
        .As(card);

    protected abstract string NameOf(int index);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        _count.Text = $"{Current.ToDotSeparated()} / {Max.ToDotSeparated()}";
        // Tops the list up to Max: with 2 tabs and a Max of 4 it adds two, and a second call adds
        // none.
        while (_tabs.Count < Max)
            _tabs.Add(_list.Node.AddChild(ShopTeamTab.Build().Node).Require<ShopTeamTab>());
        // With Current at 2 and Max at 4, tabs 0 and 1 are marked available, and tabs 2 and 3 are
        // not.
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].SetData(NameOf(i), isAvailable: i < Current);
        // The tag and the buy button are opposites, so exactly one of them is active; at 4 of 4 it
        // is the tag.
        _full.Node.Active = Current >= Max;
BuyButton.Node.Active = Current < Max;
    }
}

/// <summary>Sells a team of builders.</summary>
public sealed class ShopBuildersWidget : ShopWorkersWidget
{
    [Inject] private readonly UIBuildersAdapter _builders = null!;

    protected override int Current => _builders.GetCurrentBuilderTeams();

    protected override int Max => _builders.GetMaxBuilderTeams();

    /// <summary>
    /// The initializer sets the pack id first, so the card has it by the time Lay calls
    /// BuildBuyButton.
    /// </summary>
    public static ShopBuildersWidget Build(string packId) =>
        Lay(new ShopBuildersWidget { InAppStaticId = packId }, UIShopAdapter.GetBuildersIcon(), "UI_SHOP_BUILDERS");

    protected override string NameOf(int index) => _builders.GetBuilderTeamName(index);
}

/// <summary>Sells an investigator.</summary>
public sealed class ShopInvestigatorsWidget : ShopWorkersWidget
{
    [Inject] private readonly UIInvestigatorsAdapter _investigators = null!;

    protected override int Current => _investigators.GetCurrentInvestigators();

    protected override int Max => _investigators.GetMaxInvestigators();

    public static ShopInvestigatorsWidget Build(string packId) =>
        Lay(new ShopInvestigatorsWidget { InAppStaticId = packId }, "icon_investigator", "UI_SHOP_INVESTIGATORS");

    protected override string NameOf(int index) => _investigators.GetInvestigatorName(index);
}
