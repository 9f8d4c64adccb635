using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>The room that is kept for the banner. While the player is offline it may say what that costs.</summary>
public sealed class SafeArea : BottomStrip
{
    /// <summary>What it says, gently or plainly; a template without them says nothing.</summary>
    public SceneObject? SoftBanner { get; set; }

    public SceneObject? HardBanner { get; set; }

    protected override void OnCreated()
    {
        PenaltyManager.AddPersistentListener(ChangeSkin);
        ChangeSkin(PenaltyManager.Status);
    }

    protected override void OnDestroyed() => PenaltyManager.RemovePersistentListener(ChangeSkin);

    void ChangeSkin(Penalty status)
    {
        var config = BannerConfig.BannerBackground;
        var isHard = status >= Penalty.Red && config.hardPenalty;
        if (HardBanner != null)
            HardBanner.Active = isHard;
        if (SoftBanner != null)
            SoftBanner.Active = !isHard && status >= Penalty.Yellow && config.softPenalty;
    }
}
