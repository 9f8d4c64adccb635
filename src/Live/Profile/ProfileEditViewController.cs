using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>Lets the player write their name and choose a portrait. Before their first race it asks by itself, once.</summary>
public sealed class ProfileEditViewController : BasePopupController<ProfileEditView>
{
    const int ShortestNick = 3;

    [Resolve] readonly UserProfile _profile = null!;
    [Resolve] readonly AvatarProvider _avatars = null!;
    [Resolve] readonly MemberFrameProvider _frames = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    int _selectedKey;
    Action? _onClosed;

    /// <summary>Why the card asks by itself.</summary>
    string _reason = "";

    /// <summary>The frame in which a name was refused and the old one put back.</summary>
    long _refusedIn;

    /// <summary>Whether "Save" was pressed for the refused name; its player hasn't seen yet that the old one is back.</summary>
    bool _isPressRefused;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "profile_edit";

    /// <summary>Asks who the player is, unless that is known or was asked before, and goes on.</summary>
    /// <param name="reason">What the player reads: why that is asked now.</param>
    /// <param name="onContinue">What the player has begun.</param>
    public void GateFirstEntry(string reason, Action onContinue)
    {
        var isKnown = _profile.HasShownFirstEntryGate || _profile.HasCustomNick || _profile.HasAvatar;
        _profile.MarkFirstEntryGateShown();
        if (isKnown)
        {
            onContinue();
            return;
        }
        _reason = reason;
        OpenThen(onContinue);
    }

    /// <summary>Opens the card, and goes on as soon as it closes in any way: what opens then takes its place.</summary>
    public void OpenThen(Action onClosed)
    {
        _onClosed = onClosed;
        Open(forceOpen: false, queuePriority: 0);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        _onClosed = null;
        _avatars.ReleaseCache();
    }

    protected override void Build()
    {
        viewOperator!.OnStartedClosing += GoOn;
        viewOperator.OnCompletedClosing += _avatars.ReleaseCache;
        _selectedKey = _profile.AvatarKey;
        (_refusedIn, _isPressRefused) = (-1, false);

        view.SaveButton.PointerDownEvent += () => _isPressRefused = _refusedIn == Clock.Frame;
        _clicks.Bind(view.SaveButton, Save);
        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.Card.Dim, Close);

        view.NickInput.SetWithoutNotify(_profile.Nick);
        view.NickInput.Changed = ShowLength;
        view.NickInput.Edited = EndEdit;
        ShowLength(view.NickInput.Text);

        if (_reason != "")
            view.ShowNote(_reason);
        view.Portrait.Show(_frames.GetCurrent(), _avatars.GetCurrent());
        for (var i = 0; i < view.GridItems.Length; i++)
        {
            var key = i;
            view.GridItems[i].SetSprite(_avatars.GetAvatar(i));
            view.GridItems[i].SetSelected(i == _selectedKey, animated: false);
            view.GridItems[i].Button.ButtonClickEvent += () => Choose(key);
        }
    }

    void GoOn()
    {
        var onClosed = _onClosed;
        (_onClosed, _reason) = (null, "");
        onClosed?.Invoke();
    }

    void ShowLength(string text)
    {
        view.NickCounter.SetTextRtl($"{text.Length}/{view.NickInput.Limit}");
        // Nobody wants to keep half of a guest's name.
        view.NickInput.IsOneWord = text == _profile.GuestNick;
        view.SaveButton.interactable = Clean(text).Trim() != "";
    }

    void EndEdit(string text)
    {
        var nick = Clean(text);
        if (nick.Trim().Length < ShortestNick)
        {
            nick = _profile.Nick;
            _refusedIn = Clock.Frame;
        }
        if (nick == text)
            return;
        view.NickInput.SetWithoutNotify(nick);
        ShowLength(nick);
    }

    void Choose(int key)
    {
        if (key == _selectedKey)
            return;
        _clicks.Play();
        if (_selectedKey >= 0)
            view.GridItems[_selectedKey].SetSelected(selected: false, animated: true);
        _selectedKey = key;
        view.GridItems[key].SetSelected(selected: true, animated: true);
        view.Portrait.Face.Source = _avatars.GetAvatar(key);
    }

    void Save()
    {
        var nick = Clean(view.NickInput.Text).Trim();
        if (_isPressRefused || nick == "")
        {
            _isPressRefused = false;
            return;
        }
        var (oldNick, oldAvatar) = (_profile.Nick, _profile.AvatarKey);
        _profile.SetProfile(nick, _selectedKey);
        if (oldAvatar != _selectedKey)
            Analytics.LogEvent("avatar_changed", [new("old_avatar", oldAvatar), new("new_avatar", _selectedKey)]);
        if (oldNick != nick)
            Analytics.LogEvent("nickname_changed", [new("old_nick", oldNick), new("new_nick", nick)]);
        this.SendEvent(new ProfileChangedEvent());
        Close();
    }

    /// <summary>Letters, digits and spaces; a letter and its accent may have been typed as two.</summary>
    static string Clean(string text) => SupportedAlphabet.Sanitize(text.Normalize()) ?? "";
}
