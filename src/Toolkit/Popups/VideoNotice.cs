/*
 * Turns the result of a rewarded video attempt into a notice, or into none when the video
 * succeeded or was aborted.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Popups;

/// <summary>Tells a player why the video that was asked for did not come.</summary>
public sealed class VideoNotice
{
    [Resolve] readonly SimplePopupController _notice = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;

    public void Explain(RewardedAttemptResult result)
    {
        // The model carries no message, so the controller falls back to its own localized text.
        if (result is RewardedAttemptResult.NoConnection or RewardedAttemptResult.NoConnectionWithFill)
            _noConnection.Open(new SimplePopupModel());
        else if (result is not (RewardedAttemptResult.Success or RewardedAttemptResult.Aborted))
            _notice.Open(new SimplePopupModel(Localization.GetText("NoVideoPopupText")));
    }
}
