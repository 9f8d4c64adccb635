using System;
using System.Collections.Generic;

namespace Tervin.Trellan.Rewards;

/// <summary>One showing of rewards. Whatever happens to its popup, each reward arrives whole and the end is told once.</summary>
public sealed class ClaimDelivery
{
    readonly BaseClaimPopupModel _model;
    readonly Action? _whenOver;
    readonly Dictionary<RewardItemData, int> _left = [];
    bool _isOver;

    public ClaimDelivery(BaseClaimPopupModel model, Action? whenOver)
    {
        (_model, _whenOver) = (model, whenOver);
        foreach (var item in model.RewardItems)
            _left[item] = _left.GetValueOrDefault(item) + item.Count;
    }

    /// <summary>A part of a reward has arrived.</summary>
    public void Land(RewardItemData item, int amount)
    {
        var landed = Math.Min(amount, _left.GetValueOrDefault(item));
        if (landed <= 0)
            return;
        _left[item] -= landed;
        _model.OnChunkDelivered.SafeInvoke(item, landed);
    }

    /// <summary>The popup has gone: what has not arrived yet does now.</summary>
    public void End()
    {
        if (_isOver)
            return;
        _isOver = true;
        foreach (var item in _model.RewardItems)
            Land(item, item.Count);
        _whenOver?.Invoke();
        _model.OnClose.SafeInvoke();
    }
}
