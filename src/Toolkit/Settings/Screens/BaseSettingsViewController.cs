using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Native;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Settings;

// Below the namespace, so that our types win over the system's.
using Tervin.Palvo.ServiceLocator;

/// <summary>A settings screen: answers the command that asks for one, and lets every switch act at once.</summary>
public abstract class BaseSettingsViewController<TView> : BasePopupController<TView>, IInitializable where TView : BaseSettingsView
{
    [Resolve] readonly Lazy<UserSettings> _userSettings = null!;
    [Resolve] private protected readonly ButtonClicks _clicks = null!;
    int _soundClickCount;
    int _musicClickCount;

    protected override bool hasSafeArea => true;

    public void Initialize() => this.FollowEvent<SettingsOpenCommand>(OnOpenCommand);

    public override void Dismiss()
    {
        this.UnfollowEvent<SettingsOpenCommand>(OnOpenCommand);
        base.Dismiss();
    }

    protected override void Build()
    {
        view.VersionText.SetTextRtl($"{App.Version} - {NativeData.VersionCode}");
        view.Card.Title.Label.SetLocalized("SettingsText");
        view.SoundToggle.Label.SetLocalized("SoundText");
        view.MusicToggle.Label.SetLocalized("MusicText");
        _soundClickCount = _musicClickCount = 0;
        var settings = _userSettings.Value;
        view.SoundToggle.Build(isOn => Switch(settings.SetSoundStatus, isOn, ref _soundClickCount), settings.GetSoundStatus);
        view.MusicToggle.Build(isOn => Switch(settings.SetMusicStatus, isOn, ref _musicClickCount), settings.GetMusicStatus);
        _clicks.Bind(view.Card.CloseButton, Close);
        view.Card.Dim.Tapped += Close;
    }

    /// <summary>How often each switch was turned; negative when it was left off.</summary>
    protected override Dictionary<string, object?> GetExtraCloseParameters() => new()
    {
        ["sound_clicks"] = _userSettings.Value.GetSoundStatus() ? _soundClickCount : -_soundClickCount,
        ["music_clicks"] = _userSettings.Value.GetMusicStatus() ? _musicClickCount : -_musicClickCount,
        // Nothing here can vibrate, so there is no switch for it.
        ["haptic_clicks"] = 0,
    };

    void OnOpenCommand() => Open(forceOpen: false, queuePriority: 0);

    // The click comes first, so that it is still heard when the sound goes off.
    void Switch(Action<bool> set, bool isOn, ref int count)
    {
        _clicks.Play();
        count++;
        set(isOn);
    }
}
