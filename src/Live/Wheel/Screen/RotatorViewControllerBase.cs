using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.Rewards;

namespace Velk.FortuneWheel;

/// <summary>A face's part with the disc.</summary>
public interface IRotatorView
{
    WheelDisc Disc { get; }
}

/// <summary>Turns a disc, and lets prizes leave it.</summary>
public abstract class RotatorViewControllerBase<TView> : ViewControllerBase<TView, ViewModel>, IInitializable, IDismissible
    where TView : ViewBase, IRotatorView
{
    [Resolve] readonly FortuneWheelAudioSource _audioSource = null!;
    [Resolve] readonly GiftBox.RedFactory _giftBoxFactory = null!;
    [Resolve] readonly ItemConfigProvider _itemConfigProvider = null!;

    public void Initialize()
    {
        this.FollowEvent<DeliverSliceRewardCommand>(Claim);
        this.FollowEvent<DeliverGiftBoxRewardEvent>(CreateGiftBox);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<DeliverSliceRewardCommand>(Claim);
        this.UnfollowEvent<DeliverGiftBoxRewardEvent>(CreateGiftBox);
    }

    /// <summary>Turns the wheel until a slice stands under the pointer.</summary>
    public void RotateTo(int index, int halfSpinCount, float duration, Action onComplete)
    {
        if (isOpen)
            view.Disc.Turn(view.Disc.WayTo(index, halfSpinCount, new PCGRandom().NextPercentage()), duration, onComplete);
        else
            onComplete();
    }

    protected override void Build(ViewModel model)
    {
        view.Disc.Ticked = _audioSource.PlayWheelRotate;
        base.Build(model);
    }

    /// <summary>What a movement was to show when the wheel is gone, its next opening shows.</summary>
    private protected void ShowSlice(int index, ItemData item, SliceInk ink)
    {
        if (view != null)
            view.Disc.ShowSlice(index, item, _itemConfigProvider.GetItem(item.Type)!, ink);
    }

    // What nobody can see arrive is there at once.
    void Claim(DeliverSliceRewardCommand command)
    {
        if (isOpen)
        {
            view.Disc.Claim(command);
            return;
        }
        command.OnChunkDelivered(command.ItemData.Count);
        command.OnCompleted();
    }

    void CreateGiftBox(DeliverGiftBoxRewardEvent delivery) => delivery.Callback(
        isOpen ? view.Disc.PlaceGiftBox(delivery.SliceIndex, _giftBoxFactory.Spawn(view.Transform)) : null);
}
