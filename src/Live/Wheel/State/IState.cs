using System;

namespace Velk.FortuneWheel
{
    /// <summary>How the wheel stands, for whoever only wants to know that.</summary>
    public interface IState
    {
        StateType GetState();

        PeriodConfig GetResetPeriod();

        /// <summary>Looks anew whether the wheel is there and still has a free spin.</summary>
        void RecheckFirstOpenGate();
    }
}

namespace Velk.FortuneWheel.Standard
{
    /// <summary>The daily wheel. A landing on the golden slice adds a round: what is shown leaves those out, what is actual counts them.</summary>
    public interface IState
    {
        /// <summary>Whether the wheel may open by itself again.</summary>
        bool ShouldShow();

        /// <summary>The player has seen the wheel.</summary>
        void SetShown();

        /// <summary>What lies on the slices now; none once all is spun.</summary>
        ItemData[]? GetItems();

        /// <summary>What the next spin gives: the slice, then what is in its box.</summary>
        ItemData[]? GetRoundRewards();

        RoundInfo? GetNextRoundInfo();

        int GetTotalSpinCount();

        int GetActualRemainingSpinCount();

        int GetShownRemainingSpinCount();

        int GetShownRoundIndex();

        int GetCompletedSpinCount();

        int GetFreeSpinCount();

        /// <summary>Uses up a spin, and changes the slices as it says.</summary>
        void CompleteRound();

        DateTime GetNextAvailableTime();

        DateTime GetFirstAvailableTime();

        int GetHalfSpinCount();

        float GetHalfSpinDuration();
    }
}

namespace Velk.FortuneWheel.Golden
{
    /// <summary>The golden wheel.</summary>
    public interface IState
    {
        ProbabilisticItemShare[] GetItems();

        /// <summary>Draws where the next spin lands.</summary>
        int GetNextSliceIndex();

        /// <summary>A spin is paid for and has not been played.</summary>
        bool PendingDelivery { get; set; }

        int GetHalfSpinCount();

        float GetHalfSpinDuration();

        /// <summary>The player has left the golden wheel.</summary>
        void SetClosed();
    }
}
