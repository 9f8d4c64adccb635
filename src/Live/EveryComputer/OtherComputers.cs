using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Misc;

namespace Velk.EveryComputer;

/// <summary>A game that was left open looks, when the player comes back to it, whether the journey has gone on elsewhere.</summary>
public sealed class OtherComputers : IInitializable, IRefreshable
{
    bool _hadFocus = true;
    bool _isTold;

    public void Initialize() => _hadFocus = App.HasFocus;

    public void Refresh()
    {
        var isBack = App.HasFocus && !_hadFocus;
        _hadFocus = App.HasFocus;
        if (isBack && !_isTold && CloudFolder.IsChosen)
            CloudFolder.LookForNews(isNew => MainThreadDispatcher.Enqueue(() => Tell(isNew)));
    }

    // Whatever covers the game, such as a purchase, is finished first.
    void Tell(bool isNew)
    {
        if (!isNew || _isTold || App.IsClosing || AppPauseTracker.IsPausedInternally)
            return;
        _isTold = true;
        SharedFolderDialog.TellNews();
    }
}
