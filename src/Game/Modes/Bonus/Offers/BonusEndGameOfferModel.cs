using System;
using Tervin.Palvo.View;

namespace Velk.Modes.Bonus;

public enum BonusEndGameOfferVariant
{
    TimeOut = 0,
    Congrats = 1,
}

/// <summary>What is offered at the end of a bonus round: more time, or more coins.</summary>
public sealed class BonusEndGameOfferModel(BonusEndGameOfferVariant variant) : ViewModel(forceOpen: true, queuePriority: 0)
{
    public BonusEndGameOfferVariant Variant => variant;

    public int WordsLeft { get; init; }

    public int CoinsEarned { get; init; }

    public int ExtraSeconds { get; init; }

    /// <summary>The round goes its way.</summary>
    public required Action OnContinue { get; init; }

    /// <summary>The video for more time was seen.</summary>
    public Action? OnExtraTime { get; init; }
}
