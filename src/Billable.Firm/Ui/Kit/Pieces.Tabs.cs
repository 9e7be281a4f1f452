using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Tabs;

namespace Billable.Firm.Ui.Kit;

public static partial class Pieces
{
    /// <summary>
    /// A bar of tabs over as many pages. It takes all the height its menu can give, so the menu stays still between pages.
    /// </summary>
    public static TabSubMenusController Tabbed(ZodTabButtonsGroup bar, params SubMenu[] pages)
    {
        for (var i = 0; i < pages.Length; i++)
            pages[i].Filling().Node.Active = i == 0;
        return Column(bar, Layer(pages).Named("Pages").Tall())
            .Named("Tabs")
            .Flex()
            .As(new TabSubMenusController { TabButtonsGroup = bar, SubMenus = pages });
    }

    public static ZodTabButtonsGroup TabBar(params ReadOnlySpan<Component?> tabs) =>
        Surface("TabBar", Theme.Sand, new PanelShape(36), Split(tabs).Gap(Space.None).Padded(Space.Tight / 2))
            .As(new ZodTabButtonsGroup());

    public static FolderTabButton Tab(string name, Label label, Image? icon = null) =>
        Tab(new FolderTabButton(), name, label, icon);

    /// <summary>The same look for a tab of another class. Its label should be a <see cref="ButtonText"/>.</summary>
    public static T Tab<T>(T tab, string name, Label label, Image? icon = null)
        where T : FolderTabButton
    {
        label.FontSize = 38;
        label.Color = Theme.Muted;
        tab.Label = label;
        tab.SelectedLook = new FolderTabButton.Look(Theme.White, Theme.Navy, Height: 0, TextOffset: 0);
        tab.UnselectedLook = new FolderTabButton.Look(Theme.Muted, Theme.Sand, Height: 0, TextOffset: 0);
        var row = Row(icon?.Sized(IconSize.Small), label)
            .Gap(Space.Tight)
            .Justified(Align.Center)
            .Padded(new Insets(Space.Tight, 0));
        return Tappable(tab, name, Surface(name, Theme.Sand, new PanelShape(30), row).Height(IconSize.Normal));
    }

    /// <summary>Lays a page out as a column.</summary>
    public static T Page<T>(T page, params ReadOnlySpan<Component?> children)
        where T : SubMenu => Column(children).Named(typeof(T).Name).As(page);
}
