using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;

namespace Billable.Firm.World.Visuals;

/// <summary>A bubble that pops up over a room or a person. A show or hide asked for while the other runs is dropped.</summary>
public class BubbleView : Component
{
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

    public void PlayAudioClip()
    {
        if (AudioClips.Count > 0)
            Source?.PlayOneShot(Stage.Get<Dice>().Pick(AudioClips));
    }

    private void OnHidden()
    {
        Node.Active = false;
        _transitioning = false;
        Visible = false;
    }
}
