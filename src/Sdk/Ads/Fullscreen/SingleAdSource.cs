/*
 * Keeps the state of a place that holds one ad: RequestInternal marks a load as under way and
 * calls Load, and the subclass ends it through TellLoaded or TellFailedToLoad, which clear the
 * mark before Reports hears.
 */
namespace Tervin.Quassel.Monetization;

/// <summary>A source with one place at its network, which holds one ad at a time.</summary>
abstract class SingleAdSource : FullscreenAdSource
{
    double _revenue;
    bool _isRequesting;

    public sealed override bool HasActiveRequest => _isRequesting;

    /// <summary>
    /// The revenue is for one view, so 0.004 gives 4. It stays stored after the ad is used, hence
    /// the check.
    /// </summary>
    public sealed override double LoadedAdEcpm => IsReadyInternal ? _revenue * 1000 : 0;

    public sealed override bool RequestInternal()
    {
        if (_isRequesting || IsReadyInternal)
            return false;
        // Set before Load, so that an answer given within that call is not overwritten.
        _isRequesting = true;
        Load();
        return true;
    }

    protected abstract void Load();

    protected void TellLoaded(AdInfo info, bool flowSupported, string message)
    {
        _isRequesting = false;
        _revenue = info.Worth;
        Reports.OnLoaded(info, flowSupported, message);
    }

    protected void TellFailedToLoad(bool flowSupported, string message)
    {
        _isRequesting = false;
        Reports.OnFailedToLoad(flowSupported, message);
    }
}
