using System;
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Tells services that are no scene objects of every frame and of what happens to the program.</summary>
public sealed class MonoActionManager : Component
{
    Action? _onUpdate;
    Action<bool>? _onApplicationPause;
    Action? _onApplicationQuit;
    Action<bool>? _onApplicationFocus;
    bool _firstPauseFocusCompleted;

    /// <summary>The one of the program; it outlives every scene.</summary>
    public static MonoActionManager Create()
    {
        var owner = new SceneObject(nameof(MonoActionManager));
        owner.Persist();
        return owner.Add<MonoActionManager>();
    }

    public void AddUpdateListener(Action listener) => _onUpdate += listener;

    public void RemoveUpdateListener(Action listener) => _onUpdate -= listener;

    /// <summary>Hears true when the program is set aside and false when it comes back.</summary>
    public void AddPauseListener(Action<bool> listener) => _onApplicationPause += listener;

    public void RemovePauseListener(Action<bool> listener) => _onApplicationPause -= listener;

    public void AddFocusListener(Action<bool> listener) => _onApplicationFocus += listener;

    public void RemoveFocusListener(Action<bool> listener) => _onApplicationFocus -= listener;

    public void AddQuitListener(Action listener) => _onApplicationQuit += listener;

    public void RemoveQuitListener(Action listener) => _onApplicationQuit -= listener;

    protected override void OnUpdate() => _onUpdate.SafeInvoke();

    protected override void OnFocus(bool focused) => _onApplicationFocus.SafeInvoke(focused);

    protected override void OnPause(bool paused)
    {
        // Nobody comes back who was never away: some systems report a return at the start.
        _firstPauseFocusCompleted |= paused;
        if (_firstPauseFocusCompleted)
            _onApplicationPause.SafeInvoke(paused);
    }

    protected override void OnQuit() => _onApplicationQuit.SafeInvoke();
}
