/*
 * Gives nodes shorthand for making tweens, each passed to the stage's Tweener with the node as
 * owner, so that the tween stops being active once the node is no longer alive. Apart from the
 * overload with a fixed start, the start value comes from a getter that runs when the tween first
 * draws, not when it is made. Jump and Punch shape the motion in their blend function and
 * therefore switch the default ease to linear; Punch passes its offset as the end value, and its
 * swing fades to nothing by the end.
 */
using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Tweens;

/// <summary>Makes tweens that belong to a node. The node must be on a stage; it need not be active.</summary>
public static class NodeTweens
{
    extension(Node node)
    {
        // A tween still waiting out its delay counts. Tweens moved into a sequence leave the
        // tweener's list at its next step, after which the sequence answers for its own owner
        // only.
        public bool IsTweening => node.Tweener.IsTweening(node);

        private Tweener Tweener => node.Stage.Get<Tweener>();

        public Sequence Sequence() => node.Tweener.Sequence(node);

        /// <inheritdoc cref="Tweener.Kill"/>
        public void KillTweens(bool complete = false)
        {
            // The tweener is found through the stage, so for a node off the stage this does
            // nothing instead of looking it up.
            if (node.IsOnStage)
                node.Tweener.Kill(node, complete);
        }

        public ValueTween Tween(float from, float to, float duration, Action<float> set) =>
            node.Tweener.Value(from, to, duration, set, node);

        // In a sequence this starts from wherever the earlier steps have left the value.
        public ValueTween Tween(Func<float> get, float to, float duration, Action<float> set) =>
            node.Tweener.Value(get, to, duration, set, float.Lerp, node);

        public ValueTween Tween(Func<Vector2> get, Vector2 to, float duration, Action<Vector2> set) =>
            node.Tweener.Value(get, to, duration, set, Vector2.Lerp, node);

        public ValueTween Tween(Func<Vector3> get, Vector3 to, float duration, Action<Vector3> set) =>
            node.Tweener.Value(get, to, duration, set, Vector3.Lerp, node);

        public ValueTween Tween(Func<Rgba> get, Rgba to, float duration, Action<Rgba> set) =>
            node.Tweener.Value(get, to, duration, set, Rgba.Lerp, node);

        // Each draw converts the world point to local space again, so the path holds in the world
        // even while the parent moves.
        public ValueTween TweenPosition(Vector3 to, float duration) =>
            node.Tween(() => node.Transform.Position, to, duration, value => node.Transform.Position = value);

        // Runs in the parent's space, so a moving parent carries the whole path along.
        public ValueTween TweenLocalPosition(Vector3 to, float duration) =>
            node.Tween(() => node.Transform.LocalPosition, to, duration, value => node.Transform.LocalPosition = value);

        public ValueTween TweenScale(Vector3 to, float duration) =>
            node.Tween(() => node.Transform.LocalScale, to, duration, value => node.Transform.LocalScale = value);

        public ValueTween TweenScale(float to, float duration) => node.TweenScale(new Vector3(to), duration);

        // Turns in world space. Slerp keeps the blend a valid rotation at an even turning rate
        // before easing.
        public ValueTween TweenRotation(Quaternion to, float duration) =>
            node.Tweener.Value(
                () => node.Transform.Rotation,
                to,
                duration,
                value => node.Transform.Rotation = value,
                Quaternion.Slerp,
                node
            );

        /// <summary>Hops to a point in the world, in arcs of the given height.</summary>
        public ValueTween Jump(Vector3 to, float height, int jumps, float duration)
        {
            // The default ease would make the first hops quick and the last ones slow.
            return node
                .Tweener.Value(() => node.Transform.Position, to, duration, value => node.Transform.Position = value, Arc, node)
                .SetEase(Ease.Linear);

            Vector3 Arc(Vector3 from, Vector3 end, float t)
            {
                // The fraction of the current hop, from 0 up to 1. With 2 jumps, t = 0.25 gives
                // 0.5, the top of the first arc, where 4 * 0.5 * 0.5 lifts by the full height. At
                // t = 1 it is 0 again, so the node lands exactly on the target.
                var hop = t * jumps % 1;
                return Vector3.Lerp(from, end, t) + new Vector3(0, 4 * height * hop * (1 - hop), 0);
            }
        }

        /// <summary>Swells by <paramref name="amount"/> and wobbles back to the scale it had.</summary>
        public ValueTween PunchScale(float amount, float duration, int swings = 3) =>
            node.Punch(
                () => node.Transform.LocalScale,
                new Vector3(amount),
                duration,
                value => node.Transform.LocalScale = value,
                swings
            );

        /// <summary>Pushes a value out by <paramref name="offset"/> and lets it swing back to where it was.</summary>
        public ValueTween Punch(Func<Vector3> get, Vector3 offset, float duration, Action<Vector3> set, int swings = 3) =>
            node
                .Tweener.Value(
                    get,
                    offset,
                    duration,
                    set,
                    (rest, push, t) => rest + (push * float.SinPi(t * swings) * (1 - t)),
                    node
                )
                .SetEase(Ease.Linear);
    }
}
