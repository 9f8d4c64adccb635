using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Rewards;

/// <summary>One reward on the screen. How it appears and how it is claimed is up to two movements that its owner gives it.</summary>
public sealed class RewardItem : Component
{
    BaseAppearAnim? _appearAnim;
    BaseClaimAnim? _claimAnim;
    Tween? _float;
    Tween? _waiting;

    /// <summary>Fades the whole item and takes it out of the finger's reach.</summary>
    public Group Group { get; set; } = null!;

    public Picture IconImage { get; set; } = null!;

    public Label? AmountText { get; set; }

    /// <summary>What pops when the item appears; the icon alone unless its owner says more.</summary>
    public Transform Body { get => field ?? IconImage.Transform; set; }

    /// <summary>The stamp that the reward is printed on, if it is on one.</summary>
    public Stamp? Stamp { get; set; }

    /// <summary>What flies to the counter.</summary>
    public Template<RewardProjectileItem> ProjectileTemplate { get; set; } = null!;

    /// <summary>Where that starts.</summary>
    public Transform ProjectilesHolder { get; set; } = null!;

    public FloatAnimationModel? FloatAnimationModel { get; set; }

    /// <summary>Shown while the item appears.</summary>
    public SceneObject? OpeningEffect { get; set; }

    /// <summary>Shown from when the reward has left.</summary>
    public SceneObject? ClaimingEffect { get; set; }

    public RewardItemData RewardItemData { get; private set; } = null!;

    /// <summary>The item has just become visible.</summary>
    public event Action? Appeared;

    /// <summary>Gives the item its reward and its movements; how it looks is left as it is.</summary>
    public void FillDataSimple(RewardItemData itemData, BaseAppearAnim? appearAnim, BaseClaimAnim? claimAnim)
    {
        RewardItemData = itemData;
        (_appearAnim, _claimAnim) = (appearAnim, claimAnim);
        appearAnim?.SetRewardItem(this);
        claimAnim?.SetRewardItem(this);
    }

    public void FillData(RewardItemData itemData, BaseAppearAnim? appearAnim, BaseClaimAnim? claimAnim)
    {
        FillDataSimple(itemData, appearAnim, claimAnim);
        var look = itemData.RewardData!;
        IconImage.Source = look.Icon;
        if (Stamp != null)
            Stamp.Vista = look.Vista;
        if (AmountText != null)
            AmountText.SetTextRtl(RewardAmountText.Format(look.TextFormatType, itemData.Count));
    }

    /// <summary>The item shows itself after a moment.</summary>
    public void Appear(float delay)
    {
        SetEffect(OpeningEffect, false);
        SetEffect(ClaimingEffect, false);
        HideInstant();
        After(delay, () =>
        {
            (Group.Alpha, Group.IsInteractable, Group.BlocksInput) = (1, true, true);
            Appeared?.Invoke();
            PlayIconAppearAnimation();
        });
    }

    /// <summary>The reward leaves after a moment: to its counter, or into nothing when there is none on the screen.</summary>
    public void Claim(float delay, RewardHolderData? rewardHolderData, Action<int>? onChunkLanded, Action? onComplete)
    {
        SetEffect(OpeningEffect, false);
        SetEffect(ClaimingEffect, false);
        if (rewardHolderData == null && _claimAnim is ProjectiledClaimAnim)
        {
            _claimAnim = new VanishingClaimAnim();
            _claimAnim.SetRewardItem(this);
        }
        After(delay, () => PlayIconClaimAnimation(rewardHolderData, onChunkLanded, onComplete));
    }

    public void PlayIconAppearAnimation() => _appearAnim?.PlayIconAppearAnimation(null);

    public void PlayIconClaimAnimation(RewardHolderData? rewardHolderData, Action<int>? onChunkLanded, Action? onComplete) =>
        _claimAnim?.PlayIconClaimAnimation(rewardHolderData, onChunkLanded, onComplete);

    public float GetAppearDuration() => _appearAnim?.GetAppearDuration() ?? 0;

    public float GetClaimDuration() => _claimAnim?.GetClaimDuration() ?? 0;

    public void Clear() => _claimAnim?.Clear();

    public void HideInstant()
    {
        (Group.Alpha, Group.IsInteractable, Group.BlocksInput) = (0, false, false);
        ShowAmount(0);
    }

    /// <summary>Makes a claimed item whole again, for the next reward.</summary>
    public void RestoreVisual()
    {
        SetEffect(ClaimingEffect, false);
        IconImage.Color = IconImage.Color.WithAlpha(1);
        IconImage.Transform.Scale = Vector3.One;
        ShowAmount(1);
    }

    public void PlayOpeningFX() => SetEffect(OpeningEffect, true);

    public void PlayClaimingFX() => SetEffect(ClaimingEffect, true);

    /// <summary>Fades the amount below the icon.</summary>
    public Tween FadeBottomItem(float targetAlpha, float duration) => AmountText?.FadeTo(targetAlpha, duration) ?? (Tween)Tweens.Sequence();

    /// <summary>From now on the item bobs at this place.</summary>
    public void StartFloat(Vector2 anchoredPosition)
    {
        if (FloatAnimationModel is not { } model)
            return;
        StopFloat();
        Transform.AnchoredPosition = anchoredPosition;
        _float = Transform.MoveYTo(anchoredPosition.Y + model.Distance, model.Duration).With(model.EaseType).Repeat(-1, LoopKind.Yoyo);
    }

    public void StopFloat() => _float?.Kill();

    protected override void OnDisabled()
    {
        StopFloat();
        _waiting?.Kill();
        _appearAnim?.DisableActiveEffects();
        _claimAnim?.DisableActiveEffects();
    }

    void ShowAmount(float alpha)
    {
        if (AmountText != null)
            AmountText.Color = AmountText.Color.WithAlpha(alpha);
    }

    void After(float delay, Action action)
    {
        _waiting?.Kill();
        _waiting = Tweens.Call(delay, action).TiedTo(Object);
    }

    static void SetEffect(SceneObject? effect, bool isShown)
    {
        if (effect.Exists())
            effect.Active = isShown;
    }
}

/// <summary>How an item bobs while it waits.</summary>
public sealed record FloatAnimationModel
{
    public float Distance { get; init; } = 6;

    public float Duration { get; init; } = 1;

    public Ease EaseType { get; init; } = Eases.InOutSine;
}
