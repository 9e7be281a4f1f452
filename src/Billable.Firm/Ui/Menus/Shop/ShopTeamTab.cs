/*
 * Draws one entry of a team list as a mark and a name on a coloured panel. SetData sets the text,
 * the mark and all the colours for both states, so the same tab can be filled again after a hire
 * and keeps nothing of its locked look.
 */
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
        _mark.Sprite = isAvailable ? "glyph_check" : "icon_lock";
        _mark.Color = isAvailable ? Theme.Positive : Theme.White;
        _name.Color = isAvailable ? Theme.Ink : Theme.Muted;
        _background.Color = isAvailable ? Theme.Named("shop_owned") : Theme.Cream;
    }
}
