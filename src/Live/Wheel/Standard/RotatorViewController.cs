/*
 * Draws the items of the daily wheel on its disc and plays their changes. SpinController calls it
 * after a spin and goes on only when the callback runs, so both animated changes call back even if
 * the wheel is closed or nothing changes. What to draw comes from the state or from the caller;
 * nothing is remembered here.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel.Standard;

/// <summary>Shows what lies on the daily wheel, and what becomes of it.</summary>
public sealed class RotatorViewController : RotatorViewControllerBase<RotatorView>
{
    const float UpgradeTime = 0.5f;

    /// <summary>Between one slice that lightning strikes and the next.</summary>
    const float StrikeStep = 0.3f;

    [Resolve] readonly IState _state = null!;
    [Resolve] readonly FortuneWheelAudioSource _sounds = null!;

    /// <summary>Shows every slice as it is now.</summary>
    public void SetSlices()
    {
        // Without a view or items the loop has nothing to do, and slices already drawn stay;
        // ClearSlices removes them.
        var items = view == null ? [] : _state.GetItems() ?? [];
        for (var i = 0; i < items.Length; i++)
            ShowSlice(i, items[i]);
    }

    public void ClearSlices()
    {
        if (isOpen)
            view.Disc.ClearSlices();
    }

    public void UpdateSlice(int index, ItemData newItem, Action callback)
    {
        if (!isOpen)
        {
            callback();
            return;
        }
        _sounds.PlaySpinRewardTransform();
        view.Disc.Upgrade(index, UpgradeTime, () => ShowSlice(index, newItem), callback);
    }

    public void ReplaceSlicesWithLightning(int sourceSliceIndex, IReadOnlyList<(int Index, ItemData Item)> changingSliceData, Action callback)
    {
        // With an empty list no strike would ever reach the callback, and the spin would never
        // end.
        if (!isOpen || changingSliceData.Count == 0)
        {
            callback();
            return;
        }
        _sounds.PlayWheelElectro();
        for (var i = 0; i < changingSliceData.Count; i++)
        {
            // These are declared inside the loop so that each strike's callback keeps its own
            // values. Three changes get delays of 0, 0.3 and 0.6 seconds, and only the third calls
            // back.
            var (index, item) = changingSliceData[i];
            var isLast = i == changingSliceData.Count - 1;
            view.Disc.Strike(sourceSliceIndex, index, StrikeStep * i, () =>
            {
                ShowSlice(index, item);
                if (isLast)
                    callback();
            });
        }
    }

    protected override void Build(ViewModel model)
    {
        SetSlices();
        base.Build(model);
        viewOperator!.OnCompletedClosing += view.Disc.ClearSlices;
    }

    /// <summary>
    /// The golden wheel's slice has its own ink wherever it lies; others are coloured by their
    /// place.
    /// </summary>
    void ShowSlice(int index, ItemData item) => ShowSlice(index, item, item.Type == ItemType.GoldenWheel ? SliceInk.Golden : SliceInk.Of(index));
}
