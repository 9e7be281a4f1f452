using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Stats;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Construction;

/// <summary>One figure of a room: its name over its icon and value, so that four fit side by side.</summary>
public sealed class StatDisplayer : Component
{
    private Image _icon = null!;
    private Label _title = null!;
    private Label _value = null!;

    public static StatDisplayer Build()
    {
        var tile = new StatDisplayer();
        var figure = Row(tile._icon = Icon(size: IconSize.Tiny), tile._value = Number()).Gap(Space.Tight).Justified(Align.Center);
        return Well(tile._title = Caption().Centered().MaxLines(1), figure).Gap(Space.None).Padded(new Insets(Space.Tight, Space.Tight / 2)).As(tile);
    }

    public void SetStatProvider(StatModel stat)
    {
        (_icon.Sprite, _title.Text, _value.Text) = (stat.IconName, stat.Title, stat.Value);
        _title.Node.Active = stat.Title.Length > 0;
    }
}
