using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>The building's next quests, over the long-term goal of the whole firm.</summary>
public sealed class QuestsMenu : ZodMenu
{
    public const string OpenedCounter = "QUESTS_MENU_OPENED";

    private const float LookInterval = 1;

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    [Inject]
    private readonly InputState _input = null!;

    private QuestsListWidget _list = null!;
    private PendingTaskWidget _pendingTask = null!;
    private float _sinceLooked;

    public QuestsMenu() => ShowHeader = true;

    public void SetData(IQuestInfoWidgetEventsListener listener)
    {
        _list.SetData(listener);
        _pendingTask.SetExpandedOnEnable();
    }

    public override void Refresh()
    {
        _list.Refresh();
        if (IsVisible)
            _list.Reveal();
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
        _sinceLooked = 0;
    }

    // Fees come in while the menu is open, and one goal may follow another. A lesson is not talked over, and the wait for a
    // goal's prize does not come over a button that is being pressed.
    protected override void TickInternal(float deltaTime)
    {
        _sinceLooked += deltaTime;
        if (_sinceLooked < LookInterval || !HasFocus || _tutorialGate.IsAnyTutorialRunning || _input.PointerHeld)
            return;
        _sinceLooked = 0;
        _pendingTask.Refresh();
    }

    protected override void PostHide()
    {
        base.PostHide();
        if (_statistics.GetInt(OpenedCounter) <= 0)
            _statistics.SetInt(OpenedCounter, 1);
    }
}
