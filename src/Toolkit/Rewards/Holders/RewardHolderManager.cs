using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Rewards;

/// <summary>Knows the counters on the screen, and lifts them above the popup while rewards are on their way.</summary>
public sealed class RewardHolderManager
{
    const double RaiseDelay = 0.5;

    /// <summary>Seconds after which a delivery that was never ended counts as given up.</summary>
    const double LongestDelivery = 30;

    readonly Dictionary<RewardType, List<RewardHolderData>> _holders = [];
    readonly List<RaisedCanvas> _raised = [];
    int _deliveries;
    double _lastPreparation;
    Tween? _raise;

    /// <summary>Registers a counter while it is on the screen; the latest one gets the rewards.</summary>
    public void AssignHolder(RewardType type, Transform rewardTransform, SceneObject canvasObject)
    {
        if (!_holders.TryGetValue(type, out var holders))
            _holders[type] = holders = [];
        // Who leaves a scene under a popup takes the counters along without a word.
        holders.RemoveAll(static holder => !holder.ParentTransform.Object.Exists());
        holders.Add(new RewardHolderData(rewardTransform, canvasObject));
    }

    public void RemoveHolder(RewardType type, Transform rewardTransform)
    {
        if (!_holders.TryGetValue(type, out var holders))
            return;
        var index = holders.FindIndex(holder => holder.ParentTransform == rewardTransform);
        if (index >= 0)
            holders.RemoveAt(index);
        if (holders.Count == 0)
            _holders.Remove(type);
    }

    /// <summary>The counter for a kind of reward, if there is one on the screen.</summary>
    public RewardHolderData? GetHolderForType(RewardType type) =>
        _holders.TryGetValue(type, out var holders) && holders[^1] is var last && last.ParentTransform.Object.Exists() ? last : null;

    /// <summary>A delivery begins: the counters rise in a moment. Deliveries may overlap; each ends with a restore.</summary>
    public void PrepareAllCanvasesForDelivery()
    {
        var isRunning = _deliveries > 0 && Clock.RealTime - _lastPreparation <= LongestDelivery;
        _lastPreparation = Clock.RealTime;
        if (isRunning)
        {
            _deliveries++;
            return;
        }
        PutBack();
        _deliveries = 1;
        _raise = Tweens.Call(RaiseDelay, Raise).InRealTime();
    }

    public void RestoreAllCanvasesAfterDelivery()
    {
        if (_deliveries == 0 || --_deliveries > 0)
            return;
        PutBack();
    }

    void Raise()
    {
        foreach (var type in _holders.Keys)
        {
            if (GetHolderForType(type) is not { } holder || !holder.CanvasObject.Exists() || _raised.Exists(raised => raised.Canvas.Object == holder.CanvasObject))
                continue;
            var canvas = holder.CanvasObject.Get<Canvas>();
            _raised.Add(new RaisedCanvas(canvas ?? holder.CanvasObject.Add<Canvas>(), canvas?.HasOwnOrder ?? false, canvas?.Order ?? 0));
            _raised[^1].Canvas.Order = DrawingOrders.RaisedCounter;
            _raised[^1].Canvas.HasOwnOrder = true;
        }
    }

    void PutBack()
    {
        _raise?.Kill();
        foreach (var (canvas, hadOwnOrder, order) in _raised)
        {
            // A canvas without an order of its own is drawn as if it were not there.
            if (canvas.Object.Exists())
                (canvas.HasOwnOrder, canvas.Order) = (hadOwnOrder, order);
        }
        _raised.Clear();
    }

    sealed record RaisedCanvas(Canvas Canvas, bool HadOwnOrder, int Order);
}
