/*
 * Picks the most pressing alert for a room and shows it in a pooled bubble. Refresh works out the
 * state from the holder, compares it with the bubble's, and spawns, changes or hides the bubble.
 * Bind the view before a Refresh that may spawn, since the pivot is handed over only then.
 */
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Rooms.Views;

namespace Billable.Firm.Rooms.Cases;

/// <summary>A room that shows over itself what its case needs next.</summary>
public interface IZodZoneBubbleHolder
{
    bool HasEmployee { get; }

    bool HasCase { get; }

    bool CanGoToTrial { get; }

    bool CanInvestigateSomething { get; }

    bool ShouldShowFolderAlert { get; }
}

/// <summary>Keeps a room's case bubble on the most pressing thing.</summary>
public sealed class ZodZoneCaseBubbleSubController(IZodZoneBubbleHolder holder, CaseBubblesViewPool pool)
{
    private Transform? _pivot;
    private CaseBubbleView? _bubble;

    public void BindZodZoneView(ZodZoneView view) => _pivot = view.BubbleTransfrom;

    public void Dispose()
    {
        pool.Despawn(_bubble);
        _bubble = null;
    }

    public void Refresh()
    {
        // The first match wins: a room without an employee asks for a lawyer whatever else is
        // true, and a folder alert counts only while there is no case.
        var state = holder switch
        {
            { HasEmployee: false } => CaseBubbleView.STATE.LAWYER,
            { ShouldShowFolderAlert: true, HasCase: false } => CaseBubbleView.STATE.FOLDER,
            { CanGoToTrial: true } => CaseBubbleView.STATE.COURT,
            { CanInvestigateSomething: true } => CaseBubbleView.STATE.DOCUMENT,
            _ => CaseBubbleView.STATE.NONE,
        };
        if (state == (_bubble?.CurrentState ?? CaseBubbleView.STATE.NONE))
            return;

        if (state == CaseBubbleView.STATE.NONE)
        {
            // The bubble is kept until it has shrunk, so a Refresh in between can show it again.
            _bubble?.Hide().OnComplete(Dispose);
            return;
        }

        if (_bubble is null)
        {
            _bubble = pool.Spawn();
            _bubble.SetData(_pivot);
        }

        _bubble.Show(state);
    }
}
