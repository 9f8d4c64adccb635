using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Endless;

/// <summary>A wagon with up to two rewards. Only the front one has colour and can be opened.</summary>
public sealed class EndlessOfferWagon : Component
{
    const float CheckTime = 0.3f;
    const float LockFall = 80;
    const float LockTime = 0.4f;

    /// <summary>Each part that loses its colour, and what it looks like without.</summary>
    readonly List<(Graphic Part, Color Open, Color Locked)> _tints = [];

    internal Transform Lock { get; set; } = null!;

    internal Transform VideoBadge { get; set; } = null!;

    internal SceneObject Check { get; set; } = null!;

    internal Label LockedLabel { get; set; } = null!;

    internal EndlessOfferLoad[] Loads { get; set; } = [];

    public EndlessOfferStep Step { get; private set; } = null!;

    public Group Group { get; set; } = null!;

    public Button GetButton { get; set; } = null!;

    /// <summary>Covers a wagon that cannot be opened yet.</summary>
    public Button LockedButton { get; set; } = null!;

    /// <summary>Shows a wagon of the train.</summary>
    public void SetStep(EndlessOfferStep step, IReadOnlyList<RewardItemData> rewards, string label, bool isUnlocked)
    {
        Tweens.Kill(Object);
        Step = step;
        Group.Alpha = 1;
        for (var i = 0; i < Loads.Length; i++)
            Loads[i].Show(i < rewards.Count ? rewards[i] : null, rewards.Count > 1);
        EndlessOfferLoad.Arrange(Loads);

        GetButton.Get<Caption>()!.Label.SetTextRtl(label);
        LockedLabel.SetTextRtl(label);
        Check.Active = false;
        Lock.Object.Active = !isUnlocked;
        Lock.AnchoredPosition = EndlessOfferTemplates.LockPlace;
        SetColor(isUnlocked ? 1 : 0);
        ShowButton(isUnlocked);
        VideoBadge.Object.Active = isUnlocked && step.Config.ClaimType == EndlessOfferClaimType.Rewarded;
    }

    /// <summary>The wagon is open: a check mark takes the place of its button.</summary>
    public void PlayClaimCompleted()
    {
        GetButton.Object.Active = VideoBadge.Object.Active = false;
        Check.Active = true;
        Check.Transform.ScaleTo(1, CheckTime).From(new Vector3(0.5f, 0.5f, 1)).With(Eases.OutBack);
        foreach (var load in Loads)
            load.FadeRing(CheckTime);
    }

    /// <summary>The wagon takes on its colours.</summary>
    public Tween Unlock(double duration) => Tweens.Number(0, 1, duration, SetColor).TiedTo(Object);

    /// <summary>The lock falls off, and the wagon can be opened.</summary>
    public void FinishUnlock()
    {
        ShowButton(true);
        Lock.MoveYTo(Lock.AnchoredPosition.Y - LockFall, LockTime).With(Eases.InBack).OnComplete(() =>
        {
            Lock.Object.Active = false;
            if (Step.Config.ClaimType != EndlessOfferClaimType.Rewarded)
                return;
            VideoBadge.Object.Active = true;
            VideoBadge.ScaleTo(1, CheckTime).From(new Vector3(0.5f, 0.5f, 1)).With(Eases.OutBack);
        });
    }

    internal void AddTint(Graphic part, Color open, string locked) => _tints.Add((part, open, Color.Hex(locked)));

    void ShowButton(bool isUnlocked)
    {
        GetButton.Object.Active = isUnlocked;
        LockedButton.Object.Active = !isUnlocked;
    }

    void SetColor(float share)
    {
        foreach (var (part, open, locked) in _tints)
            part.Color = Color.Lerp(locked, open, share);
    }
}
