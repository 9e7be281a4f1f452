using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>The building's next quests, over the long-term goal of the whole firm.</summary>
public sealed class QuestsMenu : ZodMenu
{
    public const string OpenedCounter = "QUESTS_MENU_OPENED";

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    private QuestsListWidget _list = null!;
    private PendingTaskWidget _pendingTask = null!;

    public QuestsMenu() => ShowHeader = true;

    public void SetData(IQuestInfoWidgetEventsListener listener)
    {
        _list.SetData(listener);
        _pendingTask.SetExpandedOnEnable();
    }

    public void Refresh()
    {
        _list.Refresh();
        if (IsVisible)
            _list.Reveal();
    }

    /// <summary>Leaves the first visit to the tutorial, which a claim would talk over.</summary>
    public void RefreshPendingTask()
    {
        if (IsVisible && _statistics.GetInt(OpenedCounter) > 0)
            _pendingTask.Refresh();
    }

    protected override void BuildLayout() =>
        Popup(
                this,
                Header(Icon("icon_clipboard"), Title("UI_QUESTS_TITLE"), Subtitle("UI_QUESTS_DESC")),
                Scroll(
                    Column(_list = QuestsListWidget.Build(), _pendingTask = PendingTaskWidget.Build())
                        .Padded(new Insets(0, Space.Tight))
                )
            )
            .Widened(Widths.Popup + Widths.Bubble);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_list);
        Own(_pendingTask);
    }

    protected override void PostShow()
    {
        base.PostShow();
        _list.Reveal();
    }

    protected override void PostHide()
    {
        base.PostHide();
        if (_statistics.GetInt(OpenedCounter) <= 0)
            _statistics.SetInt(OpenedCounter, 1);
    }
}
