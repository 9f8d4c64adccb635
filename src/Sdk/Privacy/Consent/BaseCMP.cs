using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>A platform that asks the industry's question. It may call back on any thread.</summary>
abstract class BaseCMP
{
    const int DAYS_REQUIRED_FOR_RECONSENT = 390;

    public Action<TCFStatus>? onLoadCompleted { get; set; }

    public Action? onClosed { get; set; }

    public Action? onFailedToShow { get; set; }

    /// <summary>Heard when a form has led to another answer than before.</summary>
    public Action? onConsentChanged { get; set; }

    public bool isLoaded { get; protected set; }

    public abstract string Name { get; }

    public abstract long Id { get; }

    /// <summary>Whether there is no answer yet, or one so old that it must be asked for again.</summary>
    protected static bool IsCmpChangeReConsentNeeded
    {
        get
        {
            if (NativeData.TCString == "")
            {
                Log.Info(Tag.PRIVACY, "TCString is empty");
                return true;
            }
            if (TCStringParser.GetTCStringLastUpdateTime() is not { } updated)
            {
                Log.Warning(Tag.PRIVACY, "TCString cannot be read");
                return true;
            }
            Log.Info(Tag.PRIVACY, $"Checking if TCString is outdated, last cmp id: {TCStringParser.GetCMPId()}, last updated: {updated}");
            if ((DateTimeAPI.Now.ToUniversalTime() - updated).Days <= DAYS_REQUIRED_FOR_RECONSENT)
                return false;
            Log.Info(Tag.PRIVACY, "TCString is outdated");
            return true;
        }
    }

    public abstract void Load();

    /// <summary>Asks, unless the answer is still good.</summary>
    public abstract void Show();

    /// <summary>Asks in any case: the player wants to change the answer.</summary>
    public abstract void ForceShow();

    protected void OnClosed()
    {
        onClosed.SafeInvoke();
        Log.Info(Tag.PRIVACY, "TCF closed");
    }

    protected void OnConsentChanged()
    {
        onConsentChanged.SafeInvoke();
        Log.Info(Tag.PRIVACY, "TCF consent changed");
    }

    protected void OnLoadFailed(string message)
    {
        onLoadCompleted.SafeInvoke(TCFStatus.FailedToLoad);
        Log.Warning(Tag.PRIVACY, "TCF error on load: " + message);
    }

    protected void OnFailedToShow(string message)
    {
        onFailedToShow.SafeInvoke();
        Log.Warning(Tag.PRIVACY, "TCF error on show: " + message);
    }
}
