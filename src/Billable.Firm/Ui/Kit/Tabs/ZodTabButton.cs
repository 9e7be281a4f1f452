/*
 * Turns a button's clicks into an event that carries the tab itself, and holds the selection flag,
 * changed through the select and unselect methods. Subclasses supply the two sequences that show
 * the change. Initialising drops earlier listeners of OnSelected, so a group has to initialise a
 * tab before it subscribes.
 */
using Billable.Engine.Tweens;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Tabs;

/// <summary>
/// One tab of a <see cref="ZodTabButtonsGroup"/>. A press does not darken it, because its colour shows the selection.
/// </summary>
public abstract class ZodTabButton : ButtonBase
{
    private const float PressedTabScale = 0.95f;

    /// <summary>The player clicked this tab; the group decides whether it becomes selected.</summary>
    public event Action<ZodTabButton>? OnSelected;

    public bool IsSelected { get; private set; }

    public int Index { get; private set; }

    public void SetIndex(int index) => Index = index;

    public void SubscribeToEvents()
    {
        // Removing the handler first keeps a repeated call from hooking it twice, which would
        // raise OnSelected twice for one click.
        UnSubscribeToEvents();
        OnClick += Announce;
    }

    public void UnSubscribeToEvents() => OnClick -= Announce;

    public Sequence Select()
    {
        // A tab that is already selected gives an empty sequence, so its animation does not
        // replay.
        if (IsSelected)
            return Node.Sequence();
        IsSelected = true;
        return SelectInternal();
    }

    public Sequence Unselect()
    {
        IsSelected = false;
        return UnselectInternal();
    }

    public void SelectInstantly()
    {
        // Unlike Select, this runs even if the flag is already set.
        IsSelected = true;
        SelectInternal().Complete();
    }

    public void UnselectInstantly() => Unselect().Complete();

    protected abstract Sequence SelectInternal();

    protected abstract Sequence UnselectInternal();

    protected override void InitializeInternal()
    {
        OnSelected = null;
        SubscribeToEvents();
    }

    protected override void DisposeInternal()
    {
        OnSelected = null;
        UnSubscribeToEvents();
    }

    protected override void ShowClickDownAnimation(float duration) => ScaleTo(PressedTabScale, duration);

    protected override void ShowClickReleasedAnimation(float duration)
    {
        ScaleTo(1f, duration).SetEase(Ease.OutBack);
        AnnounceRelease(duration);
    }

    private void Announce() => OnSelected?.Invoke(this);
}
