using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Tutorials;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Cases;

/// <summary>A case's clues, of which one at a time is selected. The screen that embeds it says what a selection does.</summary>
public abstract class CaseElementsGridWidget : WidgetsDisplayer<CaseElementWidget, CaseElementModel>
{
    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    private IReadOnlyList<CaseElementModel> _elements = [];
    private CaseElementWidget? _selected;
    private Node? _animationsId;
    private string _context = "";

    protected CaseElementsGridWidget()
    {
        WidgetTemplate = new Template(CaseElementWidget.Build);
        InitialSize = 8;
    }

    public CaseElementModel? SelectedCaseElement => _selected?.CaseElementModel;

    public void SetAnimationsId(Node? animationsId) => _animationsId = animationsId;

    /// <param name="caseElements">In the order shown.</param>
    /// <param name="context">Under which it is remembered that a clue's animations have played.</param>
    public void SetData(IReadOnlyList<CaseElementModel> caseElements, string context)
    {
        _elements = caseElements;
        _context = context;
        DespawnAllWidgets();
        SpawnWidgets();
    }

    protected abstract void OnCaseElementSelected(CaseElementWidget widget);

    protected override IEnumerable<CaseElementModel> GetDependantElements() => _elements;

    protected override void SetDataToSpawnedWidget(CaseElementWidget widget, CaseElementModel element)
    {
        widget.SetData(element, _animationsId, _context);
        widget.Clicked = Choose;
    }

    protected override void DespawnAllWidgetsInternal() => _selected = null;

    private void Choose(CaseElementWidget widget)
    {
        widget.Select();
        OnCaseElementSelected(widget);
        _selected?.Deselect();
        _selected = widget;
        _gameplayEvents.OnCaseElementButtonClick(widget.CaseElementModel);
    }
}
