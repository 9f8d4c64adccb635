namespace Tervin.Quassel.Core;

/// <summary>Leaves out the reports of coming back that a device may send before the program was ever set aside.</summary>
sealed class MonoManagerPlaceholder : BaseMonoManager
{
    bool _firstPauseCompleted;

    protected override void OnPause(bool paused)
    {
        _firstPauseCompleted |= paused;
        if (_firstPauseCompleted)
            InvokeOnPause(paused);
    }
}
