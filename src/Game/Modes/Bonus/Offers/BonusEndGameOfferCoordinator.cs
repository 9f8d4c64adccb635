using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Rewards;
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

/// <summary>Decides what a bonus round offers: once more time when the clock has run out, and its coins at the end.</summary>
public sealed class BonusEndGameOfferCoordinator : IInitializable, IDismissible
{
    [Resolve] readonly BonusLevelController _round = null!;
    [Resolve] readonly BonusSessionStore _store = null!;
    [Resolve] readonly BonusLevelConfig _config = null!;
    [Resolve] readonly BonusLevelProgress _progress = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly BonusEndGameOfferViewController _offer = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    bool _hasShownCoins;

    public void Initialize()
    {
        _round.TimeoutGate = OfferTime;
        this.FollowStream<LevelCompletedStream>(ShowCoins, LevelCompletedStream.Order.EndGameOffer);
    }

    public void Dismiss()
    {
        _round.TimeoutGate = null;
        this.UnfollowStream<LevelCompletedStream>(ShowCoins);
        // Who leaves during the celebration finds the coins in the counter.
        if (!_hasShownCoins)
            _rewards.Deliver(_rewards.CreateRewardItemData(RewardType.Coin, _round.LastEarnedCoins), _round.LastEarnedCoins);
    }

    /// <summary>Whether the round waits for the player's answer.</summary>
    bool OfferTime()
    {
        if (_offer.isOpen)
            return true;
        var round = _progress.Current;
        if (!_config.TimeOfferEnabled || _session.FoundWordsCount == 0 || _store.WasTimeOfferShown(round))
            return false;
        _store.SaveTimeOfferShown(round);
        _offer.Open(new BonusEndGameOfferModel(BonusEndGameOfferVariant.TimeOut)
        {
            WordsLeft = Math.Max(0, _round.Target - _session.FoundWordsCount),
            ExtraSeconds = (int)_config.ExtraSeconds,
            OnContinue = _round.CompleteLevel,
            OnExtraTime = () => _round.Extend(_config.ExtraSeconds),
        });
        return true;
    }

    void ShowCoins(LevelCompletedStream stream)
    {
        if (_round.LastEarnedCoins <= 0)
        {
            stream.End();
            return;
        }
        _hasShownCoins = true;
        _offer.Open(new BonusEndGameOfferModel(BonusEndGameOfferVariant.Congrats)
        {
            CoinsEarned = _round.LastEarnedCoins,
            OnContinue = stream.End,
        });
    }
}
