/*
 * Pools document bubbles by their Holder, which sits on the outer node, while callers deal only in
 * the view: Spawn unwraps and initializes it, and Despawn disposes of it and returns its Holder.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Rooms.Markers;

/// <summary>Hands out hidden bubbles.</summary>
public sealed class OfficeDocumentsRequiredBubbleViewPool(Injector injector)
{
    private readonly Holders _holders = injector.Inject(new Holders());

    public OfficeDocumentsRequiredBubbleView Spawn() => _holders.Spawn().Bubble.Do(bubble => bubble.Initialize());

    public void Despawn(OfficeDocumentsRequiredBubbleView? bubble)
    {
        bubble?.Dispose();
        // The view sits on the inner bubble, so the search climbs from there to the pooled node.
        _holders.Despawn(bubble?.Node.FindAbove<OfficeDocumentsRequiredBubbleView.Holder>());
    }

    private sealed class Holders()
        : MarkerPool<OfficeDocumentsRequiredBubbleView.Holder>(
            "OfficeRoomBubblesViews",
            new(OfficeDocumentsRequiredBubbleView.Build)
        );
}
