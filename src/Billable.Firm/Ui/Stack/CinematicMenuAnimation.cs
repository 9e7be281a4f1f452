/*
 * Shows and hides a node by starting an animator state and then waiting for that state's length,
 * so that the returned sequence ends when the state does.
 */
using Billable.Engine.Animation;
using Billable.Engine.Tweens;

namespace Billable.Firm.Ui.Stack;

/// <summary>Plays the states "Show" and "Hide" of its node's animator, and lasts as long as they do.</summary>
public class CinematicMenuAnimation : MenuAnimation
{
    public const string SHOW_STATE_NAME = "Show";
    public const string HIDE_STATE_NAME = "Hide";
    public const float DEFAULT_SEQUENCE_INTERVAL = 0f;

    public override float ShowAnimationLength => LengthOf(SHOW_STATE_NAME);

    private Animator Animator => Node.Require<Animator>();

    public override Sequence Show() => PlayActive(SHOW_STATE_NAME);

    /// <summary>
    /// The node is switched off only after the wait, or it would vanish before its closing state
    /// had played.
    /// </summary>
    public override Sequence Hide() => Play(Node.Sequence(), HIDE_STATE_NAME).AppendCallback(() => Node.Active = false);

    protected Sequence PlayActive(string state) => Play(Node.Sequence().AppendCallback(() => Node.Active = true), state);

    private Sequence Play(Sequence sequence, string state) =>
        sequence.AppendCallback(() => Animator.Play(state)).AppendInterval(LengthOf(state));

    /// <summary>
    /// A state that the controller lacks counts as 0 seconds, so the sequence goes on without a
    /// wait.
    /// </summary>
    private float LengthOf(string state) => Animator.Controller.FindState(state)?.Length ?? DEFAULT_SEQUENCE_INTERVAL;
}
