/*
 * Runs the store's review flow as a coroutine that first requests a review, then launches it,
 * waiting for each step without blocking. A pause is reported before the coroutine starts, and the
 * matching resume follows either outcome, ahead of the callback. The callback receives true only
 * if both steps end without an error.
 */
using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Lets the store ask for a review. Whether the player wrote one, nobody learns.</summary>
sealed class InAppRatingAndroid : BaseInAppRating
{
    readonly ReviewManager _reviewManager = new();

    public override void Request(Action<bool>? callback)
    {
        AppPauseTracker.NotifyPause(PauseReason.InAppRating);
        CoroutineManager.Invoke(Ask(callback));
    }

    IEnumerator Ask(Action<bool>? callback)
    {
        var review = _reviewManager.RequestReviewFlow();
        yield return Wait.Until(() => review.IsDone);
        var error = review.Error;
        if (error != ReviewErrorCode.NoError)
        {
            Log.Error(Tag.RATING, $"Error requesting review status: {error}");
        }
        else
        {
            var launch = _reviewManager.LaunchReviewFlow(review);
            yield return Wait.Until(() => launch.IsDone);
            // Overwrites the request's result, so the final callback judges whichever step ran
            // last.
            error = launch.Error;
            if (error != ReviewErrorCode.NoError)
                Log.Error(Tag.RATING, $"Error requesting user review: {error}");
        }
        AppPauseTracker.NotifyResume(PauseReason.InAppRating);
        callback.SafeInvoke(error == ReviewErrorCode.NoError);
    }
}
