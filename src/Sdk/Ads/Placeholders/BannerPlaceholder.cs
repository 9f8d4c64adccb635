/*
 * Answers for a banner where there is none: it is never on screen and worth 0. Create, Destroy,
 * Show and Hide only set two flags and log Explanation, which subclasses override with their
 * reason. The flags are static, so the game's last wish outlives the placeholder that heard it.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization;

/// <summary>Stands where there is no banner, and remembers what the game last asked of one.</summary>
class BannerPlaceholder : IBannerController, IAdComponent
{
    /// <summary>
    /// Restores the initial values: not destroyed, but hidden until Show is called.
    /// </summary>
    static BannerPlaceholder() => App.Ended += static () => (ManualDestroy, ManualHide) = (false, true);

    public static bool ManualDestroy { get; set; }

    public static bool ManualHide { get; set; } = true;

    public bool OnScreen => false;

    public double LoadedAdEcpm => 0;

    protected virtual string Explanation => "Banner component is not initialized";

    public void Create()
    {
        ManualDestroy = false;
        Explain();
    }

    public void Destroy()
    {
        ManualDestroy = true;
        Explain();
    }

    public void Show()
    {
        ManualHide = false;
        Explain();
    }

    public void Hide()
    {
        ManualHide = true;
        Explain();
    }

    public void Activate() => Log.Info(Tag.BNR, "Banner component can not be activated");

    public void Deactivate() => Log.Info(Tag.BNR, "Banner component is already inactive");

    void Explain() => Log.Info(Tag.BNR, Explanation);
}
