using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Layouts;

// Below the namespace, so that our types win over the system's.
using Tervin.Palvo.ServiceLocator;

/// <summary>
/// The controls that a scene always has. They slide away under a popup, except those that it lets stand, and come back
/// when it has closed; and they leave before the scene does.
/// </summary>
public abstract class SceneLayoutController<TView> : ViewController<TView>, IDismissible where TView : Component, ILayoutItemProvider
{
    readonly List<LayoutItemAnimator> _animators = [];

    /// <summary>What hides the controls; only the last one counts.</summary>
    readonly List<PopupEntry> _stack = [];

    Action? _whenOpened;
    Action? _whenClosed;

    /// <summary>Hides everything but the named items, until <see cref="OpenAnimated"/>.</summary>
    public void CloseAnimated(string[]? ignoredItems, Action? onComplete)
    {
        _stack.Add(new PopupEntry(null, ignoredItems ?? []));
        Reconcile();
        InvokeAfterItemSettle(onComplete);
    }

    /// <summary>Takes back the last closing by hand.</summary>
    public void OpenAnimated(Action? onComplete)
    {
        RemoveEntry(null);
        Reconcile();
        InvokeAfterItemSettle(onComplete);
    }

    public void CloseInstant()
    {
        _stack.Add(new PopupEntry(null, []));
        SnapAllToTargets();
    }

    public void OpenInstant()
    {
        RemoveEntry(null);
        SnapAllToTargets();
    }

    /// <summary>Brings in the whole layout, when the views before it have closed.</summary>
    public void OpenLayout(Action? onComplete)
    {
        if (viewOperator is { State: ViewState.Opened })
            return;
        _whenOpened += onComplete;
        Open(forceOpen: false, queuePriority: 0);
    }

    /// <summary>Sends the whole layout away. One that isn't open has left already.</summary>
    public void CloseLayout(Action? onComplete)
    {
        if (!isOpen)
        {
            onComplete?.Invoke();
            return;
        }
        _whenClosed += onComplete;
        Close();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<ScreenOpenedEvent>(OnScreenOpened);
        this.UnfollowEvent<ScreenClosedEvent>(OnScreenClosed);
        this.UnfollowStream<SceneUnloadingStream>(OnSceneClosing);
        foreach (var animator in _animators)
            animator.KillDriver();
        _stack.Clear();
        OnDismiss();
    }

    protected override void Build()
    {
        _animators.Clear();
        foreach (var (key, config) in view.Items)
            _animators.Add(new LayoutItemAnimator(key, config, view.BaseMoveDistance, view.CloseDuration, view.Ease));

        var opening = viewOperator!;
        opening.OpeningDuration = view.OpenDuration;
        opening.ClosingDuration = view.CloseDuration;
        opening.OnStartedOpening += Listen;
        opening.OnCompletedOpening += () => Tell(ref _whenOpened);
        opening.OnCompletedClosing += () => Tell(ref _whenClosed);
        foreach (var animator in _animators)
        {
            if (view.AnimateOnFirstOpen && !animator.IsThereFirst)
                opening.WhileOpening += animator.DriveTo;
            else
                animator.DriveTo(1);
        }
        if (view.AnimateOnSceneChange)
            opening.WhileClosing += DriveAll;
    }

    /// <summary>The scene ends.</summary>
    protected virtual void OnDismiss()
    {
    }

    /// <summary>Whether a screen of this name is the layout itself.</summary>
    protected virtual bool IsSelfScreen(string screenName) => false;

    void Listen()
    {
        // A layout that comes back while it leaves listens already.
        this.UnfollowEvent<ScreenOpenedEvent>(OnScreenOpened);
        this.UnfollowEvent<ScreenClosedEvent>(OnScreenClosed);
        this.UnfollowStream<SceneUnloadingStream>(OnSceneClosing);
        this.FollowEvent<ScreenOpenedEvent>(OnScreenOpened);
        this.FollowEvent<ScreenClosedEvent>(OnScreenClosed);
        if (view.AnimateOnSceneChange)
            this.FollowStream<SceneUnloadingStream>(OnSceneClosing, SceneUnloadingStream.Order.LayoutClose);
    }

    void OnScreenOpened(ScreenOpenedEvent opened)
    {
        if (!opened.ParticipatesInLayoutAnim || IsSelfScreen(opened.ScreenName))
            return;
        // A popup that comes back while it closes is still there.
        RemoveEntry(opened.ScreenName);
        _stack.Add(new PopupEntry(opened.ScreenName, opened.IgnoredLayoutItems));
        Reconcile();
    }

    void OnScreenClosed(ScreenClosedEvent closed)
    {
        if (closed.ParticipatedInLayoutAnim && !IsSelfScreen(closed.ScreenName) && RemoveEntry(closed.ScreenName))
            Reconcile();
    }

    void OnSceneClosing(SceneUnloadingStream stream)
    {
        // Under a popup the controls have left already.
        if (_stack.Count > 0)
            stream.End();
        else
            CloseLayout(stream.End);
    }

    bool RemoveEntry(string? screenName)
    {
        var index = _stack.FindLastIndex(entry => entry.ScreenName == screenName);
        if (index >= 0)
            _stack.RemoveAt(index);
        return index >= 0;
    }

    void Reconcile()
    {
        if (view == null)
            return;
        foreach (var animator in _animators)
        {
            var (isShown, isRaised) = TargetOf(animator);
            animator.DriveTo(isShown ? 1 : 0, view.OpenDuration, view.CloseDuration, view.Ease);
            animator.SetCanvasOverrideEnabled(isRaised);
        }
    }

    void SnapAllToTargets()
    {
        foreach (var animator in _animators)
        {
            var (isShown, isRaised) = TargetOf(animator);
            animator.DriveTo(isShown ? 1 : 0);
            animator.SetCanvasOverrideEnabled(isRaised);
        }
    }

    (bool IsShown, bool IsRaised) TargetOf(LayoutItemAnimator item)
    {
        var isIgnored = _stack.Count > 0 && _stack[^1].Ignored.Contains(item.Key);
        var stays = item.StaysUnderPopups && _stack.TrueForAll(static entry => entry.ScreenName != null);
        return (_stack.Count == 0 || isIgnored || stays, isIgnored);
    }

    void InvokeAfterItemSettle(Action? onComplete)
    {
        if (onComplete == null)
            return;
        var moving = _animators.Where(static animator => animator.HasActiveDriver).ToArray();
        var left = moving.Length;
        if (left == 0)
            onComplete();
        foreach (var animator in moving)
        {
            animator.RegisterDriverCompleted(() =>
            {
                if (--left == 0)
                    onComplete();
            });
        }
    }

    void DriveAll(float progress)
    {
        foreach (var animator in _animators)
            animator.DriveTo(progress);
    }

    static void Tell(ref Action? listeners)
    {
        var told = listeners;
        listeners = null;
        told?.Invoke();
    }

    /// <summary>One reason to hide the controls: a screen, or none for a closing by hand.</summary>
    readonly record struct PopupEntry(string? ScreenName, string[] Ignored);
}
