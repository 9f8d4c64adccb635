using System;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;

namespace Velk.Reports;

/// <summary>The seconds that a player has spent in a level, however often it was left.</summary>
/// <param name="store">Keeps them, one level for each mode.</param>
/// <param name="mode">The mode.</param>
sealed class LevelPlayTime(PersistentDataManager store, string mode)
{
    const string PD_KEY_TIME = "level_play_time";
    const string PD_KEY_UNIQUE_ID = "level_play_unique_id";

    float _seconds;
    float? _since;

    public float Seconds => _seconds + (_since is { } start ? Math.Max(0, Played - start) : 0);

    // A level may stand open for a night.
    static float Played => SessionTracker.TotalTimeSpent;

    public void Enter(string uniqueId)
    {
        var isKnown = store.Get(PD_KEY_UNIQUE_ID, mode, "") == uniqueId;
        _seconds = isKnown ? Math.Max(0, store.Get(PD_KEY_TIME, mode, 0f)) : 0;
        store.Set(PD_KEY_UNIQUE_ID, mode, uniqueId);
        Resume();
    }

    public void Resume()
    {
        _since ??= Played;
        Save();
    }

    public void Pause()
    {
        _seconds = Seconds;
        _since = null;
        Save();
    }

    public void Forget()
    {
        _since = null;
        store.Delete(PD_KEY_TIME, mode);
        store.Delete(PD_KEY_UNIQUE_ID, mode);
    }

    void Save() => store.Set(PD_KEY_TIME, mode, _seconds);
}
