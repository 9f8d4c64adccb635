using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.FortuneWheel;

/// <summary>What lies on a slice: a thing on its horizon, and how many there are near the rim.</summary>
public sealed class SliceView : Component
{
    static readonly ParticleStyle Sparks = new()
    {
        Sprite = ParticleSprite.Spark,
        Most = 40,
        Rate = 46,
        Life = new(0.35f, 0.6f),
        Speed = new(6, 26),
        Size = new(8, 20),
        EndSize = 0.2f,
        Turn = 0,
        Gravity = default,
        Colors = [Color.Hex("FFFDF6"), Color.Hex("FFE08C"), Color.Hex("F8BC42")],
    };

    public static readonly Template<SliceView> Standard = new("Slice", static (slice, ui) => slice.Draw(ui, iconSize: 46, amountSize: 19));

    public static readonly Template<SliceView> Golden = new("GoldenSlice", static (slice, ui) => slice.Draw(ui, iconSize: 50, amountSize: 21));

    /// <summary>How much larger a prize is while the player looks at it, and the height that stays where it is.</summary>
    const float ShownScale = 1.3f, ShownFrom = 122;

    Transform _inner = null!;
    Group _gift = null!;
    Particles _sparks = null!;
    RewardItem _rewardItem = null!;
    float _iconSize;

    Picture Icon => _rewardItem.IconImage;

    Label Amount => _rewardItem.AmountText!;

    /// <summary>The middle of the thing, in the world.</summary>
    public Vector2 IconPlace => Icon.Transform.ToWorldMatrix.Translation;

    public void Show(ItemData item, ItemConfig config)
    {
        Icon.Source = config.Icon;
        Amount.Text = config.AmountShown ? $"{item.Amount}" : "";
        // Alone, a thing has more room.
        Icon.Transform.SizeDelta = new(config.AmountShown ? _iconSize : _iconSize + 10);
        Icon.Transform.AnchoredPosition = new(0, config.AmountShown ? 77 : 92);
    }

    public void SetGiftsAlpha(float alpha) => _gift.Alpha = alpha;

    /// <summary>Makes a slice whole again whose prize has left.</summary>
    public void ResetGiftVisibility()
    {
        SetGiftsAlpha(1);
        _rewardItem.RestoreVisual();
        _inner.Scale = Vector3.One;
        _inner.AnchoredPosition = default;
    }

    /// <summary>The prize grows and can be looked at for a while.</summary>
    public void ComeForward(double seconds, Action callback)
    {
        const double growing = 0.35;
        Spark(30);
        Tweens.Sequence()
            .Insert(0, _inner.ScaleTo(ShownScale, growing).With(Eases.OutBack))
            .Insert(0, _inner.MoveTo(new Vector2(0, ShownFrom * (1 - ShownScale)), growing).With(Eases.OutBack))
            .Call(seconds, callback)
            .TiedTo(Object, WhenDisabled.Complete);
    }

    /// <summary>The prize flies to its counter; without one it vanishes where it is.</summary>
    public void Claim(DeliverSliceRewardCommand command)
    {
        _rewardItem.FillDataSimple(command.ItemData, null, command.HolderData != null ? new ProjectiledClaimAnim(null, new() { InitialMove = 20 }) : Vanishing());
        _rewardItem.Claim(command.Delay, command.HolderData, command.OnChunkDelivered, command.OnCompleted);
    }

    /// <summary>Sparks run outwards over the slice; then it shows what it holds now.</summary>
    public void PlayUpgradeParticle(float duration, Action show, Action callback)
    {
        _sparks.Style = Sparks;
        _sparks.Stream();
        Tweens.Number(0, 1, duration, share =>
        {
            _sparks.Transform.AnchoredPosition = new(0, float.Lerp(60, 134, share));
            _sparks.Transform.SizeDelta = new(float.Lerp(30, 84, share), 8);
        }).With(Eases.OutCubic).TiedTo(Object, WhenDisabled.Complete).OnComplete(() =>
        {
            _sparks.StopStreaming();
            show();
            callback();
        });
    }

    /// <summary>Struck by lightning, what lay here trembles and is thrown over the rim. Something better takes its place.</summary>
    public void ThrowOut(float duration, float delay, Action show)
    {
        var half = duration / 2;
        var flight = Tweens.Sequence()
            .Call(delay, () => Spark(12))
            .Insert(delay, _inner.Shake(new Vector2(8), half))
            .Insert(delay + half, _inner.MoveTo(new Vector2(0, 90), half).With(Eases.InCubic))
            .Insert(delay + half, _gift.FadeTo(0, half).With(Eases.InCubic));
        flight.TiedTo(Object, WhenDisabled.Complete);
        flight.OnComplete(() =>
        {
            _inner.AnchoredPosition = default;
            show();
            _inner.ScaleTo(1, 0.25).From(new Vector3(0.6f, 0.6f, 1)).With(Eases.OutBack).TiedTo(Object, WhenDisabled.Complete);
        });
    }

    /// <summary>Leaves its amount to be read.</summary>
    static VanishingClaimAnim Vanishing()
    {
        var vanishing = new VanishingClaimAnim();
        vanishing.SetModel(new() { ScaleUp = 1.1f, MoveY = 0 });
        return vanishing;
    }

    void Spark(int count)
    {
        _sparks.Style = Sparks;
        _sparks.Transform.AnchoredPosition = Icon.Transform.AnchoredPosition;
        _sparks.Transform.SizeDelta = new(60);
        _sparks.Burst(count);
    }

    /// <summary>On a narrow slice, things are smaller.</summary>
    internal void FitInto(float degrees) => _iconSize = Math.Min(_iconSize, degrees * 1.25f);

    void Draw(Ui ui, float iconSize, float amountSize)
    {
        _iconSize = iconSize;
        var inner = ui.Inside("Inner");
        _inner = inner.Parent.Transform;
        _gift = inner.Parent.Add<Group>();
        _gift.FadesAsOne = false;
        _rewardItem = inner.Parent.Add<RewardItem>();
        _rewardItem.Group = _gift;
        _rewardItem.IconImage = inner.Icon(Icons.Coin, iconSize);
        _rewardItem.AmountText = inner.Text("", Lettering.Counter with { Size = amountSize }).At(0, 116);
        _rewardItem.ProjectileTemplate = RewardItemTemplate.Projectile;
        _rewardItem.ProjectilesHolder = inner.In(_rewardItem.IconImage).Inside("Projectiles").Parent.Transform;
        _sparks = ui.Add<Particles>("Sparks");
    }
}
