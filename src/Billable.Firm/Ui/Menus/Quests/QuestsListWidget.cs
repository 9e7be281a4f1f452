/*
 * Fills a column with one card for each quest of the active group, and shows a notice in its place
 * when there is none. The base class spawns the cards from the template, with the quests and the
 * binding supplied by the two overrides at the end. SetData must come before the first Refresh,
 * since each card is handed the stored listener.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Modules.Quests;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>A card for each quest of the active group, or a line that says that there are none.</summary>
public sealed class QuestsListWidget : WidgetsDisplayer<QuestInfoWidget, QuestController>
{
    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    private Component _noQuests = null!;
    private IQuestInfoWidgetEventsListener _listener = null!;

    public static QuestsListWidget Build()
    {
        var cards = Column().Gap(Space.Tight);
        var list = new QuestsListWidget { WidgetTemplate = new Template(QuestInfoWidget.Build), WidgetParent = cards.Node };
        list._noQuests = Well(Icon("icon_trophy", IconSize.Large).AlignSelf(Align.Center), Body("UI_QUESTS_NONE").Centered());
        return Lines(cards, list._noQuests).As(list);
    }

    public void SetData(IQuestInfoWidgetEventsListener listener)
    {
        _listener = listener;
        Refresh();
    }

    public void Refresh()
    {
        SpawnWidgets();
        // Counted after the spawning, so the notice goes by the cards now in the list.
        _noQuests.Node.Active = Widgets.Count == 0;
    }

    public void Reveal()
    {
        foreach (var card in Widgets)
            card.Reveal();
    }

    /// <summary>
    /// No active group counts as an empty one, which brings up the notice.
    /// </summary>
    protected override IEnumerable<QuestController> GetDependantElements() => _quests.ActiveQuestGroup?.Quests.Values ?? [];

    protected override void SetDataToSpawnedWidget(QuestInfoWidget widget, QuestController quest) =>
        widget.SetData(quest, _listener);
}
