/*
 * Shows one kind of staff on a card and lets the player hire or fire them. Build lays the card out
 * and fills the fields, SetData ties it to a kind, and Refresh redraws what changes with the head
 * count: cost, terms, stats and whether each button can be used. A press goes to the employees
 * adapter and is followed by a Refresh of this card. The card keeps no counts of its own and asks
 * the adapter each time.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Staff;

/// <summary>
/// One kind of staff: what they do, how many desks are filled and at what cost, with a button to hire and one to fire.
/// </summary>
public sealed class EmployeeHireWidget : BaseWidget
{
    [Inject]
    private readonly UIEmployeesAdapter _employees = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _icon = null!;
    private Image _portrait = null!;
    private Label _name = null!;
    private Label _description = null!;
    private WidgetList<StatDisplayer, StatModel> _stats = null!;
    private Label _terms = null!;
    private ExtendedLabelButton _hire = null!;

    /// <summary>
    /// Empty until SetData and again after disposal. The menu finds a card by this value.
    /// </summary>
    public string EmployeeType { get; private set; } = "";

    public ButtonBase FireButton { get; private set; } = null!;

    public BuyButton HireButton => _hire.Button;

    /// <summary>
    /// Returns the node and not the widget, as the list that spawns the cards takes a template that
    /// makes nodes.
    /// </summary>
    public static Node Build() => new EmployeeHireWidget().LayOut();

    public void SetData(string type)
    {
        // Only once, since a lesson may give the buttons names of its own.
        if (type != EmployeeType)
        {
            FireButton.Node.Name = $"FireButton_{type}";
            HireButton.Node.Name = $"HireButton_{type}";
        }

        // Set before Refresh, which takes the kind from here.
        EmployeeType = type;
        _icon.Sprite = _employees.GetEmployeeTypeIcon(type);
        _portrait.Sprite = _employees.GetEmployeeTypePortrait(type);
        _name.Text = _employees.GetEmployeeTypeName(type);
        _description.Text = _employees.GetEmployeeTypeDescription(type);
        Refresh();
    }

    /// <summary>
    /// Redraws the parts that hiring and firing change. The name, description and pictures depend
    /// on the kind alone and are left to SetData.
    /// </summary>
    public void Refresh()
    {
        // True while fewer are hired than there are stations: with 2 hired for 3 stations the hire
        // button is active, with 3 it is not.
        var hasVacancy = _employees.HasVacancy(EmployeeType);
        _hire.SetData(_employees.GetEmployeeTypeHireCost(EmployeeType), label: _texts.Get("UI_EMPLOYEES_HIRE", TextSheets.Ui));
        _terms.Text = _employees.GetEmployeeTypeHireLabel(EmployeeType);
        _hire.SetButtonActive(hasVacancy);
        _stats.Show(_employees.GetEmployeeTypeStats(EmployeeType));
        // With nobody hired there is no one to fire, so the button is off.
        FireButton.Interactable = _employees.GetEmployeesHiredByType(EmployeeType) > 0;
    }

    protected override void InitializeInternal()
    {
        Own(_stats);
        Own(_hire);
        Wire(FireButton, () => Change(_employees.FireEmployee));
        _hire.OnClickEvent = () => Change(_employees.HireEmployee);
    }

    /// <summary>
    /// Forgetting the kind makes the next SetData name the buttons again, even if it brings the
    /// same kind.
    /// </summary>
    protected override void DisposeInternal() => EmployeeType = "";

    /// <summary>
    /// Both buttons come through here, so the card is redrawn after each change. The adapter may
    /// decline to hire when the stations are full, and the redraw then simply shows the unchanged
    /// numbers.
    /// </summary>
    private void Change(Action<string> change)
    {
        change(EmployeeType);
        Refresh();
    }

    /// <summary>
    /// The fields are assigned inside the expression as each piece is made, so this has to run
    /// before the widget is initialised or given data.
    /// </summary>
    private Node LayOut() =>
        Card(
                Row(
                        Portrait(_portrait = Icon(), IconSize.Large + Space.Loose),
                        Lines(
                                Row(_icon = Icon(size: IconSize.Small), _name = Heading().Flex()).Gap(Space.Tight),
                                _description = Caption(),
                                Row(Caption("UI_EMPLOYEES_HIRED"), _stats = StatDisplayer.CompactRow())
                            )
                            .Gap(Space.Tight / 2)
                            .Flex()
                    )
                    .Flex(),
                Row(
                    FireButton = Button("FireButton", Theme.Slate, ButtonText("UI_EMPLOYEES_FIRE")),
                    _terms = Caption().Centered().Flex(),
                    _hire = ExtendedLabelButton.Build("HireButton")
                )
            )
            .As(this)
            .Node;
}
