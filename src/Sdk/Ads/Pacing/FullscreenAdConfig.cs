/*
 * Holds the remote settings for interstitials and for ads on return from the background, and
 * offers them through two nested classes. Refresh replaces both objects; until it is called, the
 * defaults of their classes apply. The properties look the values up at each read, so callers see
 * a refresh at once and shouldn't keep copies. Cooldown and RequiredTime also depend on the
 * player's progress, by way of Grow.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>The remote values that pace full-screen ads.</summary>
static class FullscreenAdConfig
{
    static InterConfig _interConfig = new();
    static BGInterConfig _bgInterConfig = new();

    /// <summary>
    /// Puts the defaults back, so that a later run in the same process doesn't begin with old
    /// values.
    /// </summary>
    static FullscreenAdConfig() => App.Ended += static () => (_interConfig, _bgInterConfig) = (new(), new());

    /// <summary>Reads both anew. What counts may depend on facts about the player, so this follows those too.</summary>
    public static void Refresh()
    {
        _interConfig = RemoteConfigManager.GetJsonClass("QZL_inter_config", new InterConfig(), QuasselJson.BINDING_FLAGS);
        _bgInterConfig = RemoteConfigManager.GetJsonClass("QZL_background_interstitial", new BGInterConfig(), QuasselJson.BINDING_FLAGS);
    }

    /// <summary>A value that changes by a step after every so many levels.</summary>
    static int Grow(int start, int change, int levelPeriod) =>
        levelPeriod == 0 ? start : (int)Math.Clamp(start + (long)(UserData.GetProgress() / levelPeriod) * change, int.MinValue, int.MaxValue);

    /// <summary>
    /// Cooldown never falls below the minimum. With a start of 60, a change of -5 every 10 levels
    /// and a progress of 37, Grow takes 3 whole steps and gives 45; a minimum of 50 makes that 50.
    /// A period of 0 means no change and avoids a division by zero.
    /// </summary>
    public static class InterstitialConfig
    {
        public static int MinLevel => _interConfig.minLevel;

        public static int MinRequiredDays => _interConfig.minRequiredDays;

        public static string ConstraintLogic => _interConfig.constraintLogic;

        public static int LevelInterval => _interConfig.levelInterval;

        public static bool FirstSessionSkip => _interConfig.firstSessionSkip;

        public static int MaxInterPerSession => _interConfig.maxInterPerSession;

        public static bool ResetCooldownAfterRewarded => _interConfig.resetCooldownAfterRewarded;

        public static bool DisableB2B => _interConfig.disableB2B;

        /// <summary>Seconds between two ads at the player's level.</summary>
        public static int Cooldown => Math.Max(
            _interConfig.minimumInterval,
            Grow(_interConfig.defaultInterval, _interConfig.intervalChange, _interConfig.intervalChangeLevelPeriod));
    }

    public static class BackgroundInterConfig
    {
        public static int MinimumLevel => _bgInterConfig.minimumLevel;

        public static int Timeout => _bgInterConfig.timeout;

        public static IReadOnlySet<string> RestrictedScenes => _bgInterConfig.restrictedScenes;

        public static bool PreBgInterScreenEnabled => _bgInterConfig.preBgInterScreenEnabled;

        /// <summary>Seconds away that are needed at the player's level.</summary>
        public static int RequiredTime
        {
            get
            {
                // The bound depends on the direction: a falling time stops at the minimum, and a
                // rising or constant one at the maximum. From 30, with 10 more every 5 levels, a
                // progress of 12 gives 50, which a maximum of 45 cuts to 45.
                var time = Grow(_bgInterConfig.requiredTime, _bgInterConfig.requiredTimeChange, _bgInterConfig.requiredTimeChangeLevelPeriod);
                return _bgInterConfig.requiredTimeChange < 0
                    ? Math.Max(time, _bgInterConfig.minimumRequiredTime)
                    : Math.Min(time, _bgInterConfig.maximumRequiredTime);
            }
        }
    }
}
