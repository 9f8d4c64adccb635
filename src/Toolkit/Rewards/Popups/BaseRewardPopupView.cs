using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>Shows rewards one after the other; a tap anywhere sends all of them to their counters.</summary>
public abstract class BaseRewardPopupView : Component, IPointerClick
{
    const float FadeWait = 0.3f;
    const float FadeTime = 0.3f;
    const double StartTime = 0.54;
    const float AppearStep = 0.6f;
    const float ClaimStep = 0.2f;
    const float TextFadeTime = 0.5f;

    readonly List<RewardItem> _items = [];
    readonly RewardClaimStream _stream = new();

    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    BaseClaimPopupModel? _model;
    Presence? _presence;
    bool _canClaim;

    /// <summary>The whole popup.</summary>
    public Group Group { get; set; } = null!;

    /// <summary>Where the rewards are laid out.</summary>
    public Transform RewardsHolder { get; set; } = null!;

    public Dim Dim { get; set; } = null!;

    public Button ClaimButton { get; set; } = null!;

    /// <summary>Titles, texts and the visible button: all that goes before the rewards do.</summary>
    public Group Words { get; set; } = null!;

    public Template<RewardItem> ItemTemplate { get; set; } = null!;

    protected IReadOnlyList<RewardItem> Items => _items;

    /// <summary>How the rewards lie; known once there are some.</summary>
    protected RewardGrid Grid { get; private set; } = null!;

    /// <summary>The popup fades in, and then something begins.</summary>
    protected void Begin(BaseClaimPopupModel model, Action start)
    {
        _model = model;
        _canClaim = false;
        _presence = Foreground.Expect(Object);
        _items.ForEach(static item => item.Object.Destroy());
        _items.Clear();
        Grid = new RewardGrid(model.RewardItems.Count);
        Group.Alpha = 0;
        Words.Alpha = 1;
        var opening = Tweens.Sequence()
            .Insert(FadeWait, Group.FadeTo(1, FadeTime))
            .Call(StartTime, TakePlace + start)
            .Call(FadeWait + FadeTime, model.OnClaim.SafeInvoke);
        opening.TiedTo(Object);
    }

    protected void PopulateItems()
    {
        var rewards = _model!.RewardItems;
        var ready = 0f;
        for (var i = 0; i < rewards.Count; i++)
        {
            var item = ItemTemplate.Instantiate(RewardsHolder.Object);
            _items.Add(item);
            item.Transform.Scale = new Vector3(Grid.Scale, Grid.Scale, 1);
            item.Transform.AnchoredPosition = Grid.PlaceOf(i);
            item.Body.Angles = new Vector3(0, 0, -Grid.TiltOf(i));
            item.FillData(rewards[i], CreateAppearAnim(item), CreateClaimAnim(rewards[i]));
            item.Appeared += _audio.PlayClaimCurrencyShown;
            item.Appear(AppearStep * i);
            ready = MathF.Max(ready, AppearStep * i + item.GetAppearDuration());
        }
        Tweens.Call(ready, OnReady).InRealTime().TiedTo(Object);
    }

    protected abstract BaseAppearAnim CreateAppearAnim(RewardItem item);

    /// <summary>All rewards lie there and can be collected.</summary>
    protected virtual void OnReady() => _canClaim = true;

    /// <summary>Whatever is tapped, the rewards are meant.</summary>
    public void OnPointerClick(PointerEvent pointer) => Collect();

    /// <summary>Sends the rewards to their counters, as soon as all of them lie there.</summary>
    public void Collect()
    {
        if (!_canClaim)
            return;
        _clicks.Play();
        _canClaim = false;
        _audio.PlayRewardWon();
        Words.FadeTo(0, TextFadeTime);

        // A reward that has nothing to wait for may be complete before the next one begins.
        _stream.Begin(_items.Count, End);
        var end = 0f;
        for (var i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            item.Claim(ClaimStep * i, _holders.GetHolderForType(item.RewardItemData.Reward), amount => Land(item, amount), () =>
            {
                item.Clear();
                _stream.ReportItemComplete();
            });
            end = MathF.Max(end, ClaimStep * i + item.GetClaimDuration());
        }
        if (_items.Count > 0)
            Tweens.Call(end, GoDark).TiedTo(Object);
    }

    protected override void OnCreated()
    {
        ClaimButton.ButtonClickEvent += Collect;
        Dim.Tapped += Collect;
    }

    // However the view goes, its opener hears of it and sees to what has not arrived.
    protected override void OnDisabled() => End();

    void Land(RewardItem item, int amount)
    {
        _audio.PlayCoinIncrease();
        _model?.OnChunkDelivered.SafeInvoke(item.RewardItemData, amount);
    }

    // The card from which the gift comes stays open, and both would have a button.
    void TakePlace() => _presence?.HideCards(1);

    void GoDark()
    {
        _presence?.Leave();
        Group.FadeTo(0, TextFadeTime);
    }

    void End()
    {
        var (model, presence) = (_model, _presence);
        (_model, _presence) = (null, null);
        model?.OnClose.SafeInvoke();
        // Whoever heard of it may have opened the next popup.
        presence?.End();
    }

    static BaseClaimAnim CreateClaimAnim(RewardItemData reward) =>
        reward.RewardData?.ClaimAnimType == ClaimAnimType.Projectile ? new ProjectiledClaimAnim() : new VanishingClaimAnim();
}
