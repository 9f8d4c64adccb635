using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Offers.Endless;

/// <summary>One reward on a wagon. A ring behind it says that it fills the meter.</summary>
public sealed class EndlessOfferLoad : Component
{
    const float Gap = 3;
    const float Between = 9;
    const float RingShare = 1.24f;
    const float IconInRing = 0.7f;

    /// <summary>The room that icon or ring take.</summary>
    float _room;

    internal Shape Ring { get; set; } = null!;

    public RewardItem Item { get; set; } = null!;

    float Width => _room + Gap + Item.AmountText!.PreferredSize.X;

    public void Show(RewardItemData? reward, bool isShared)
    {
        Object.Active = reward != null;
        if (reward == null)
            return;
        Item.FillData(reward, null, null);
        Item.RestoreVisual();
        Item.IconImage.Source = reward.RewardData!.Piece;
        Item.AmountText!.Size = isShared ? 14.5f : 18;

        var fillsMeter = reward.Reward == RewardType.EndlessOffer;
        var size = isShared ? 29 : 37;
        _room = fillsMeter ? RingShare * size : size;
        Ring.Object.Active = fillsMeter;
        Ring.Get<Group>()!.Alpha = 1;
        Ring.Transform.SizeDelta = new Vector2(_room);
        Item.IconImage.Transform.SizeDelta = new Vector2(fillsMeter ? IconInRing * _room : size);
    }

    /// <summary>The ring goes when its reward has left.</summary>
    public void FadeRing(double duration) => Ring.Get<Group>()!.FadeTo(0, duration);

    /// <summary>Puts what a wagon carries side by side in its middle.</summary>
    public static void Arrange(EndlessOfferLoad[] loads)
    {
        var shown = loads.Where(static load => load.Object.Active).ToArray();
        var left = -(shown.Sum(static load => load.Width) + Between * Math.Max(0, shown.Length - 1)) / 2;
        foreach (var load in shown)
        {
            load.Transform.AnchoredPosition = new Vector2(left + load._room / 2, 0);
            load.Item.AmountText!.Transform.AnchoredPosition = new Vector2((load.Width + Gap) / 2, 0);
            left += load.Width + Between;
        }
    }
}
