using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Velk.Progression.Redeem;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Redeem;

/// <summary>Gives what a code brings, all in one write, and shows it as soon as the screen is free for it.</summary>
public sealed class RedeemRewardGranter : IInitializable, IDismissible
{
    const string Source = "redeem";

    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly SceneLoader _scenes = null!;

    RedeemResult? _toShow;

    /// <summary>Whether the scene still shows the level from which a code has taken the player.</summary>
    bool _isOutdated;

    public void Initialize() => this.FollowStream<SceneLoadingStream>(OnSceneReady, SceneLoadingStream.Order.SceneReady);

    public void Dismiss() => this.UnfollowStream<SceneLoadingStream>(OnSceneReady);

    /// <summary>Makes everything the player's at once; false when this request has been answered before.</summary>
    internal bool Grant(RedeemResult result, string request) => _rewards.GrantOnce(Source, request, result.Bundle, Source, () =>
    {
        if (result.Level is { } level && level.Target > _progress.CurrentLevel)
        {
            _progress.SkipToLevel(level.Target);
            _isOutdated = true;
        }
        if (result.Daily is { } daily)
            this.SendEvent(new DailyGrantRedeemedEvent(daily));
    });

    internal void Show(RedeemResult result)
    {
        _toShow = result;
        Continue();
    }

    void OnSceneReady(SceneLoadingStream stream)
    {
        stream.End();
        Continue();
    }

    void Continue()
    {
        // Between two scenes there is nobody to show anything; the next one calls again.
        if (_scenes.TransitionPending)
            return;
        if (_isOutdated)
        {
            _isOutdated = false;
            if (FindSceneToRenew() is { } scene)
            {
                _scenes.Load(scene, skipTransition: false);
                return;
            }
        }
        if (_toShow is not { } gift)
            return;
        _toShow = null;
        if (gift.Bundle.Count == 0)
            return;
        _rewards.OpenRewardsPopup(new RewardClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            RewardItems = [.. gift.Bundle.Select(item => _rewards.CreateRewardItemData(item.Reward, item.Count))],
            OnChunkDelivered = _rewards.Deliver,
        });
    }

    /// <summary>The end of a running level would skip another one. A bonus round leads back to the menu, which knows what comes next.</summary>
    static Scene? FindSceneToRenew()
    {
        var name = Scenes.Active.Name;
        return name == SceneLoader.GetSceneName(Scene.Menu) || name == SceneLoader.GetSceneName(Scene.BonusGame) ? Scene.Menu
            : name == SceneLoader.GetSceneName(Scene.Game) ? Scene.Game
            : null;
    }
}
