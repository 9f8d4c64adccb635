/*
 * Creates a row for each promoted program at the start and then compares fresh statuses with the
 * shown ones once a second until it is destroyed. _shown and _fields are filled together, so one
 * index means the same program in both.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization;

/// <summary>Lists our other programs, a row each, and notices within a second when one was installed.</summary>
public sealed class CrossPromotionUISetter : Component
{
    readonly List<CrossPromotionField> _fields = [];
    List<CrossPromotionItem> _shown = [];

    public Transform crossPromotionLayoutTransform = null!;
    public Template<CrossPromotionField> crossPromotionFieldPrefab = null!;

    protected override void OnStarted()
    {
        _shown = CrossPromotionManager.GetCrossPromotionList();
        foreach (var item in _shown)
        {
            var field = crossPromotionFieldPrefab.Instantiate(crossPromotionLayoutTransform.Object);
            field.Show(item);
            _fields.Add(field);
        }
        PeriodicUpdater.AddPeriodicUpdateListener(UpdateIfNecessary, interval: 1, updateOnPause: true, PauseReason.All);
    }

    protected override void OnDestroyed() => PeriodicUpdater.RemovePeriodicUpdateListener(UpdateIfNecessary);

    void UpdateIfNecessary(float seconds)
    {
        var items = CrossPromotionManager.GetCrossPromotionList();
        // The fresh list is read by the same index, so it must keep the order and at least the
        // length it had in OnStarted.
        for (var i = 0; i < _shown.Count; i++)
        {
            if (items[i].Status == _shown[i].Status)
                continue;
            // Remembered along with the redraw, or the row would be drawn again at each tick.
            _shown[i] = items[i];
            _fields[i].Show(items[i]);
        }
    }
}
