/*
 * Decides from a set of blocking reasons whether a banner exists and whether it is seen, and
 * leaves the work at the network to a subclass. Create, Destroy, Show, Hide, activation,
 * connection and orientation all end in Set, which changes one reason, reserves the room and then
 * creates, destroys, shows or hides. Initialize subscribes to the device's changes, and once the
 * network is ready OnInitialized activates the controller unless Deactivate came before. The
 * subclass reports back through OnLoaded, OnFailedToLoad and OnClicked.
 */
using System;
using System.Numerics;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Shows the banner where the game wants it and nothing forbids it, and keeps its room free.</summary>
abstract class BaseBannerController : IBannerController, INetworkAd
{
    static readonly Vector2 PhoneSize = new(320, 55);
    static readonly Vector2 TabletSize = new(728, 90);

    readonly BottomArea _bottomArea = new();
    /// <summary>
    /// No banner is made until Activate clears Deactivate, and none is shown while ManualHide
    /// stays.
    /// </summary>
    BannerBlocker _blockers = BannerBlocker.Deactivate | BannerBlocker.ManualHide;
    FlowController? _flowController;
    bool _isActivated;

    /// <summary>Whether a placeholder took over, perhaps before the network was ready.</summary>
    bool _isReplaced;
    bool _isLoaded;
    float _loadedAdRevenue;

    public bool OnScreen { get; private set; }

    /// <summary>
    /// Worth is for one view, so 0.002 gives about 2. A hidden banner still counts, because
    /// ManualHide is not part of Destroy.
    /// </summary>
    public double LoadedAdEcpm => Has(BannerBlocker.Destroy) ? 0 : _loadedAdRevenue * 1000;

    /// <summary>Of the strip that is kept free, before it is stretched to the screen's width.</summary>
    protected static Vector2 Size => NativeData.IsTablet ? TabletSize : PhoneSize;

    protected abstract bool InitializedInternal { get; }

    public void Create()
    {
        // Written to the placeholder too, since Activate copies both manual flags from there and
        // would otherwise undo this choice.
        BannerPlaceholder.ManualDestroy = false;
        Set(BannerBlocker.ManualDestroy, false);
    }

    public void Destroy()
    {
        BannerPlaceholder.ManualDestroy = true;
        Set(BannerBlocker.ManualDestroy, true);
    }

    public void Show()
    {
        BannerPlaceholder.ManualHide = false;
        Set(BannerBlocker.ManualHide, false);
    }

    public void Hide()
    {
        BannerPlaceholder.ManualHide = true;
        Set(BannerBlocker.ManualHide, true);
    }

    public void Initialize()
    {
        ConnectionListener.AddPersistentListener(OnConnectionChanged);
        OrientationManager.AddPersistentListener(OnOrientationChanged);
        // Feeds in the present state without waiting for a change. As long as Activate has not
        // run, this settles only the reasons and the room, and makes no banner.
        OnConnectionChanged(ConnectionListener.Reachable);
        OnOrientationChanged(OrientationManager.CurrentOrientation, OrientationManager.ScreenSize);
        if (InitializedInternal)
            OnInitialized();
        else
            SetInitializationEventInternal(OnInitialized);
    }

    public abstract void RefreshAdUnitIds();

    // What the game asked of a placeholder in the meantime counts.
    public void Activate()
    {
        _isReplaced = false;
        if (_isActivated)
            return;
        _isActivated = true;
        // Comes before the reasons change, since clearing Deactivate may create a banner at once
        // and its outcome must be heard.
        SetEventsInternal();
        Set(BannerBlocker.ManualDestroy, BannerPlaceholder.ManualDestroy);
        Set(BannerBlocker.ManualHide, BannerPlaceholder.ManualHide);
        // Comes last: with the manual reasons already settled, a banner that the game has
        // destroyed is not made here only to be removed again.
        Set(BannerBlocker.Deactivate, false);
    }

    public void Deactivate()
    {
        // Noted even when nothing is active yet, because OnInitialized reads it and then leaves
        // the controller inactive.
        _isReplaced = true;
        if (!_isActivated)
            return;
        _isActivated = false;
        Set(BannerBlocker.Deactivate, true);
        UnsetEventsInternal();
    }

    protected abstract void SetInitializationEventInternal(Action onInitialized);

    /// <summary>Begins to hear what the network tells about banners: only while this controller serves them, since others may share it.</summary>
    protected virtual void SetEventsInternal()
    {
    }

    protected virtual void UnsetEventsInternal()
    {
    }

    /// <summary>Makes the banner and begins to load; from then on the network brings new ones by itself.</summary>
    protected abstract void CreateInternal();

    protected abstract void DestroyInternal();

    /// <summary>Loads a new one at once.</summary>
    protected abstract void LoadInternal();

    protected abstract void ShowInternal();

    protected abstract void HideInternal();

    protected abstract void SetCeilingInternal(double ceiling);

    protected abstract void SetRefreshRateInternal(int refreshRate);

    protected void OnLoaded(AdInfo info, bool flowSupported, string message)
    {
        if (flowSupported)
        {
            // The flow hears of the showing together with the load, even while ManualHide keeps
            // the banner out of sight. Before OnInitialized there is no flow controller, and both
            // calls are skipped.
            _flowController?.OnAdLoaded(info.AdUnitId, info.NetworkName, info.Worth);
            _flowController?.OnAdShown(info.AdUnitId);
        }
        _isLoaded = true;
        _loadedAdRevenue = (float)info.Worth;
        SuperUser.BannerStats.ImpressionCount++;
        Analytics.SetCustomKey("last_loaded_banner", info.NetworkName);
        Analytics.SetCustomKey("last_loaded_banner_creative_id", info.CreativeId);
        Log.Info(Tag.BNR, $"Loaded: {message} | Network: {info.NetworkName} | Revenue: {info.Worth}");
        ShowLoaded();
    }

    protected void OnImpressionTracked(float ecpm, long latencyMillis)
    {
        Analytics.LogBannerImpressionEvent(ecpm, latencyMillis);
        RevenueTracker.AddAdRevenue(ecpm, AdType.Banner);
    }

    protected void OnFailedToLoad(bool flowSupported, string message)
    {
        if (flowSupported)
            _flowController?.OnAdFailedToLoad();
        SuperUser.BannerStats.NoFillCount++;
        Log.Info(Tag.BNR, "Failed to load: " + message);
    }

    protected void OnClicked(AdInfo info)
    {
        Log.Info(Tag.BNR, "Clicked on ad");
        Analytics.LogBannerClickEvent(info.NetworkName, info.NetworkPlacement, info.CreativeId, info.Revenue ?? 0);
        if (!BannerConfig.BannerRefreshOnClick || Has(BannerBlocker.Destroy))
            return;
        LogRequest();
        LoadInternal();
        Log.Info(Tag.BNR, "Refreshed on click");
    }

    protected static void OnExpanded() => Log.Info(Tag.BNR, "Expanded");

    protected static void OnCollapsed() => Log.Info(Tag.BNR, "Collapsed");

    void OnInitialized()
    {
        SetRefreshRate();
        RemoteConfigManager.AddFetchListener(SetRefreshRate);
        // Must exist before Activate, which may create a banner: the request log reads its
        // ceiling, and loads report to it.
        _flowController = new FlowController(AdType.Banner, SetCeilingInternal);
        if (!_isReplaced)
            Activate();
    }

    void SetRefreshRate()
    {
        // With 0 or less, nothing is passed on and the network keeps the rate it has.
        if (BannerConfig.BannerTimer > 0)
            SetRefreshRateInternal(BannerConfig.BannerTimer);
    }

    void OnConnectionChanged(bool isConnected) => Set(BannerBlocker.Network, !isConnected);

    void OnOrientationChanged(ScreenOrientation orientation, Vector2 size)
    {
        Set(BannerBlocker.Orientation, BannerConfig.DestroyOnRotate && orientation != ScreenOrientation.Portrait);
        // A window may keep its form and change its size.
        ReserveRoom();
    }

    bool Has(BannerBlocker blockers) => (_blockers & blockers) != 0;

    void Set(BannerBlocker blocker, bool isOn)
    {
        // Expects a single flag. Has is true for any bit of a combined value, so this comparison
        // could not tell a partly set one from a full one.
        if (Has(blocker) == isOn)
            return;
        // Compares the state before and after the change. With Network and Orientation both set,
        // clearing Network creates nothing, as Orientation still blocks; clearing Orientation as
        // well then creates the banner. Setting either one again destroys it, and setting the
        // second after that only logs.
        var wasThere = !Has(BannerBlocker.Destroy);
        _blockers = isOn ? _blockers | blocker : _blockers & ~blocker;
        ReserveRoom();
        // ManualHide lies outside Destroy, so it neither creates nor destroys: a hidden banner
        // stays loaded and can come back without a new request.
        if (blocker == BannerBlocker.ManualHide)
            ShowOrHide();
        else if (!wasThere && !Has(BannerBlocker.Destroy))
            CreateNow();
        else if (wasThere && isOn)
            DestroyNow();
        else
            Log.Info(Tag.BNR, $"Nothing changes. Reason: {_blockers}");
    }

    void ReserveRoom()
    {
        // Hiding keeps the full size here, so layouts do not jump; BottomArea only takes away the
        // background behind the banner.
        var size = Has(BannerBlocker.NoSafeArea) ? Vector2.Zero : Size;
        _bottomArea.Set(size, isBannerHidden: Has(BannerBlocker.ManualHide));
    }

    void CreateNow()
    {
        // Until OnLoaded sets this, Show only logs a reason.
        _isLoaded = false;
        LogRequest();
        CreateInternal();
        Log.Info(Tag.BNR, "Invoked create");
    }

    void DestroyNow()
    {
        OnScreen = _isLoaded = false;
        DestroyInternal();
        Log.Info(Tag.BNR, "Invoked destroy banner");
    }

    void ShowOrHide()
    {
        if (!Has(BannerBlocker.ManualHide))
        {
            ShowLoaded();
            return;
        }
        OnScreen = false;
        HideInternal();
        Log.Info(Tag.BNR, "Invoked hide");
    }

    void ShowLoaded()
    {
        // Reached from both Show and OnLoaded. Whichever comes last does the showing, so the two
        // may happen in either order.
        if (!_isLoaded || Has(BannerBlocker.ManualHide | BannerBlocker.Destroy))
        {
            Log.Info(Tag.BNR, $"Couldn't invoke show. Reason: {(_isLoaded ? _blockers.ToString() : "loaded(false)")}");
            return;
        }
        OnScreen = true;
        ShowInternal();
        Log.Info(Tag.BNR, "Invoked show");
    }

    void LogRequest() => Analytics.LogAdRequestEvent(AdType.Banner, _flowController?.CeilingReferenceECPM ?? 0);
}
