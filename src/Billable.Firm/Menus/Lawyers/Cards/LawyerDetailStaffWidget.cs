/*
 * Wraps the compact lawyer card in one button that passes the card's lawyer to the callback given
 * at construction.
 */
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.Kit;
using Billable.Firm.People.Lawyers;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Lawyers.Cards;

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
        // Lawyer is read at the click and not here, so the card can be wired before SetLawyer has
        // been called.
        Wire(_mainButton, () => onLawyerClicked(Lawyer!));
    }
}
