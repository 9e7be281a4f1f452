using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A section of the shop: a heading that scrolls it to the top, over its cards. It hides when they all do.</summary>
public sealed class ShopTabBaseContent : BaseWidget
{
    private ShopBaseWidget[] _shopWidgets = [];

    public ButtonBase ContentButton { get; private set; } = null!;

    public static ShopTabBaseContent Build(eFocusTarget target, Component cards)
    {
        var heading = Section(Heading($"UI_SHOP_SECTION_{target}")).As(new Panel { Color = Rgba.Clear });
        var section = new ShopTabBaseContent
        {
            ContentButton = heading.As(new ZodButtonBase { AnimateOnClick = false }).Named($"ShopMenu_Section_{target}"),
            _shopWidgets = [.. cards.Node.FindAll<ShopBaseWidget>(includeInactive: true)],
        };
        return Column(heading, cards).Named($"ShopSection_{target}").As(section);
    }

    public void Refresh()
    {
        foreach (var widget in _shopWidgets)
            widget.Refresh();
        Node.Active = Array.Exists(_shopWidgets, widget => widget.Node.Active);
    }

    /// <summary>The first card, if none has this name.</summary>
    public ShopBaseWidget GetChildWidgetByName(string name) =>
        Array.Find(_shopWidgets, widget => widget.Node.Name == name) ?? _shopWidgets[0];

    protected override void InitializeInternal() => Array.ForEach(_shopWidgets, Own);
}
