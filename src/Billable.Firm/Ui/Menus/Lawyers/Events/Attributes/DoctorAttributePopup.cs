/*
 * Plays a timed scene around a lawyer's card and an explanation of the attribute. SetData puts
 * everything in its opening state, PostShow starts ShowDialog, and that reveals the continue
 * button at its end. Closing goes through CloseMenuAnimated, which plays a last movement before
 * the menu really goes. _isGained steers both routines, and _isClosing lets the closing one start
 * only once per SetData.
 */
using Billable.Engine.Routines;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Figures;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;

/// <summary>A short scene in which a lawyer tells of an attribute that they have already gained or lost.</summary>
public sealed class DoctorAttributePopup : ZodMenu
{
    public const string NEW_ATTRIBUTE_TITLE_KEY = "UI_NEW_ATTRIBUTE_TITLE";
    public const string LOST_ATTRIBUTE_TITLE_KEY = "UI_LOST_ATTRIBUTE_TITLE";

    private const float BeatSeconds = 1;
    private const float ClosingSeconds = 1.2f;

    private Panel _header = null!;
    private Image _headerIcon = null!;
    private Label _title = null!;
    private LawyerAttributeModifiedInfoWidget _lawyerWidget = null!;
    private DoctorAttributeModifiedWidget _attributeWidget = null!;
    /// <summary>
    /// Groups the explanation and the continue button, so that both stay concealed until the lawyer
    /// has spoken.
    /// </summary>
    private CanvasGroup _outcome = null!;
    private ZodButtonBase _continueButton = null!;
    private bool _isGained;
    private bool _isClosing;

    public override bool TurnsUpByItself => true;

    public void SetData(LawyerController lawyer, AttributeModel attribute, eAttributeActionType actionType)
    {
        _isGained = actionType == eAttributeActionType.ADD;
        // The popup is used again, and without this reset the next scene could not be closed.
        _isClosing = false;
        _lawyerWidget.SetData(lawyer, actionType, attribute);
        _lawyerWidget.Hide();
        _lawyerWidget.Think();
        _title.Text = Texts.Get(_isGained ? NEW_ATTRIBUTE_TITLE_KEY : LOST_ATTRIBUTE_TITLE_KEY, TextSheets.Ui);
        _header.Color = _isGained ? Theme.Positive : Theme.Negative;
        _headerIcon.Sprite = _isGained ? "icon_star" : "icon_warning";
        _attributeWidget.SetData(attribute, actionType);
        _outcome.Conceal();
    }

    /// <summary>
    /// Updates only the office badge; setting the lawyer again would undo the face and the
    /// attributes that the scene has changed.
    /// </summary>
    public override void Refresh() => _lawyerWidget.RefreshOffice();

    public override void OnCloseButtonClicked()
    {
        // Further presses during the closing animation are dropped, so it isn't started again from
        // the beginning.
        if (_isClosing || !IsVisible)
            return;
        _isClosing = true;
        // Ends ShowDialog if it is still running; otherwise its later steps would play into the
        // closing animation.
        StopRoutines();
        StartRoutine(CloseMenuAnimated());
    }

    protected override void BuildLayout()
    {
        // A stray tap beside the window must not cut the scene short.
        ClosesOnOutsideClick = false;
        Popup(
            this,
            _header = Header(_headerIcon = Icon(), _title = Title()),
            _lawyerWidget = LawyerWithDialogueInfoWidget.Build(new LawyerAttributeModifiedInfoWidget()),
            _outcome = Column(
                    _attributeWidget = DoctorAttributeModifiedWidget.Build(),
                    _continueButton = Button("DoctorAttributePopup_Continue", Theme.Action, ButtonText("UI_LAWYER_BACK_TO_WORK"))
                )
                .Grouped()
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_lawyerWidget);
        Wire(_continueButton, OnCloseButtonClicked);
    }

    protected override void PostShow() => StartRoutine(ShowDialog());

    private IEnumerable<Wait> ShowDialog()
    {
        _lawyerWidget.Show();
        yield return Wait.Seconds(BeatSeconds);
        // A gained attribute appears before the lawyer speaks of it. A lost one is still among the
        // others at this point and changes only after the line, so the player sees what goes.
        if (_isGained)
            _lawyerWidget.ShowAttributeObtained();
        _lawyerWidget.SetFace(_isGained ? Mood.Glad : Mood.Cross);
        var line = _isGained
            ? _lawyerWidget.SelectRandomAttributeObtainedDialog()
            : _lawyerWidget.SelectRandomAttributeLostDialog();
        // Holds the scene until the line has been spoken, however long it is.
        yield return Wait.For(_lawyerWidget.Talk(line));
        if (!_isGained)
            _lawyerWidget.TransformModifiedAttribute();
        yield return Wait.Seconds(BeatSeconds);
        _outcome.Reveal();
    }

    private IEnumerable<Wait> CloseMenuAnimated()
    {
        // A gained attribute now turns into an ordinary card; a lost one, already marked, fades
        // away.
        if (_isGained)
            _lawyerWidget.TransformModifiedAttribute();
        else
            _lawyerWidget.HideModifiedAttribute();
        yield return Wait.Seconds(ClosingSeconds);
        // An attribute's details may have been opened meanwhile.
        yield return Wait.Until(() => HasFocus && UISystem.TopMostMenu == this);
        // The base method does the real closing. The override would return at once, since
        // _isClosing is set.
        base.OnCloseButtonClicked();
    }
}
