/*
 * Measures the screen, reports changes of its orientation or size, and turns the game's chosen
 * directions into the ones that the device's rotation lock leaves open. Init hooks into resizing
 * and scene changes; each loaded scene applies the directions and, if both upright and lying are
 * chosen, starts a routine that polls the lock. All writes to ScreenRotation go through
 * SwitchAutoRotation, which combines the remembered choice with the lock. Listeners are either
 * dropped when a scene unloads or kept until the program ends.
 */
using System;
using System.Collections;
using System.Numerics;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>Tells how the screen is held and how large it is, and keeps to the device's rotation lock.</summary>
public static class OrientationManager
{
    /// <summary>
    /// These four hold what the game chose, while ScreenRotation holds what is left of it under the
    /// lock. Without them the choice could not be restored once the lock is lifted.
    /// </summary>
    static bool _AutorotateToPortrait;
    static bool _AutorotateToPortraitUpsideDown;
    static bool _AutorotateToLandscapeLeft;
    static bool _AutorotateToLandscapeRight;
    /// <summary>
    /// What SwitchAutoRotation applied last; FollowLock compares against it to notice a change.
    /// </summary>
    static bool _LatestLockState;
    static bool _ForceLock;
    /// <summary>
    /// True makes the next scene load read the choice from ScreenRotation; false keeps the one
    /// already held here.
    /// </summary>
    static bool _RefreshConfigNeeded = true;
    static Routine? _ListenerCoroutine;
    static Action<ScreenOrientation, Vector2>? _OnOrientationChanged;
    static Action<ScreenOrientation, Vector2>? _OnOrientationChangedPersistent;
    /// <summary>
    /// Made when first asked. A forced lock is checked before it, so the detector is not consulted
    /// while one holds.
    /// </summary>
    static BaseAutoRotationDetector? _AutoRotationDetector;

    /// <summary>
    /// The four directions need no reset, because the refresh flag makes the next scene load read
    /// them again.
    /// </summary>
    static OrientationManager() => App.Ended += static () =>
    {
        _ForceLock = false;
        _RefreshConfigNeeded = true;
        _ListenerCoroutine = null;
        _OnOrientationChanged = _OnOrientationChangedPersistent = null;
        _AutoRotationDetector = null;
    };

    /// <summary>Upright, or lying on its left side; a square counts as lying.</summary>
    public static ScreenOrientation CurrentOrientation { get; private set; }

    /// <summary>In pixels.</summary>
    public static Vector2 ScreenSize { get; private set; }

    static bool IsUpright => Screen.Pixels.X < Screen.Pixels.Y;

    /// <summary>Whether the picture may turn with the device.</summary>
    internal static bool AllowAutoRotation =>
        !_ForceLock && (_AutoRotationDetector ??= ReflectionHelper.GetServiceInstance<BaseAutoRotationDetector>()).AutoRotationEnabled;

    /// <summary>Hears each change until the scene changes.</summary>
    public static void AddListener(Action<ScreenOrientation, Vector2> action) => _OnOrientationChanged += action;

    public static void RemoveListener(Action<ScreenOrientation, Vector2> action) => _OnOrientationChanged -= action;

    public static void AddPersistentListener(Action<ScreenOrientation, Vector2> action) => _OnOrientationChangedPersistent += action;

    public static void RemovePersistentListener(Action<ScreenOrientation, Vector2> action) => _OnOrientationChangedPersistent -= action;

    /// <summary>Lets the picture turn, or holds it as it stands.</summary>
    public static void SetAutoRotation(bool active)
    {
        _ForceLock = !active;
        SwitchAutoRotation(AllowAutoRotation);
    }

    /// <summary>Chooses the ways in which the picture may stand.</summary>
    public static void SetAutoRotation(bool portrait, bool portraitUpsideDown, bool landscapeLeft, bool landscapeRight)
    {
        // Choosing directions also lifts a forced lock, and it keeps the next scene load from
        // overwriting the choice with what ScreenRotation holds.
        _ForceLock = _RefreshConfigNeeded = false;
        _AutorotateToPortrait = portrait;
        _AutorotateToPortraitUpsideDown = portraitUpsideDown;
        _AutorotateToLandscapeLeft = landscapeLeft;
        _AutorotateToLandscapeRight = landscapeRight;
        SwitchAutoRotation(AllowAutoRotation);
    }

    internal static void Init()
    {
        // Measured before listening, so that the first resize has real values to be compared with.
        Measure();
        Screen.Resized += OnResized;
        Scenes.Loaded += static _ => StartProcess();
        Scenes.Unloaded += static _ =>
        {
            // Stopped first, so that the routine does not put the lock back after the directions
            // are opened below.
            CoroutineManager.Stop(_ListenerCoroutine);
            _OnOrientationChanged = null;
            // Otherwise the next scene would take what the lock forbids for the game's own choice.
            SwitchAutoRotation(allow: true);
            _RefreshConfigNeeded = true;
        };
    }

    static void StartProcess()
    {
        if (_RefreshConfigNeeded)
        {
            _AutorotateToPortrait = ScreenRotation.Portrait;
            _AutorotateToPortraitUpsideDown = ScreenRotation.PortraitUpsideDown;
            _AutorotateToLandscapeLeft = ScreenRotation.LandscapeLeft;
            _AutorotateToLandscapeRight = ScreenRotation.LandscapeRight;
        }
        _RefreshConfigNeeded = false;
        SwitchAutoRotation(AllowAutoRotation);
        // The lock makes no difference to a game that only stands one way.
        if (_AutorotateToPortrait && (_AutorotateToLandscapeLeft || _AutorotateToLandscapeRight))
            _ListenerCoroutine = CoroutineManager.Invoke(FollowLock());
    }

    static IEnumerator FollowLock()
    {
        while (true)
        {
            // A change of the device's lock is thus picked up about a second later at most, not at
            // once.
            yield return Wait.RealSeconds(1);
            // With only two states, a difference means that the opposite of the last one is the
            // current one.
            if (AllowAutoRotation != _LatestLockState)
                SwitchAutoRotation(!_LatestLockState);
        }
    }

    /// <summary>
    /// Without permission to turn, only the group that matches the present shape stays open. At
    /// 1080 x 1920 with all four chosen, both portrait directions remain and both landscape ones go
    /// off, so the picture may still flip upside down but not lie down.
    /// </summary>
    static void SwitchAutoRotation(bool allow)
    {
        _LatestLockState = allow;
        var mayStand = allow || IsUpright;
        var mayLie = allow || !IsUpright;
        ScreenRotation.Portrait = mayStand && _AutorotateToPortrait;
        ScreenRotation.PortraitUpsideDown = mayStand && _AutorotateToPortraitUpsideDown;
        ScreenRotation.LandscapeLeft = mayLie && _AutorotateToLandscapeLeft;
        ScreenRotation.LandscapeRight = mayLie && _AutorotateToLandscapeRight;
    }

    static void OnResized()
    {
        // Taken before Measure overwrites both values; a resize that changes neither is not
        // reported.
        var before = (CurrentOrientation, ScreenSize);
        Measure();
        if (before == (CurrentOrientation, ScreenSize))
            return;
        _OnOrientationChanged.SafeInvoke(CurrentOrientation, ScreenSize);
        _OnOrientationChangedPersistent.SafeInvoke(CurrentOrientation, ScreenSize);
    }

    static void Measure()
    {
        // Only the shape is known here, so a screen lying on its right side is reported as
        // LandscapeLeft too.
        CurrentOrientation = IsUpright ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;
        ScreenSize = Screen.Pixels;
    }
}
