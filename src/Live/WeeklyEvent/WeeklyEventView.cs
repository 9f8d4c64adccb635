/*
 * Holds the parts of the event's popup and turns a state into what is visible, while the decisions
 * stay with WeeklyEventViewController. WeeklyEventTemplates sets the parts when the view is built,
 * and the controller then calls the methods on each refresh. SetupProgressBar has to come before
 * SetProgress, which reads the stage amounts kept by it.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.WeeklyEvent;

/// <summary>The season's picture, and below it the time until the event begins or the gifts on the way.</summary>
public sealed class WeeklyEventView : Component
{
    /// <summary>
    /// The items each stage requires, as last given to the bar. The caller's list itself is kept,
    /// so it must not be changed afterwards.
    /// </summary>
    IReadOnlyList<int> _stageAmounts = [];

    internal PopupCard Card { get; set; } = null!;

    /// <summary>On the picture, while the event runs.</summary>
    internal Caption TopCountdown { get; set; } = null!;

    /// <summary>In the place of the gifts, until it begins.</summary>
    internal Shape CenterCountdown { get; set; } = null!;

    internal Label CenterTimerText { get; set; } = null!;

    internal MultiStageProgressBarView ProgressBar { get; set; } = null!;

    /// <summary>Leads on, or only closes.</summary>
    internal Button ActionButton { get; set; } = null!;

    /// <summary>Takes its place while a gift waits.</summary>
    internal Button ClaimButton { get; set; } = null!;

    public Label DescriptionText { get; internal set; } = null!;

    public Button CloseButton => Card.CloseButton;

    public Dim Dim => Card.Dim;

    /// <summary>The button that can be pressed now.</summary>
    public Button ShownButton => ClaimButton.Object.Active ? ClaimButton : ActionButton;

    public void ShowTheme(WeeklyEventTheme theme)
    {
        Card.Thing.Source = theme.Picture;
        Card.Title.Label.SetLocalized("WeeklyEventTitle_" + theme.Key);
        ProgressBar.SetObjectiveIcon(Icons.Load(theme.Icon));
    }

    public void SetupProgressBar(IReadOnlyList<int> stageAmounts)
    {
        // Compared by value, since the controller passes a new list on each refresh; the bar is
        // set up again only when an amount differs.
        if (stageAmounts.SequenceEqual(_stageAmounts))
            return;
        _stageAmounts = stageAmounts;
        ProgressBar.Setup(stageAmounts);
    }

    /// <summary>
    /// Makes one claimed flag per stage from the mask, in the order of the stage amounts.
    /// </summary>
    public void SetProgress(int collectedItems, int claimedMask) => ProgressBar.SetProgress(
        collectedItems, _stageAmounts, [.. _stageAmounts.Select((_, stage) => StageRewardHelper.IsClaimed(claimedMask, stage))]);

    public void ShowAnnouncementState() => Show(hasTopCountdown: false, hasCenterCountdown: true);

    public void ShowActiveState() => Show(hasTopCountdown: true, hasCenterCountdown: false);

    public void ShowFinishedState() => Show(hasTopCountdown: false, hasCenterCountdown: false);

    /// <summary>
    /// Both labels get the time, whichever is visible, so a change of state needs no extra update.
    /// </summary>
    public void SetCountdown(TimeSpan remaining)
    {
        TopCountdown.Label.SetRemainingTime(remaining);
        CenterTimerText.SetRemainingTime(remaining);
    }

    public void SetActionButton(string textKey, bool isClaim)
    {
        ClaimButton.Object.Active = isClaim;
        ActionButton.Object.Active = !isClaim;
        // ShownButton goes by which button is active, so both are switched before the text is set.
        ShownButton.Get<Caption>()!.Label.SetLocalized(textKey);
    }

    public GiftBox CreateAnimatedGiftBoxAtStage(int stageIndex, GiftBox.Factory boxes) => ProgressBar.CreateAnimatedGiftBox(stageIndex, boxes);

    void Show(bool hasTopCountdown, bool hasCenterCountdown)
    {
        TopCountdown.Object.Active = hasTopCountdown;
        CenterCountdown.Object.Active = hasCenterCountdown;
        // The finished state has no countdown but keeps the bar, as gifts may still be taken from
        // it.
        ProgressBar.Object.Active = !hasCenterCountdown;
    }
}
