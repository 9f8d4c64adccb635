using System;
using System.Collections;
using System.Runtime.CompilerServices;
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Plays one animation of an object at a speed of its own.</summary>
public static class AnimatorExtensions
{
    static readonly ConditionalWeakTable<Animator, SpeedAnimation> _ActiveAnimations = [];

    /// <summary>
    /// Plays a state once, then restores the speed and calls back. It ends without a call when the object is gone or hidden, or
    /// when something else is played on it. A routine can wait for the result.
    /// </summary>
    public static Routine? PlayWithSpeed(this Animator? animator, string stateName, float speed, Action? onComplete = null)
    {
        if (!animator.Exists())
            return null;
        animator.CancelSpeedAnimation();
        var animation = new SpeedAnimation(animator, stateName, speed, onComplete);
        _ActiveAnimations.Add(animator, animation);
        return animation.Start();
    }

    /// <summary>Ends what <see cref="PlayWithSpeed"/> has begun and restores the speed.</summary>
    public static void CancelSpeedAnimation(this Animator? animator)
    {
        if (animator != null && _ActiveAnimations.Remove(animator, out var animation))
            animation.Cancel();
    }

    sealed class SpeedAnimation(Animator animator, string state, float speed, Action? onComplete)
    {
        readonly float _originalSpeed = animator.Speed;
        Routine? _routine;
        bool _hasEnded;

        public Routine Start()
        {
            animator.Speed = speed;
            animator.Play(state);
            animator.Ended += OnEnded;
            return _routine = animator.StartRoutine(Follow());
        }

        public void Cancel()
        {
            _routine?.Stop();
            Restore();
        }

        IEnumerator Follow()
        {
            // One that loops never ends by itself.
            var duration = animator.LengthOf(state) / speed;
            for (var elapsed = 0.0; !_hasEnded && elapsed < duration; elapsed += Clock.Delta)
            {
                yield return null;
                if (!_hasEnded && animator.Current != state)
                    break;
            }
            var isComplete = animator.Current == state || _hasEnded;
            _ActiveAnimations.Remove(animator);
            Restore();
            if (isComplete)
                onComplete?.Invoke();
        }

        void OnEnded(string name) => _hasEnded = true;

        void Restore()
        {
            animator.Ended -= OnEnded;
            animator.Speed = _originalSpeed;
        }
    }
}
