using Tervin.Engine;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>Helps whoever is stuck: every button that asks for support leads here.</summary>
public static class HelpCenter
{
    static HelpCenterConfig? _config;

    static HelpCenter() => App.Ended += static () => _config = null;

    internal static HelpCenterConfig Config => _config ??= new HelpCenterConfig();

    /// <param name="extraInfo">What a mail should tell besides, such as the level.</param>
    public static void GetSupport(MailInfo[]? extraInfo) => GetSupport("", extraInfo);

    /// <param name="additionalBody">How a mail begins.</param>
    public static void GetSupport(string additionalBody, MailInfo[]? extraInfo) => MailSender.ContactUs("", additionalBody, extraInfo);

    internal static void Init()
    {
        SetConfig();
        RemoteConfigManager.AddFetchListener(static isSuccessful =>
        {
            if (isSuccessful)
                SetConfig();
        });
    }

    static void SetConfig() =>
        _config = RemoteConfigManager.GetJsonClass("QZL_help_center_config", new HelpCenterConfig(), QuasselJson.BINDING_FLAGS);
}
