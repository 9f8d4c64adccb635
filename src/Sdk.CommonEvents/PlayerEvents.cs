/*
 * Defines the reports on the player's settings, profile, language and account. Most values come
 * from the caller, but LanguageChangedEvent also looks up the device's language and the country
 * itself while it is being created.
 */
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

public enum GameSetting
{
    Haptic,
    Music,
    Sound,
    Mail,
}

public enum ProfileField
{
    Username,
    Avatar,
}

[JsonSerializable]
public sealed class GameSettingChangedEvent(GameSetting setting, bool status) : CommonEventBase
{
    public string setting = setting.ToString();
    /// <summary>
    /// On is sent as 1 and off as -1, unlike isFirstTime in the events below, which stays a bool.
    /// </summary>
    public int status = status ? 1 : -1;

    public override string eventName => "game_setting_changed";
}

[JsonSerializable]
public sealed class ProfileInfoChangeEvent(ProfileField field, string newValue) : CommonEventBase
{
    public string field = field.ToString();
    public string newValue = newValue;

    public override string eventName => "profile_info_change";
}

[JsonSerializable]
public sealed class LanguageChangedEvent(Language language) : CommonEventBase
{
    [JsonAlias("lang")] public string language = language.ToString();
    /// <summary>
    /// Takes the first of the device's languages. An empty or null list does not match the pattern
    /// and gives "".
    /// </summary>
    public string deviceLanguage = Computer.Languages is [var preferred, ..] ? preferred : "";
    /// <summary>
    /// The country is the one known when the event is created, and may be null.
    /// </summary>
    public string? location = GeoLocation.GetLocationData().CountryCode;

    public override string eventName => "language_changed";
}

[JsonSerializable]
public sealed class AccountDeletedEvent(int level, Language language) : CommonEventBase
{
    public int level = level;
    public string language = language.ToString();

    public override string eventName => "account_deleted";
}

[JsonSerializable]
public sealed class NicknameChangedEvent(string newNickname, string oldNickname, bool isFirstTime) : CommonEventBase
{
    /// <summary>
    /// Old and new names are both taken from the caller, and nothing here checks that they differ.
    /// </summary>
    public string newNickname = newNickname;
    public string oldNickname = oldNickname;
    public bool isFirstTime = isFirstTime;

    public override string eventName => "nickname_changed";
}

[JsonSerializable]
public sealed class ProfileAvatarChangedEvent(string newAvatar, string oldAvatar, bool isFirstTime) : CommonEventBase
{
    public string newAvatar = newAvatar;
    public string oldAvatar = oldAvatar;
    public bool isFirstTime = isFirstTime;

    public override string eventName => "profile_avatar_changed";
}
