using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>One builder team or investigator, ticked if the firm has them and locked if not.</summary>
public sealed class ShopTeamTab : Component
{
    private readonly Label _name = Caption();
    private readonly Image _mark = Icon(size: IconSize.Tiny);
    private Panel _background = null!;

    public static ShopTeamTab Build()
    {
        var tab = new ShopTeamTab();
        return (tab._background = Well(Row(tab._mark, tab._name.Flex()).Gap(Space.Tight)).Padded(Space.Tight)).As(tab);
    }

    public void SetData(string name, bool isAvailable)
    {
        _name.Text = name;
        (_mark.Sprite, _mark.Color, _name.Color, _background.Color) = isAvailable
            ? (new Sprite("glyph_check"), Theme.Positive, Theme.Ink, Theme.Named("shop_owned"))
            : (new Sprite("icon_lock"), Theme.White, Theme.Muted, Theme.Cream);
    }
}
