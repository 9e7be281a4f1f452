using System.Numerics;

namespace Billable.Firm.Dialogs.Pointers;

/// <summary>The hand that points at a place in the building. A later call cancels an earlier one's callback.</summary>
public interface IWorldPointerService
{
    void ShowWorldPointer(Vector3 worldPoint, Action? onFinished = null);

    void HideWorldPointer(Action? onFinished = null);
}
