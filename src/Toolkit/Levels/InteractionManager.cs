using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Levels;

/// <summary>
/// Switches touch off and on in a level. Blocks are counted, so that several can hold the same thing; whoever blocks
/// unblocks once.
/// </summary>
public sealed class InteractionManager : IInitializable, IDismissible
{
    /// <summary>The key that a booster blocks while no other may start.</summary>
    public const string PowerupRunning = "powerup-running";

    [Resolve(false)] readonly SceneLoader? _scenes;

    /// <summary>Blocked until the scene is ready.</summary>
    readonly int[] _groups = [1, 1];

    readonly Dictionary<string, int> _keys = [];

    /// <summary>A key was blocked or unblocked.</summary>
    public event Action? KeysChanged;

    public void Initialize()
    {
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.EnableInteraction);
        this.FollowStream<LevelCompletedStream>(BlockButtons, LevelCompletedStream.Order.DisableInteraction);
        this.FollowEvent<AllWordsFoundEvent>(BlockBoard);
        if (_scenes is not { TransitionPending: true })
            UnblockAll();
    }

    public void Dismiss()
    {
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowStream<LevelCompletedStream>(BlockButtons);
        this.UnfollowEvent<AllWordsFoundEvent>(BlockBoard);
    }

    public bool IsBlocked(InteractionGroup group) => _groups[(int)group] > 0;

    public void Block(InteractionGroup group) => _groups[(int)group]++;

    public void Unblock(InteractionGroup group)
    {
        if (IsBlocked(group))
            _groups[(int)group]--;
    }

    public void BlockAll()
    {
        Block(InteractionGroup.UI);
        Block(InteractionGroup.Game);
    }

    public void UnblockAll()
    {
        Unblock(InteractionGroup.UI);
        Unblock(InteractionGroup.Game);
    }

    public bool IsBlocked(string key) => _keys.GetValueOrDefault(key) > 0;

    public void Block(string key) => Change(key, 1);

    public void Unblock(string key)
    {
        if (IsBlocked(key))
            Change(key, -1);
    }

    void Change(string key, int by)
    {
        _keys[key] = _keys.GetValueOrDefault(key) + by;
        KeysChanged?.Invoke();
    }

    void Begin(SceneLoadingStream stream)
    {
        UnblockAll();
        stream.End();
    }

    void BlockBoard() => Block(InteractionGroup.Game);

    // Nobody unblocks after this: the scene ends with the level.
    void BlockButtons(LevelCompletedStream stream)
    {
        Block(InteractionGroup.UI);
        stream.End();
    }
}
