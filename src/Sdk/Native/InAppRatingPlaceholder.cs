using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Native;

/// <summary>Only notes in the log that the question would have come.</summary>
sealed class InAppRatingPlaceholder : BaseInAppRating
{
    public override void Request(Action<bool>? callback) => Log.Info(Tag.RATING, "Requested to show in-app rating.");
}
