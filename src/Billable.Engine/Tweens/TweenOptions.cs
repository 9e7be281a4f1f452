using Billable.Engine.Routines;

namespace Billable.Engine.Tweens;

/// <summary>Settings for any tween, chained after the call that makes it and before it joins a sequence.</summary>
public static class TweenOptions
{
    extension<T>(T tween)
        where T : Tween
    {
        public T SetDelay(float seconds)
        {
            tween.Delay = Math.Max(seconds, 0);
            return tween;
        }

        /// <summary>Plays that many times from the start; without a count, for ever.</summary>
        public T SetLoops(int count = -1)
        {
            tween.Loops = count == 0 ? 1 : count;
            return tween;
        }

        /// <summary>Ignores the game's time scale. A nested tween follows its sequence.</summary>
        public T SetRealTime()
        {
            tween.UsesRealTime = true;
            return tween;
        }

        public T OnStart(Action callback)
        {
            tween.Started += callback;
            return tween;
        }

        /// <summary>After every step, the last one included.</summary>
        public T OnUpdate(Action callback)
        {
            tween.Updated += callback;
            return tween;
        }

        /// <summary>Adds to the callbacks set before.</summary>
        public T OnComplete(Action callback)
        {
            tween.Completed += callback;
            return tween;
        }

        /// <summary>Over when the tween has completed or been killed.</summary>
        public Wait WaitForEnd() => Wait.Until(() => !tween.IsActive);
    }
}
