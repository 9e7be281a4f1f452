using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>A lawyer in a staff list, where the whole card is a button.</summary>
public sealed class LawyerDetailStaffWidget(Action<LawyerController> onLawyerClicked) : LawyerDetailInfoWidget
{
    private ZodButtonBase _mainButton = null!;

    public static LawyerDetailStaffWidget Build(Action<LawyerController> onLawyerClicked)
    {
        var card = new LawyerDetailStaffWidget(onLawyerClicked);
        return (card._mainButton = Tappable("LawyerWidget", card.Compact())).As(card);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_mainButton, () => onLawyerClicked(Lawyer!));
    }
}
