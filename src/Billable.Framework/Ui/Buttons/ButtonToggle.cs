/*
 * Drives a toggle's look from its value. Once subscribed, by OnStart or by hand, it answers each
 * ValueChanged with OnSelected or OnDeselected, which animates to the matching Look and then
 * raises the event. Select and Deselect just set the toggle's value, so while unsubscribed they
 * bring neither animation nor event.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Audio;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Buttons;

/// <summary>
/// Dresses its node's toggle: switched on, it expands, changes colour and shows its name. The game does not use it.
/// </summary>
public class ButtonToggle : Component
{
    private const float Duration = UIAnimations.StandardDuration;

    private Sequence? _sequence;

    public event Action<bool>? Selected;

    /// <summary>
    /// Passes true as Selected does, so the argument does not tell the two apart.
    /// </summary>
    public event Action<bool>? Deselected;

    public required LayoutElement Element { get; init; }

    public required Image Background { get; init; }

    public required Look Normal { get; init; }

    public required Look Expanded { get; init; }

    public Label? Label { get; init; }

    public Image? Icon { get; init; }

    public CanvasGroup? NameGroup { get; init; }

    public AudioSource? AudioSource { get; init; }

    public Toggle Toggle => field ??= Node.Require<Toggle>();

    public bool IsSubscribedToEvents { get; private set; }

    public bool IsSelected => Toggle.IsOn;

    public bool Interactable
    {
        get => Toggle.Interactable;
        set => Toggle.Interactable = value;
    }

    public void Initialize() => SubscribeToEvents();

    public void SubscribeToEvents()
    {
        // Detaching first keeps a single subscription when both Initialize and OnStart come here;
        // a second would animate and raise the event twice per change.
        UnSubscribeToEvents();
        Toggle.ValueChanged += OnValueChanged;
        IsSubscribedToEvents = true;
    }

    public void UnSubscribeToEvents()
    {
        Toggle.ValueChanged -= OnValueChanged;
        IsSubscribedToEvents = false;
    }

    public void Select() => Toggle.IsOn = true;

    public void Deselect() => Toggle.IsOn = false;

    protected override void OnStart() => SubscribeToEvents();

    protected virtual void OnSelected()
    {
        // The name's fade starts at 0.75 and takes a quarter of the duration, so it ends together
        // with the resize.
        Animate(Expanded, resizeAt: 0f, swapAt: 0f, nameAt: 0.75f, nameAlpha: 1f);
        Selected?.Invoke(true);
    }

    protected virtual void OnDeselected()
    {
        // In this direction the name goes within the first quarter, and the expanded sprite stays
        // until the resize is nearly done.
        Animate(Normal, resizeAt: 0.1f, swapAt: 0.9f, nameAt: 0f, nameAlpha: 0f);
        Deselected?.Invoke(true);
    }

    private void OnValueChanged(bool isOn)
    {
        if (isOn)
            OnSelected();
        else
            OnDeselected();
    }

    // The moments are shares of the whole duration.
    private void Animate(Look look, float resizeAt, float swapAt, float nameAt, float nameAlpha)
    {
        // Without this, a quick second change would leave two sequences driving the same size and
        // colours.
        _sequence?.Kill();
        _sequence = Node.Sequence()
            .Insert(resizeAt * Duration, Element.TweenPreferredSize(look.Size, (1f - resizeAt) * Duration))
            .InsertCallback(swapAt * Duration, () => Background.Sprite = look.Background)
            .Insert(0f, Background.TweenColor(look.BackgroundColor, Duration));
        // OfType drops the nulls, as both graphics are optional.
        foreach (var graphic in new Graphic?[] { Label, Icon }.OfType<Graphic>())
            _sequence.Insert(0f, graphic.TweenColor(look.LabelColor, Duration));
        if (NameGroup is not null)
            _sequence.Insert(nameAt * Duration, NameGroup.TweenAlpha(nameAlpha, Duration / 4));
        AudioSource?.Play();
    }

    /// <summary>How the toggle looks in one of its two states.</summary>
    public sealed record Look(Vector2 Size, Sprite? Background, Rgba BackgroundColor, Rgba LabelColor);
}
