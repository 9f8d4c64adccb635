/*
 * Lays out the states of three live events side by side, with fixed numbers in place of a running
 * game. Each Build instantiates one view per state from a template, pins it into a cell 375 wide
 * and feeds it progress, texts and countdowns through the view's own methods. The weekly event and
 * the word trail take their stages from their configs, and both pass progress on as bit masks or
 * counts worked out here.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Velk.Butterfly;
using Velk.WeeklyEvent;
using Velk.WordTrail;

namespace Velk.Gallery.Specimens;

/// <summary>The weekly event: announced, with a gift that waits, over, with every gift taken; and its six themes.</summary>
sealed class WeeklyEventStates : Specimen
{
    /// <summary>
    /// The number of items each stage requires, in the order of the config; every view gets the
    /// same array for its progress bar.
    /// </summary>
    static readonly int[] Stages = [.. new WeeklyEventConfig().Stages.Select(static stage => stage.RequiredItems)];

    public override Vector2 Size => new(1500, 1334);

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        var themes = WeeklyEventTheme.All;
        for (var i = 0; i < 8; i++)
        {
            var view = WeeklyEventTemplates.View.Instantiate(ui.Parent);
            // Two rows of four cells fill the 1500 by 1334 area. View 5, for example, is in column
            // 1 of the lower row, at -187.5 and -333.5.
            view.Transform.Pin(new(0.5f), new(-562.5f + i % 4 * 375, i < 4 ? 333.5f : -333.5f), new(375, 667));
            // Views 0 to 2 share the first theme and differ in state; from there each view moves
            // on by one, so view 7 shows theme 5. The list must hold at least six.
            var theme = themes[Math.Max(0, i - 2)];
            view.ShowTheme(theme);
            view.SetupProgressBar(Stages);
            // The arguments are days, hours, minutes and seconds: 18 hours and 24 minutes for the
            // announcement, 2 days, 4 hours and 24 minutes for the others.
            view.SetCountdown(new TimeSpan(i == 0 ? 0 : 2, i == 0 ? 18 : 4, 24, 0));
            Show(view, i, theme);
        }
    }

    static void Show(WeeklyEventView view, int state, WeeklyEventTheme theme)
    {
        // The second number has one bit per stage whose gift is taken, so 0b11 means the first
        // two. States from 4 on only show a theme and share the last case.
        var (collected, claimed) = state switch { 1 => (130, 0b1), 2 => (257, 0b11), 3 => (493, 0b1111), _ => (45, 0) };
        view.SetProgress(collected, claimed);
        // Only state 1 and the theme views use the theme's own text, where "%@" gives way to a
        // number.
        if (state is 0 or 2 or 3)
            view.DescriptionText.SetLocalized("WeeklyEventSoonPopupText");
        else
            view.DescriptionText.SetTextRtl(Localization.GetText("EventCollectText(s)_" + theme.Key).Replace("%@", state == 1 ? "110" : "15"));
        if (state == 0)
            view.ShowAnnouncementState();
        else if (state == 2)
            view.ShowFinishedState();
        else
            view.ShowActiveState();
        view.SetActionButton(state is 1 or 2 ? "ClaimText" : state == 0 ? "OkeyButtonText" : "PlayText", isClaim: state is 1 or 2);
    }
}

/// <summary>The word trail: under way, with rewards that wait while every word counts twice, at the summit, and a shorter one.</summary>
sealed class WordTrailStates : Specimen
{
    /// <summary>
    /// Created once and shared by all rewards that Load builds.
    /// </summary>
    static readonly RewardsData Looks = RewardRows.Create();

    public override Vector2 Size => new(1500, 667);

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Canyon);
        Show(ui, 0, completed: 5, claimed: 5, left: 13, "PlayText");
        Show(ui, 1, completed: 6, claimed: 4, left: 37, "ClaimText").ShowDoubleClaimBadge(animated: false);
        Show(ui, 2, completed: 11, claimed: 11, left: 0, "PlayText");
        Show(ui, 3, completed: 1, claimed: 0, left: 5, "OkeyButtonText", stages: 7);
    }

    /// <summary>
    /// Completed and claimed count stages from the first one on; when completed is the larger, the
    /// stages between them have rewards waiting.
    /// </summary>
    static WordTrailView Show(Ui ui, int column, int completed, int claimed, int left, string button, int stages = 11)
    {
        var config = new WordTrailConfig();
        // Keeps the last stages of a config made for this view alone, so the shorter trail leaves
        // the other columns as they are.
        config.Stages = [.. config.Stages.TakeLast(stages)];
        var view = WordTrailTemplates.View.Instantiate(ui.Parent);
        view.Transform.Pin(new(0.5f), new(-562.5f + column * 375, 0), new(375, 667));
        // Turns counts into masks with the lowest bits set: 4 claimed gives 0b1111 and 6 completed
        // gives 0b111111, so the fifth and sixth stages wait. A count of 0 gives an empty mask.
        // Claimed goes first.
        view.ApplyStageBindings([.. config.Stages.Select((_, stage) => Load(config.RewardsOf(stage)))], (1 << claimed) - 1, (1 << completed) - 1);
        view.SetCountdown(new TimeSpan(9, 12, 0));
        view.SetDoubleClaimRemaining(new TimeSpan(0, 4, 32));
        view.SetDescription(Localization.GetText(left == 0 ? "WordTrailCompletedText" : "WordTrailProgressText").Replace("%@", $"{left}"));
        view.SetActionButton(button, isClaim: button == "ClaimText");
        return view;
    }

    static RewardItemData[] Load(string rewards) =>
        [.. RewardStringParser.Parse(rewards).Select(static item => new RewardItemData(item.Type, item.Count) { RewardData = Looks.GetRewardData(item.Type) })];
}

/// <summary>The garden: nobody there, one at a word, one that rests, and one that has left something.</summary>
sealed class ButterflyGarden : Specimen
{
    public override Vector2 Size => new(1500, 667);

    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        foreach (var (column, state, color, text, button) in new[]
        {
            (0, ButterflyState.Idle, ButterflyColor.None, "ButterflyIdleDescText", "PlayText"),
            (1, ButterflyState.Catching, ButterflyColor.Blue, "ButterflyCatchingDescText", "OkeyButtonText"),
            (2, ButterflyState.Waiting, ButterflyColor.Purple, "ButterflyWaitingDescText", "PlayText"),
            (3, ButterflyState.Ready, ButterflyColor.Golden, "ButterflyReadyText", "CollectText"),
        })
        {
            var view = ButterflyTemplates.Garden.Instantiate(ui.Parent);
            view.Transform.Pin(new(0.5f), new(-562.5f + column * 375, 0), new(375, 667));
            view.Card.Title.Label.SetLocalized("ButterflyGardenText");
            view.Description.SetTextRtl(Localization.GetText(text).Replace("%@", "3"));
            view.ActionButton.Get<Caption>()!.Label.SetLocalized(button);
            // All four flowers of a garden get the same snapshot; its 3 moves match the "3" put
            // into the description.
            var snapshot = new ButterflyEventStateRefreshEvent { State = state, CatchingMovesLeft = 3, WaitingRemaining = new TimeSpan(0, 8, 24) };
            foreach (var (flowerColor, count) in new[] { (ButterflyColor.Orange, 12), (ButterflyColor.Golden, 4), (ButterflyColor.Purple, 2), (ButterflyColor.Blue, 0) })
            {
                // The view must have a flower for each of these four colors.
                var flower = view.GetCollectable(flowerColor)!;
                flower.SetCount(count);
                // In the idle garden the color is None, which matches no flower, so none is
                // opened.
                flower.SetActiveOpen(flowerColor == color);
                flower.ShowState(snapshot, Localization.GetText("ClaimText"));
            }
        }
    }
}
