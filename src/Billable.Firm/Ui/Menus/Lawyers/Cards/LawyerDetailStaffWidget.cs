using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>A lawyer in a staff list, where the whole card is a button.</summary>
public sealed class LawyerDetailStaffWidget(Action<LawyerController> onLawyerClicked) : LawyerDetailInfoWidget
{
    private ZodButtonBase _mainButton = null!;

    public static LawyerDetailStaffWidget Build(Action<LawyerController> onLawyerClicked, bool showSalary = true)
    {
        var card = new LawyerDetailStaffWidget(onLawyerClicked) { ShowSalary = showSalary };
        return (card._mainButton = Tappable("LawyerWidget", card.Compact())).As(card);
    }

    public void MarkSelected(bool isSelected)
    {
        var card = Node.Require<Panel>();
        card.Shape = card.Shape with { Border = isSelected ? 9 : 3, BorderColor = isSelected ? Theme.Navy : Theme.Sand };
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_mainButton, () => onLawyerClicked(Lawyer!));
    }
}
