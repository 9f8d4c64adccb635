using System;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>The videos that a player chooses to watch for a reward.</summary>
public interface IRewardedController
{
    /// <summary>Shows a video. The callback hears the outcome once; only Success earns the reward.</summary>
    void Show(ScreenInternal screen, string reason, Action<RewardedAttemptResult>? callback = null);

    bool IsReady { get; }

    /// <summary>Seconds.</summary>
    float TimeSinceLastImpression { get; }
}
