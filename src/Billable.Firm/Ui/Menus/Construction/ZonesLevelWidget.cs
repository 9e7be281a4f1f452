/*
 * Writes a room's level, an arrow and the level after it in one row. The labels are filled only by
 * Refresh, which SetData also calls, so a risen level or a changed OnlyNumber shows at the next
 * Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room's level and the one that follows it; at the top, the level alone.</summary>
public sealed class ZonesLevelWidget : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    private Label _level = null!;
    private Label _next = null!;
    private Image _arrow = null!;
    private ZoneController? _zone;

    /// <summary>Writes "3" for "Level 3".</summary>
    public bool OnlyNumber { get; set; }

    public static ZonesLevelWidget Build()
    {
        var widget = new ZonesLevelWidget();
        return Row(
                widget._level = Heading(),
                widget._arrow = Icon("glyph_next", Space.Wide).Tinted(Theme.Muted),
                widget._next = Heading().Tinted(Theme.Positive)
            )
            .Gap(Space.Tight)
            .Named("Level")
            .As(widget);
    }

    public void SetData(ZoneController zone)
    {
        _zone = zone;
        Refresh();
    }

    public void Refresh()
    {
        // Fails for a missing room and for a room without a model; the labels then keep what they
        // had.
        if (_zone is not { Model.Level: var level })
            return;
        _level.Text = OnlyNumber ? level.ToDotSeparated() : _texts.Format("UI_LEVEL_X", TextSheets.Ui, level);
        // Level 4 gives "5" here, a bare number even when the first label spells out the level. At
        // the top level the text is still written, but the label and the arrow are switched off
        // below.
        _next.Text = (level + 1).ToDotSeparated();
        var hasNextLevel = !_zone.IsAtMaxLevel;
        _arrow.Node.Active = hasNextLevel;
        _next.Node.Active = hasNextLevel;
    }
}
