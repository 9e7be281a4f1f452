/*
 * Lists a card for each kind of staff in a scrolling popup, with a closing note kept below the
 * cards. Refresh spawns the cards from the kinds that the adapter names, and has to run before a
 * card can be found or scrolled to. Hiding the menu takes the cards away again, so each opening
 * needs a new Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Staff;

/// <summary>Hiring and firing: one card for each kind of staff that the building has a station for.</summary>
public sealed class EmployeesMenu : ZodMenu
{
    private const float ScrollTime = 0.3f;

    private ScrollView _scroll = null!;
    private Panel _more = null!;
    private EmployeesListWidget _list = null!;

    public override void Refresh()
    {
        _list.SpawnWidgets();
        // Done after spawning, since the note shares its container with the cards and would
        // otherwise stand before newly added ones.
        _more.Node.SiblingIndex = int.MaxValue;
    }

    /// <summary>
    /// Null when no card of that kind is spawned.
    /// </summary>
    public EmployeeHireWidget? GetHireWidget(string type) => _list.Widgets.FirstOrDefault(card => card.EmployeeType == type);

    /// <summary>
    /// Without a card the answer is an empty sequence, so a caller can still chain on it.
    /// </summary>
    public Sequence ScrollToEmployeeWidget(string type) =>
        GetHireWidget(type) is { } card ? _scroll.SmoothScrollToCenter(card.Node.Rect(), ScrollTime) : Node.Sequence();

    protected override void BuildLayout()
    {
        ShowHeader = true;
        Counters = HeaderCounters.Money;
        _more = Well(Row(Icon("icon_builder"), Caption("UI_EMPLOYEES_MORE").Flex())).Justified(Align.Center);
        var cards = Cards(_more);
        // The list is attached to the container that already holds the note, which is why Refresh
        // has to move the note back to the end.
        _list = cards.As(new EmployeesListWidget { WidgetTemplate = new Template(EmployeeHireWidget.Build) });
        Popup(
                this,
                Header(Icon("icon_staff"), Title("UI_EMPLOYEES_TITLE"), Subtitle("UI_EMPLOYEES_DESC")),
                _scroll = Scroll(cards)
            )
            .Widened();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_list);
    }

    protected override void PostHide()
    {
        base.PostHide();
        // Runs only after the menu is hidden, so the cards don't vanish while it is still on
        // screen.
        _list.DespawnAllWidgets();
    }

    /// <summary>
    /// Makes the link between kinds and cards: the adapter supplies the type names, and each
    /// spawned card is given one.
    /// </summary>
    private sealed class EmployeesListWidget : WidgetsDisplayer<EmployeeHireWidget, string>
    {
        [Inject]
        private readonly UIEmployeesAdapter _employees = null!;

        protected override IEnumerable<string> GetDependantElements() => _employees.GetEmployeeTypes();

        protected override void SetDataToSpawnedWidget(EmployeeHireWidget spawnedWidget, string dependantElement) =>
            spawnedWidget.SetData(dependantElement);

        protected override void TickInternal(float deltaTime) => TickWidgets(deltaTime);
    }
}
