/*
 * Shows what a set of managers brings, as a heading over one row for each manager type. Build
 * creates the heading, the row list and the background; SetData then chooses between a lone no-ads
 * manager, described in the heading with no rows, and the given title over grouped rows. Row
 * colours have to be set after SetData, because filling a row turns its icon white again.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>What a pack's managers bring: a line for each type, under a title if there is one.</summary>
public sealed class ShopPackManagersDataWidget : BaseWidget
{
    [Inject]
    private readonly UIManagersAdapter _adapter = null!;

    private readonly Image _noAdsIcon = Icon("icon_no_videos", IconSize.Small);
    private readonly Label _title = Caption().Tinted(Theme.Ink);
    private Component _heading = null!;
    private Panel _background = null!;
    private WidgetList<ShopManagerPropertyTab, IGrouping<string, ZodManagerStaticModel>> _rows = null!;

    public static ShopPackManagersDataWidget Build()
    {
        var widget = new ShopPackManagersDataWidget();
        widget._heading = Row(widget._noAdsIcon, widget._title.Flex()).Gap(Space.Tight);
        widget._rows = Column()
            .Gap(Space.Tight)
            .As(
                new WidgetList<ShopManagerPropertyTab, IGrouping<string, ZodManagerStaticModel>>(
                    static () => ShopManagerPropertyTab.Build().Node,
                    static (row, managers) => row.SetData(managers, managers.Key)
                )
            );
        // The background starts out clear, so the panel shows no colour until SetBackgroundColor
        // gives it one.
        widget._background = Well(widget._heading, widget._rows).Gap(Space.Tight).Padded(0).Tinted(Rgba.Clear);
        return widget._background.As(widget);
    }

    /// <summary>When the only manager is the one who spares the player videos, what he does takes the title's place.</summary>
    public void SetData(IReadOnlyList<ZodManagerStaticModel> managers, string title)
    {
        // Matches a list of exactly one manager with this id. In a longer list the same manager is
        // grouped by type like the rest.
        var isNoAds = managers is [{ Id: ManagersService.NO_ADS_TYPE }];
        _noAdsIcon.Node.Active = isNoAds;
        _title.Text = isNoAds ? _adapter.GetManagerDescription(managers[0]) : title;
        _heading.Node.Active = _title.Text.Length > 0;
        // Three managers of two types make two rows, and the row for the pair gets the total
        // description of both.
        _rows.Show(isNoAds ? [] : managers.GroupBy(manager => manager.Type));
        // Read after Show, so that the count is that of the new rows and an empty list takes its
        // node away.
        _rows.Node.Active = _rows.Widgets.Count > 0;
    }

    public void SetBackgroundColor(Rgba color) => _background.Color = color;

    public void SetPropertyTabIconColor(Rgba color)
    {
        foreach (var row in _rows.Widgets)
            row.SetIconColor(color);
    }

    public void SetPropertyTabIconColorAsTitle() => SetPropertyTabIconColor(_title.Color);

    protected override void InitializeInternal() => Own(_rows);
}
