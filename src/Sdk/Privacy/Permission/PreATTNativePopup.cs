/*
 * Builds a system dialog from localized texts, one frame after creation, and lets its button run
 * PopupCallback. NativeConsentManager sets that callback after opening the popup, hence the delay.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Prepares the player for the system's question in a dialog of the system.</summary>
public sealed class PreATTNativePopup : Component, IPreATTPopup
{
    public Action? PopupCallback { get; set; }

    // The callback is set once the popup stands.
    protected override void OnCreated() => CoroutineManager.InvokeAfterFrames(Ask, 1);

    void Ask()
    {
        var title = InternalLocalization.GetText("AcceptPrivacyPolicyToPlay").Replace("%@", App.Name, StringComparison.Ordinal);
        // The text between the first two # signs labels the link: "Read the #policy# first" gives
        // "policy", and a text without # gives an empty label.
        var link = title.Split('#') is [_, var label, ..] ? label : "";
        var button = InternalLocalization.GetText("ConsentContinue").ToLowerInvariant();
        // Indexing needs at least one character; "CONTINUE" becomes "Continue".
        if (button != "")
            button = char.ToUpperInvariant(button[0]) + button[1..];
        NativePopup.Prompt(
            title.Replace("#", "", StringComparison.Ordinal),
            InternalLocalization.GetText("PressToStartUsingApp").Replace("%@", button, StringComparison.Ordinal),
            link,
            QuasselData.Instance.PrivacyPolicy,
            new NativeButton(button, () => PopupCallback?.Invoke()));
    }
}
