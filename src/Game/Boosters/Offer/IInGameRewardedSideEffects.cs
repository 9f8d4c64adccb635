/*
 * Keeps the offer's logic apart from timers, view, ads and coins; the outcome of an ad comes back
 * through the callback, true or false.
 */
using System;

namespace Velk.Boosters.Offer;

/// <summary>What the offer can make happen around it.</summary>
public interface IInGameRewardedSideEffects
{
    void StartEntryTimer(int seconds);

    void StartCountdownTimer(int seconds);

    void StopAllTimers();

    void PauseTimers();

    void UnpauseTimers();

    void OpenView();

    void CloseView();

    void PerformShake();

    void UpdateTimerDisplay(int remainingSeconds);

    void ShowRewardedAd(Action<bool> onResult);

    void GrantReward(int coins);
}
