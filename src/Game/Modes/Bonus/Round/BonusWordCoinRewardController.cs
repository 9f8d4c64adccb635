/*
 * Pays the configured coins for a found word that has a placement. The session store is credited
 * first; then a coin view flies from the middle of the word to the panel, whose counter rises as
 * coins land. Views in flight stay in a list until their claim completes or Dismiss despawns them.
 */
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Rewards;
using Velk.Board.Dragging;
using Velk.Board.Layouts;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Modes.Bonus;

/// <summary>Every copy pays: its coins are noted at once, and fly to the ticket.</summary>
public sealed class BonusWordCoinRewardController : IInitializable, IDismissible
{
    static readonly ProjectileAnimationModel Flight = new() { InitialMove = 40, InitialMoveDuration = 0.25f, DelayBetweenInitialItems = 0 };

    [Resolve] readonly BonusLevelConfig _config = null!;
    [Resolve] readonly BonusSessionStore _store = null!;
    [Resolve] readonly BonusLevelProgress _progress = null!;
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly BonusWordListViewController _panel = null!;
    [Resolve] readonly BonusWordCoinRewardView.Factory _coins = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly UIAudioSource _uiAudio = null!;

    readonly List<BonusWordCoinRewardView> _flying = [];

    // Before the panel, which saves the round with the coins in it.
    public void Initialize() => this.FollowEvent<WordFoundEvent>(Pay, invocationOrder: -5);

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(Pay);
        // Views whose claim has not completed are still listed, and nothing else here would
        // despawn them.
        for (var i = _flying.Count - 1; i >= 0; i--)
            _coins.Despawn(_flying[i]);
        _flying.Clear();
    }

    void Pay(WordFoundEvent found)
    {
        if (_config.CoinsPerWord <= 0 || found.Placement is not { } placement)
            return;
        // Credited before the layout is checked, so the coins count even when no panel is open to
        // receive them.
        _store.AddEarnedCoins(_progress.Current, _config.CoinsPerWord);
        if (!_gameUILayout.isOpen || _panel.CoinFlightTarget is not { } target)
            return;

        var last = new DragPathSnap.Path(found.RunStart, found.RunDir, placement.Length).EndCell;
        // Half the sum of the first and last cell gives the centre of the word, whichever way it
        // runs.
        var middle = (_board.WorldPosOf(found.RunStart) + _board.WorldPosOf(last)) / 2;
        var coins = _coins.Spawn(_gameUILayout.GameComponentsHolder);
        coins.Transform.Position = new(middle, 0);
        _flying.Add(coins);
        coins.RewardItem.FillDataSimple(
            _rewards.CreateRewardItemData(RewardType.Coin, _config.CoinsPerWord), null, new ProjectiledClaimAnim(null, Flight));
        coins.RewardItem.Claim(0, target, Land, () =>
        {
            _flying.Remove(coins);
            _coins.Despawn(coins);
        });
    }

    void Land(int amount)
    {
        // Only sound and shown number change here; Pay has already credited the store, and adding
        // again would pay twice.
        _uiAudio.PlayCoinIncrease();
        _panel.AddCoinsToCounter(amount);
    }
}
