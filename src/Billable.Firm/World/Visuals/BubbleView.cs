using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.World.Visuals;

/// <summary>A bubble that pops up over a room or a person. A show or hide asked for while the other runs is dropped.</summary>
public class BubbleView : Component
{
    [Inject(Optional = true)]
    private readonly ZodUISystem? _ui = null;

    private bool _transitioning;

    /// <summary>Without one the bubble is silent.</summary>
    public AudioSource? Source { get; set; }

    public IReadOnlyList<string> AudioClips { get; set; } = ["bubble_pop_1", "bubble_pop_2", "bubble_pop_3"];

    public float ScaleAnimDuration { get; set; } = 0.2f;

    public Ease ShowEase { get; set; } = Ease.OutBack;

    public Ease HideEase { get; set; } = Ease.InBack;

    public bool Visible { get; private set; }

    public void Initialize()
    {
        Node.Active = false;
        _transitioning = false;
        Visible = false;
        Transform.LocalScale = Vector3.Zero;
    }

    public void Dispose() => Node.KillTweens();

    public virtual void Show()
    {
        if (Visible || _transitioning)
            return;
        Node.KillTweens();
        _transitioning = true;
        Node.Active = true;
        Node.TweenScale(1f, ScaleAnimDuration)
            .SetEase(ShowEase)
            .OnComplete(() =>
            {
                Visible = true;
                _transitioning = false;
            });
        PlayAudioClip();
    }

    public virtual void Hide()
    {
        if (!Visible || _transitioning)
            return;
        _transitioning = true;
        Transform.LocalScale = Vector3.One;
        Node.TweenScale(0f, ScaleAnimDuration).SetEase(HideEase).OnComplete(OnHidden);
    }

    /// <summary>Nobody hears a bubble that is out of view or behind a popup.</summary>
    public void PlayAudioClip()
    {
        if (Source is null || AudioClips.Count == 0)
            return;

        // Picked in any case, or the game's chances would depend on where the player looks.
        var clip = Stage.Get<Dice>().Pick(AudioClips);
        if (IsInSight())
            Source.PlayOneShot(clip);
    }

    private bool IsInSight() =>
        _ui?.CurrentMenuInStack?.Node.Get<Dimmer>() is null
        && Stage.Get<RenderWorld>().Camera is { } camera
        && camera.Frustum.Contains(Transform.Position);

    private void OnHidden()
    {
        Node.Active = false;
        _transitioning = false;
        Visible = false;
    }
}
