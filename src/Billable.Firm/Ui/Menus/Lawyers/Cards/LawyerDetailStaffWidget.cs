using Billable.Engine;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>A lawyer in a staff list, where the whole card is a button.</summary>
public sealed class LawyerDetailStaffWidget(Action<LawyerController> onLawyerClicked) : LawyerDetailInfoWidget
{
    private readonly Panel _hiredMark = Stamp(Theme.Confirm, "UI_HIRED_UNDEFINED");
    private readonly Panel _refusedMark = Stamp(Theme.Alert, "UI_DRAFT_REFUSED_TAG");
    private ZodButtonBase _mainButton = null!;
    private ZodButtonBase? _choiceButton;
    private Label _choice = null!;
    private Action<LawyerController>? _onChosen;

    public static LawyerDetailStaffWidget Build(Action<LawyerController> onLawyerClicked, bool showSalary = true)
    {
        var card = new LawyerDetailStaffWidget(onLawyerClicked) { ShowSalary = showSalary };
        return (card._mainButton = Tappable("LawyerWidget", card.Compact().With(card._hiredMark).With(card._refusedMark))).As(
            card
        );
    }

    /// <summary>A card with a button of its own, for a list from which one lawyer is chosen.</summary>
    /// <param name="isAtWork">Whether the choice leaves another office empty.</param>
    public static LawyerDetailStaffWidget BuildChoice(
        bool isAtWork,
        Action<LawyerController> onLawyerClicked,
        Action<LawyerController> onChosen
    )
    {
        var card = new LawyerDetailStaffWidget(onLawyerClicked) { _onChosen = onChosen };
        card._choiceButton = Button(
            new ZodButtonBase { MustBeMeant = isAtWork },
            "Choose",
            isAtWork ? Theme.Action : Theme.Confirm,
            card._choice = ButtonText()
        );
        return (card._mainButton = Tappable("LawyerWidget", card.Compact(card._choiceButton))).As(card);
    }

    /// <summary>Words the button of a card that has one.</summary>
    public void OfferChoice(string name, string text)
    {
        _choiceButton?.Node.Name = name;
        _choice.Text = text;
    }

    public void MarkSelected(bool isSelected)
    {
        var card = Node.Require<Panel>();
        card.Shape = card.Shape with { Border = isSelected ? 9 : 3, BorderColor = isSelected ? Theme.Navy : Theme.Sand };
    }

    /// <summary>Stamps a candidate who has had their offer with the answer, unless the badge of their new office says it.</summary>
    public void MarkAnswer(LawyerDraftCandidate candidate)
    {
        _hiredMark.Node.Active = candidate is { Hired: true, Candidate.Office: null };
        _refusedMark.Node.Active = candidate is { OfferReceived: true, Hired: false };
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_mainButton, () => onLawyerClicked(Lawyer!));
        if (_choiceButton is not null)
            Wire(_choiceButton, () => _onChosen!(Lawyer!));
    }

    private static Panel Stamp(Rgba color, string key) =>
        Pill(color, Tag(key)).Pinned(Anchor.TopRight, -Space.Wide, -Space.Wide).Hidden();
}
