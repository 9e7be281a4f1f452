using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Kit;

/// <summary>Makes a click on a menu's backdrop the back key, while the menu shows a close button and loses nothing by closing.</summary>
internal sealed class OutsideClick(ZodMenu menu, Panel backdrop) : Component, IPointerClickHandler
{
    [Inject]
    private readonly Screen _screen = null!;

    [Inject(Optional = true)]
    private readonly NextRoom? _nextRoom = null;

    public bool TakesPointer =>
        backdrop.RaycastTarget
        && menu is { ClosesOnOutsideClick: true, HasFocus: true, CloseButtonAlt: { IsActive: true, Interactable: true } };

    public void OnPointerClick(PointerEvent pointer)
    {
        // Whoever drags wants to move the view, not to close the menu.
        if (Vector2.Distance(pointer.PressPosition, pointer.Position) > _screen.DragThreshold)
            return;

        var room = menu.DocksWhenWide ? _nextRoom?.Find(pointer.Position) : null;
        menu.OnAndroidBackButtonClicked();
        if (room is not null)
            _nextRoom!.OpenAfter(menu, room).Forget();
    }
}
