/*
 * Shows either the lawyer of an office or an empty place, and passes the assign, change and remove
 * clicks to a listener. Build makes both panels and fills the fields, so it must run before the
 * other methods. SetData then stores the listener and the lawyer, and Refresh chooses the panel by
 * whether there is a lawyer. The lawyer has two cards, one for each layout, of which one is
 * visible at a time.
 */
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Assigning;

/// <summary>Hears the buttons of an office's lawyer tab.</summary>
public interface ILawyerSubMenuListener
{
    void OnAssignClicked();

    void OnChangeClicked();

    void OnRemoveClicked();
}

/// <summary>An office's lawyer tab: the lawyer's card, or an empty chair and the way to fill it.</summary>
public sealed class LawyerSubMenu : SubMenu
{
    private StackLayout _assignedPanel = null!;
    private LawyerDetailInfoWidget _card = null!;
    private LawyerDetailInfoWidget _dockedCard = null!;
    private ZodButtonBase _buttonRemove = null!;
    private ZodButtonBase _buttonChange = null!;
    private ChangeLawyerRevealAnim _changeReveal = null!;
    private Panel _withoutPanel = null!;
    private ZodButtonBase _buttonAssign = null!;
    private ILawyerSubMenuListener? _listener;
    private LawyerController? _lawyer;

    /// <summary>
    /// The page object comes first because the panel methods store their widgets in its fields as
    /// they build them.
    /// </summary>
    public static LawyerSubMenu Build()
    {
        var page = new LawyerSubMenu();
        return Page(page, page.AssignedPanel(), page.WithoutPanel());
    }

    public void SetData(LawyerController? lawyer, ILawyerSubMenuListener listener)
    {
        _listener = listener;
        RefreshLawyer(lawyer);
    }

    /// <summary>
    /// Changes the lawyer and keeps the listener, for when the office's lawyer changes while the
    /// tab is in use. Null switches to the empty panel.
    /// </summary>
    public void RefreshLawyer(LawyerController? lawyer)
    {
        _lawyer = lawyer;
        Refresh();
    }

    public override void Refresh()
    {
        _assignedPanel.Node.Active = _lawyer is not null;
        _withoutPanel.Node.Active = _lawyer is null;
        // Without a lawyer the cards keep their former contents, which stay out of sight in the
        // hidden panel.
        if (_lawyer is null)
            return;
        _card.SetLawyer(_lawyer);
        // Both cards are filled, though one is hidden, because a change of layout only switches
        // their visibility and sets no data.
        _dockedCard.SetLawyer(_lawyer);
    }

    public override void Initialize()
    {
        base.Initialize();
        Own(_card);
        Own(_dockedCard);
        // The handlers read the listener at the moment of the click, so SetData may come after
        // Initialize or replace the listener later without new wiring.
        Wire(_buttonAssign, () => _listener?.OnAssignClicked());
        Wire(_buttonChange, () => _listener?.OnChangeClicked());
        Wire(_buttonRemove, () => _listener?.OnRemoveClicked());
    }

    protected override void PreShow()
    {
        // The animated row lies in the assigned panel, so without a lawyer there is nothing to
        // reveal.
        if (_lawyer is null)
            return;
        // The key data must be set before TryPlay, which relies on it to tell this reveal from
        // others.
        _changeReveal.SetData(AnimationId, "OFFICE", nameof(LawyerSubMenu));
        _changeReveal.TryPlay();
    }

    /// <summary>
    /// The order inside matters: the buttons are arguments of Split and so are assigned before the
    /// animation is made, which needs the change button already in its field. The panel starts
    /// hidden until Refresh finds a lawyer.
    /// </summary>
    private StackLayout AssignedPanel() =>
        _assignedPanel = Column(
                Scroll(
                        Column(
                            _card = LawyerDetailInfoWidget.Build(),
                            _dockedCard = LawyerDetailInfoWidget.BuildPoster(showSalary: true, isTallWhenWide: true).Flex()
                        )
                    )
                    .Adaptive(ChooseCard),
                _changeReveal = Split(
                        _buttonRemove = Button(
                            new ZodButtonBase { MustBeMeant = true },
                            "LawyerSubMenu_Remove",
                            Theme.Slate,
                            ButtonText("UI_LAWYER_UNASSIGN")
                        ),
                        _buttonChange = Button("LawyerSubMenu_Change", Theme.Action, ButtonText("UI_LAWYER_CHANGE"))
                    )
                    .As(new ChangeLawyerRevealAnim(_buttonChange.Grouped()))
            )
            .Flex()
            .Hidden();

    /// <summary>
    /// Called by the adaptive scroll area: the poster card, which also shows the salary, is for the
    /// docked layout, and the plain card for the other.
    /// </summary>
    private void ChooseCard(bool isDocked)
    {
        _card.Node.Active = !isDocked;
        _dockedCard.Node.Active = isDocked;
    }

    private Panel WithoutPanel() =>
        _withoutPanel = Well(
                Icon("icon_chair", IconSize.Huge).AlignSelf(Align.Center),
                Lines(Heading("UI_LAWYER_NONE_TITLE").Centered(), Caption("UI_LAWYER_NONE_DESC").Centered()),
                _buttonAssign = Button("LawyerSubMenu_Assign", Theme.Confirm, ButtonText("UI_LAWYER_ASSIGN_TITLE"))
                    .AlignSelf(Align.Center)
            )
            .Gap(Space.Wide)
            .Justified(Align.Center)
            .Flex();
}
