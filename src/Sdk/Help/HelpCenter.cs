using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>Helps whoever is stuck: every button that asks for support leads here, to the guide or to a mail.</summary>
public static class HelpCenter
{
    static HelpCenterConfig? _config;
    static FaqController? _FAQController;
    static MailInfo[]? _ExtraContactUsInfo;

    static HelpCenter() => App.Ended += static () =>
    {
        _config = null;
        _FAQController = null;
        _ExtraContactUsInfo = null;
        IsFAQActive = false;
    };

    /// <summary>Whether there is a guide.</summary>
    public static bool IsFAQActive { get; private set; }

    /// <summary>Whether a press on a support button leads anywhere; otherwise there should be none.</summary>
    public static bool IsAvailable => IsFAQActive || MailSender.HasReader;

    /// <summary>Whether somebody has asked for the guide and cannot see it yet.</summary>
    public static bool IsFAQOnItsWay => _FAQController is { IsShown: false };

    public static FaqStatus FAQStatus => _FAQController?.InitialisationStatus ?? FaqStatus.NotInitialised;

    internal static HelpCenterConfig Config => _config ??= new HelpCenterConfig();

    /// <param name="extraInfo">What a mail should tell besides, such as the level.</param>
    public static void GetSupport(MailInfo[]? extraInfo) => GetSupport("", extraInfo);

    /// <param name="additionalBody">How a mail begins that is written at once.</param>
    /// <param name="extraInfo">What every mail should tell besides.</param>
    public static void GetSupport(string additionalBody, MailInfo[]? extraInfo)
    {
        _ExtraContactUsInfo = extraInfo;
        // Where no mail would be read, the guide is tried in any case.
        if (IsFAQActive && (ConnectionListener.Reachable || !MailSender.HasReader))
            OpenFAQPopup();
        else
            ContactUs("", additionalBody);
    }

    internal static void Init()
    {
        SetConfig();
        RemoteConfigManager.AddFetchListener(static isSuccessful =>
        {
            if (isSuccessful)
                SetConfig();
        });
    }

    static void SetConfig()
    {
        _config = RemoteConfigManager.GetJsonClass("QZL_help_center_config", new HelpCenterConfig(), QuasselJson.BINDING_FLAGS);
        var settings = QuasselData.Instance;
        IsFAQActive = _config.faqEnabled && settings.ZendeskURL != "" && settings.ZendeskAppID != "" && settings.ZendeskClientID != "";
    }

    static void OpenFAQPopup()
    {
        if (_FAQController != null || ResourceData.Instance.FaqPanel is not { } template)
            return;
        _FAQController = (FaqController)template.InstantiateRoot(UIElements.CanvasTransform.Object);
        _FAQController.locale = Localization.GetLanguage();
        var settings = QuasselData.Instance;
        _FAQController.Init(
            settings.ZendeskURL, settings.ZendeskAppID, settings.ZendeskClientID,
            OnFaqInitRequestCompleted, CloseFAQPopup, static topic => ContactUs(topic, ""));
    }

    static void OnFaqInitRequestCompleted()
    {
        var isReady = FAQStatus == FaqStatus.Initialised;
        Analytics.LogEvent("help_center_attempt", [new EventParam("type", isReady ? "faq" : "email")]);
        if (isReady)
        {
            _FAQController!.faqHelpCenter.OpenHelpCenter();
            return;
        }
        if (!MailSender.HasReader)
        {
            _FAQController!.ErrorHandler.HandleError();
            return;
        }
        ContactUs("", "");
        CloseFAQPopup();
    }

    static void CloseFAQPopup()
    {
        var guide = _FAQController;
        _FAQController = null;
        _ExtraContactUsInfo = null;
        guide?.leave();
    }

    static void ContactUs(string topic, string additionalBody) => MailSender.ContactUs(topic, additionalBody, _ExtraContactUsInfo);
}
