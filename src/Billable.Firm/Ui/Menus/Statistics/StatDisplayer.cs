using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>One figure: a tile with its icon, name and value, or the same without a tile where room is short.</summary>
public sealed class StatDisplayer : BaseWidget
{
    private const int UsualFigureLength = 7;

    /// <summary>The width of a letter of the title, beside one of the figure.</summary>
    private const float TitleLetter = 0.7f;

    private Image _icon = null!;
    private Label _title = null!;
    private Label _label = null!;
    private bool _isTile;

    /// <summary>Tiles of equal width, but for those whose figures or titles are long.</summary>
    public static WidgetList<StatDisplayer, StatModel> TileRow() => RowOf(BuildTile, Space.Tight);

    public static WidgetList<StatDisplayer, StatModel> CompactRow() => RowOf(BuildCompact, Space.Normal);

    public void SetStatProvider(StatModel stat)
    {
        _icon.Sprite = stat.IconName;
        _title.Text = stat.Title;
        _title.Node.Active = stat.Title != "";
        _label.Text = stat.Value;
        if (_isTile)
            this.Flex(Math.Max(Math.Max(_label.CharacterCount, UsualFigureLength), _title.CharacterCount * TitleLetter));
    }

    private static WidgetList<StatDisplayer, StatModel> RowOf(Func<Node> build, float gap) =>
        Row()
            .Gap(gap)
            .Named("Stats")
            .As(new WidgetList<StatDisplayer, StatModel>(build, static (figure, stat) => figure.SetStatProvider(stat)));

    private static Node BuildTile()
    {
        var stat = new StatDisplayer { _isTile = true };
        var figure = Row(stat._icon = Icon(size: IconSize.Tiny), stat._label = Number()).Gap(Space.Tight).Justified(Align.Center);
        return Well(stat._title = Caption().Centered().MaxLines(1), figure)
            .Gap(Space.None)
            .Padded(new Insets(Space.Tight, Space.Tight / 2))
            .Tinted(Theme.Cream)
            .Named("Stat")
            .Width(0)
            .Flex()
            .As(stat)
            .Node;
    }

    private static Node BuildCompact()
    {
        var stat = new StatDisplayer();
        var figure = Row(stat._icon = Icon(size: IconSize.Tiny), stat._label = Body().MaxLines(1)).Gap(Space.Tight / 2);
        return Lines(stat._title = Caption().MaxLines(1), figure).Named("Stat").As(stat).Node;
    }
}
