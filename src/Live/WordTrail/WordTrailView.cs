using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.WordTrail;

/// <summary>The way up the mountain, stop by stop, and what is left to the next one.</summary>
public sealed class WordTrailView : Component
{
    const double CompletedRevealStagger = 0.09;
    const double CompletedRevealDuration = 0.32;
    const double DoubleClaimAppearDuration = 0.35;
    const double DoubleClaimDisappearDuration = 0.25;

    Tween? _doubleClaimTween;
    int _stages;

    internal PopupCard Card { get; set; } = null!;

    internal Label Description { get; set; } = null!;

    /// <summary>Leads on, or only closes.</summary>
    internal Button ActionButton { get; set; } = null!;

    /// <summary>Takes its place while something waits.</summary>
    internal Button ClaimButton { get; set; } = null!;

    /// <summary>From the foot of the mountain upwards.</summary>
    internal IReadOnlyList<WordTrailCard> StageCards { get; set; } = [];

    /// <summary>The last stage, however many there are.</summary>
    internal WordTrailCard FinalCard { get; set; } = null!;

    internal Caption DoubleClaimBadge { get; set; } = null!;

    /// <summary>Where rewards that double the words fly to; there also while nothing is doubled.</summary>
    public Transform DoubleClaimHolder { get; internal set; } = null!;

    public bool IsDoubleClaimShown { get; private set; }

    public Button CloseButton => Card.CloseButton;

    public Dim Dim => Card.Dim;

    /// <summary>The button that can be pressed now.</summary>
    public Button ShownButton => ClaimButton.Object.Active ? ClaimButton : ActionButton;

    public void SetDescription(string text) => Description.SetTextRtl(text);

    public void SetActionButton(string textKey, bool isClaim)
    {
        ClaimButton.Object.Active = isClaim;
        ActionButton.Object.Active = !isClaim;
        ShownButton.Get<Caption>()!.Label.SetLocalized(textKey);
    }

    public void SetCountdown(TimeSpan remaining) => Card.Clock.Label.SetRemainingTime(remaining);

    public void SetDoubleClaimRemaining(TimeSpan remaining) => DoubleClaimBadge.Text = "x2  " + TimerText.Format(remaining);

    /// <summary>Shows the rewards of all stages. The last one is the summit, however many there are.</summary>
    public void ApplyStageBindings(IReadOnlyList<IReadOnlyList<RewardItemData>> stageRewards, int claimedMask, int completedMask)
    {
        _stages = stageRewards.Count;
        for (var stage = 0; stage < _stages; stage++)
        {
            CardForStage(stage).Bind(stageRewards[stage]);
            CardForStage(stage).SetState(StageRewardHelper.IsClaimed(claimedMask, stage), StageRewardHelper.IsClaimed(completedMask, stage));
        }
        for (var spare = _stages - 1; spare < StageCards.Count; spare++)
        {
            StageCards[spare].SetState(claimed: false, StageRewardHelper.IsClaimed(completedMask, _stages - 1));
            StageCards[spare].ShowStone();
        }
    }

    public WordTrailCard CardForStage(int stageIndex) => stageIndex == _stages - 1 ? FinalCard : StageCards[stageIndex];

    /// <summary>The rewards have arrived: one stop after the other is checked.</summary>
    public void PlayCompletedReveals(IReadOnlyList<int> stageIndices)
    {
        for (var i = 0; i < stageIndices.Count; i++)
            CardForStage(stageIndices[i]).PlayCompletedReveal(i * CompletedRevealStagger, CompletedRevealDuration);
    }

    public void ShowDoubleClaimBadge(bool animated)
    {
        IsDoubleClaimShown = true;
        _doubleClaimTween?.Kill();
        var badge = DoubleClaimBadge.Transform;
        badge.Object.Active = true;
        badge.Scale = Vector3.One;
        if (animated)
            _doubleClaimTween = badge.ScaleTo(1, DoubleClaimAppearDuration).From(new Vector3(0.5f, 0.5f, 1)).With(Eases.OutBack);
    }

    public void HideDoubleClaimBadge(bool animated)
    {
        IsDoubleClaimShown = false;
        _doubleClaimTween?.Kill();
        var badge = DoubleClaimBadge.Transform;
        if (animated)
            _doubleClaimTween = badge.ScaleTo(0, DoubleClaimDisappearDuration).With(Eases.InBack).OnComplete(() => badge.Object.Active = false);
        else
            badge.Object.Active = false;
    }
}
