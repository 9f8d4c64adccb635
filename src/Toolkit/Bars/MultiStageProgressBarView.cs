using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Bars;

/// <summary>A long collection: what is collected, a bar that fills, and a gift at the end of each stage.</summary>
public sealed class MultiStageProgressBarView : Component
{
    /// <summary>The last gift stands here; the rest of the bar is for those who collect on.</summary>
    const float REWARD_PORTION = 0.95f;
    const float TAIL_PORTION = 0.05f;

    /// <summary>So much of the last amount fills the rest.</summary>
    const float TailAmount = 0.2f;

    const float GiftSize = 38;

    /// <summary>The box on the bar, as a share of the one that opens.</summary>
    const float SmallBox = 0.17f;

    readonly List<GiftMark> _stages = [];
    ProgressBarView _bar = null!;
    Picture _progressIcon = null!;
    Label _progressText = null!;
    bool _hasBlueGifts;

    /// <summary>Where collected things fly to.</summary>
    public Transform Objective => _progressIcon.Transform;

    /// <summary>The share of the bar that an amount fills: each stage has the same length, however much it needs.</summary>
    public static float CalculateNormalizedFill(int currentValue, IReadOnlyList<int> stageAmounts)
    {
        var before = 0;
        for (var i = 0; i < stageAmounts.Count; i++)
        {
            var amount = stageAmounts[i];
            if (currentValue < amount)
                return REWARD_PORTION / stageAmounts.Count * (i + MathF.Max(0, (currentValue - before) / (float)(amount - before)));
            before = amount;
        }
        return REWARD_PORTION + TAIL_PORTION * MathF.Min(1, (currentValue - before) / MathF.Max(1, TailAmount * before));
    }

    /// <summary>Places a gift for each amount.</summary>
    public void Setup(IReadOnlyList<int> stageAmounts)
    {
        foreach (var stage in _stages)
            stage.Object.Destroy();
        _stages.Clear();
        for (var i = 0; i < stageAmounts.Count; i++)
        {
            var mark = GiftMark.Add(new Ui(_bar.Object), stageAmounts[i].ToString(CultureInfo.InvariantCulture), GiftState.Ahead, GiftSize, _hasBlueGifts);
            mark.Label.Color = Palette.SoftInk;
            mark.Transform.AnchorMin = mark.Transform.AnchorMax = new Vector2(REWARD_PORTION / stageAmounts.Count * (i + 1), 0.5f);
            _stages.Add(mark);
        }
    }

    public void SetProgress(int currentValue, IReadOnlyList<int> stageAmounts, IReadOnlyList<bool> claimedStages)
    {
        _bar.StopFilling();
        _bar.Value = CalculateNormalizedFill(currentValue, stageAmounts);
        _progressText.SetTextRtl(currentValue.ToString(CultureInfo.InvariantCulture));
        for (var i = 0; i < _stages.Count; i++)
        {
            _stages[i].State = claimedStages[i] ? GiftState.Opened : currentValue < stageAmounts[i] ? GiftState.Ahead : GiftState.Ready;
            _stages[i].Label.Object.Active = _stages[i].State == GiftState.Ahead;
        }
    }

    /// <summary>Fills the bar from one amount to another; gifts on the way are ready when it has arrived.</summary>
    public Tween AnimateFill(int fromValue, int toValue, IReadOnlyList<int> stageAmounts, IReadOnlyList<bool> claimedStages, float duration)
    {
        SetProgress(fromValue, stageAmounts, claimedStages);
        return _bar.FillTo(CalculateNormalizedFill(toValue, stageAmounts), duration)
            .With(Eases.OutCubic)
            .OnComplete(() => SetProgress(toValue, stageAmounts, claimedStages));
    }

    public GiftMark GetStage(int index) => _stages[index];

    /// <summary>Puts a box that can be opened in a gift's place, to bring it into the popup with the rewards.</summary>
    public GiftBox CreateAnimatedGiftBox(int stageIndex, GiftBox.Factory boxes)
    {
        var box = boxes.Spawn(_stages[stageIndex].Transform);
        box.Transform.Scale = new Vector3(SmallBox, SmallBox, 1);
        return box;
    }

    /// <summary>Shows another kind of things being collected.</summary>
    public void SetObjectiveIcon(IPictureSource? picture) => _progressIcon.Source = picture;

    internal static MultiStageProgressBarView Add(Ui ui, float width, string objectiveIcon, bool hasBlueGifts)
    {
        var view = ui.Add<MultiStageProgressBarView>();
        view._hasBlueGifts = hasBlueGifts;
        view.Transform.SizeDelta = new Vector2(width, GiftSize);
        ui = new Ui(view.Object);
        view._bar = ui.Progress(width - GiftSize / 2, Hue.Saffron).At(Corner.Right, (GiftSize / 2 - width) / 2);
        ui.Form(Palette.Paper, GiftSize, GiftSize, GiftSize / 2).At(Corner.Left, GiftSize / 2);
        view._progressIcon = ui.Icon(objectiveIcon, GiftSize - 1).At(Corner.Left, GiftSize / 2);
        view._progressText = ui.Text("0", Lettering.Counter).At(Corner.Left, GiftSize / 2, -29);
        return view;
    }
}

/// <summary>The bars that need more than the look alone.</summary>
public static class StagedBars
{
    /// <summary>A bar with gifts, for a collection of the things that the icon shows.</summary>
    public static MultiStageProgressBarView StagedBar(this Ui ui, float width, string objectiveIcon, bool hasBlueGifts = false) =>
        MultiStageProgressBarView.Add(ui, width, objectiveIcon, hasBlueGifts);
}
