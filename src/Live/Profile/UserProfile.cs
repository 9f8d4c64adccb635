using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.Profile;

/// <summary>How the player is called and which portrait they have chosen. Until then they are a guest with a number.</summary>
public class UserProfile : IInitializable
{
    public const int NO_AVATAR = -1;

    const string DOMAIN = "UserProfile";
    const string KEY_GUEST_NUMBER = "GuestNumber";
    const string KEY_CUSTOM_NICK = "CustomNick";
    const string KEY_AVATAR_KEY = "AvatarKey";
    const string KEY_FIRST_ENTRY_GATE = "FirstEntryGateShown";
    const string GUEST_LOC_KEY = "ProfilePlayerName";
    const string GUEST_FALLBACK = "Player";
    const string LOC_MISS = "%@";

    internal const int LowestGuestNumber = 10_000_000;
    internal const int HighestGuestNumber = 99_999_999;

    [Resolve] PersistentDataManager _data = null!;

    public string Nick => CustomNick is { Length: > 0 } nick ? nick : GuestNick;

    /// <summary>What a player is called who has no name yet.</summary>
    public string GuestNick => $"{GetGuestWord()} {_data.Get(KEY_GUEST_NUMBER, DOMAIN, 0)}";

    public bool HasCustomNick => !string.IsNullOrEmpty(CustomNick);

    /// <summary>The chosen portrait, or <see cref="NO_AVATAR"/>.</summary>
    public int AvatarKey => _data.Get(KEY_AVATAR_KEY, DOMAIN, NO_AVATAR);

    public bool HasAvatar => AvatarKey >= 0;

    /// <summary>Whether the player has been asked who they are before their first race.</summary>
    public bool HasShownFirstEntryGate => _data.Get(KEY_FIRST_ENTRY_GATE, DOMAIN, false);

    string? CustomNick => _data.Get<string>(KEY_CUSTOM_NICK, DOMAIN, null);

    public virtual void Initialize()
    {
        if (!_data.Has(KEY_GUEST_NUMBER, DOMAIN))
            _data.Set(KEY_GUEST_NUMBER, DOMAIN, Random.Shared.Next(LowestGuestNumber, HighestGuestNumber + 1));
    }

    public void MarkFirstEntryGateShown() => _data.Set(KEY_FIRST_ENTRY_GATE, DOMAIN, true);

    /// <summary>Keeps a name and a portrait. An empty name and no portrait leave what was there.</summary>
    public void SetProfile(string? nick, int avatarKey)
    {
        if (!string.IsNullOrEmpty(nick))
            _data.Set(KEY_CUSTOM_NICK, DOMAIN, nick);
        if (avatarKey >= 0)
            _data.Set(KEY_AVATAR_KEY, DOMAIN, avatarKey);
    }

    internal void SetDependenciesForTest(PersistentDataManager data) => _data = data;

    /// <summary>What a guest is called in the player's language.</summary>
    public virtual string GetGuestWord()
    {
        var word = Localization.GetText(GUEST_LOC_KEY);
        return word is "" or LOC_MISS ? GUEST_FALLBACK : word;
    }
}
