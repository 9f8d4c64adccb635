using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Layouts;

/// <summary>
/// An event's button in one of the menu's columns. A feature derives it, says how it looks and what a tap does, and shows it
/// while there is something to see.
/// </summary>
public abstract class EventButtonController : ViewController<EventButtonView>, IMenuEventButton
{
    [Resolve] readonly ButtonClicks _clicks = null!;

    bool _isShown;
    string _note = "";
    bool _isClaim;
    string _badge = "";
    float? _progress;

    public Transform ViewTransform => view.Transform;

    public abstract int Priority { get; }

    protected sealed override bool hasSafeArea => false;

    protected sealed override bool hasFade => false;

    protected sealed override bool affectedByBanner => false;

    protected abstract string Icon { get; }

    protected abstract Vista Vista { get; }

    protected abstract IDoubleEdgedButtonHolder Column { get; }

    protected abstract void Press();

    /// <summary>Lets the button take its place in the column, or leave it.</summary>
    protected void Show(bool isShown)
    {
        if (isShown == _isShown)
            return;
        _isShown = isShown;
        if (isShown)
            Column.Open(this);
        else
            Column.Close(this);
    }

    /// <summary>The button looks different from now on: its event has another theme.</summary>
    protected void ShowLook() => view?.Label.Show(Icon, Vista);

    /// <summary>The time that is left, or in green what waits to be taken.</summary>
    protected void ShowNote(string text, bool isClaim = false)
    {
        (_note, _isClaim) = (text, isClaim);
        if (isOpen)
            view.Label.ShowNote(text, isClaim);
    }

    /// <summary>Tells that something waits to be taken, or else how much time is left.</summary>
    protected void ShowClaimOrTime(bool canClaim, TimeSpan remaining)
    {
        ShowBadge(canClaim ? "!" : "");
        ShowNote(canClaim ? Localization.GetText("ClaimText") : TimerText.Format(remaining), canClaim);
    }

    /// <summary>Fills the button's rim.</summary>
    protected void ShowProgress(float share)
    {
        _progress = share;
        if (isOpen)
            view.Label.ShowProgress(share);
    }

    protected void ShowBadge(string text)
    {
        _badge = text;
        if (isOpen)
            view.Label.ShowBadge(text);
    }

    // The column may stand later than the button has something to say.
    protected sealed override void Build()
    {
        ShowLook();
        view.Label.ShowNote(_note, _isClaim);
        view.Label.ShowBadge(_badge);
        view.Label.ShowProgress(_progress);
        view.Label.Button.ResetAllListeners();
        _clicks.Bind(view.Label.Button, Press);
    }
}
