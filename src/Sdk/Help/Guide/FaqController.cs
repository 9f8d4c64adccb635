using System;
using Tervin.Engine;
using Tervin.Platform.Help;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>
/// The guide as a whole: connects with the service that has the articles, and stays unseen until there is something to read.
/// From then on the game waits.
/// </summary>
public sealed class FaqController : Component
{
    string _zendeskUrl = "";
    string _appId = "";
    string _clientId = "";
    Action? _closeFaqAction;
    Action<string>? _contactUsAction;

    /// <summary>Speaks the computer's language in place of the one below.</summary>
    public bool setLocaleFromSettings = true;

    public Language? locale;

    /// <summary>The guide's own words, as a table.</summary>
    public string translationsFile = "";

    public FaqUIController faqUIController = null!;
    public FaqHelpCenter faqHelpCenter = null!;
    public Group canvasGroup = null!;
    public Hold hold = null!;

    /// <summary>Lets the guide come in, once it may be seen.</summary>
    public Action appear = static () => { };

    /// <summary>Lets it leave and then ends it.</summary>
    public Action leave = null!;

    public FaqStatus InitialisationStatus { get; private set; }

    /// <summary>Whether the guide can be seen.</summary>
    public bool IsShown => hold.Enabled;

    internal FaqLocalizationHandler LocalizationHandler { get; } = new();

    internal FaqErrorHandler ErrorHandler { get; private set; } = null!;

    internal ZendeskHelpCenterProvider HelpCenterProvider { get; private set; } = null!;

    internal ZendeskLinkHandler LinkHandler { get; private set; } = null!;

    internal ZendeskHtmlHandler HtmlHandler { get; private set; } = null!;

    /// <summary>Connects with the service at an address, and tells when that has answered.</summary>
    public void Init(
        string zendeskUrl, string appId, string clientId, Action onInitRequestCompleted, Action closeFaqAction, Action<string> contactUsAction)
    {
        (_zendeskUrl, _appId, _clientId) = (zendeskUrl, appId, clientId);
        (_closeFaqAction, _contactUsAction) = (closeFaqAction, contactUsAction);
        ErrorHandler = new FaqErrorHandler(this);
        LocalizationHandler.SetLocaleISO(setLocaleFromSettings ? DeviceLanguage.Current : locale);
        LocalizationHandler.ReadData(translationsFile);
        faqHelpCenter.Init(this);
        Connect(onInitRequestCompleted);
    }

    /// <summary>Tries once more, for a guide that is open and has nothing to show.</summary>
    internal void InitImmediate()
    {
        if (InitialisationStatus != FaqStatus.InProgress)
            Connect(faqUIController.RefreshPage);
    }

    /// <summary>Shows the guide, at once and for good.</summary>
    internal void Show()
    {
        if (IsShown)
            return;
        canvasGroup.Alpha = 1;
        canvasGroup.BlocksInput = true;
        hold.Enabled = true;
        appear();
    }

    internal void ContactUsAction(string topic) => _contactUsAction.SafeInvoke(topic);

    internal void ShutDown() => _closeFaqAction.SafeInvoke();

    void Connect(Action completed)
    {
        InitialisationStatus = FaqStatus.InProgress;
        CoroutineManager.Invoke(HelpService.Connect(_zendeskUrl, _appId, _clientId, LocalizationHandler.Locale, answer =>
        {
            // Whoever has closed the guide waits for nothing any more.
            if (!this.Exists())
                return;
            InitialisationStatus = TryTakeIn(answer) ? FaqStatus.Initialised : FaqStatus.Failed;
            if (InitialisationStatus == FaqStatus.Initialised || !IsShown)
                completed.SafeInvoke();
            else
                ErrorHandler.HandleError();
        }));
    }

    bool TryTakeIn(HelpAnswer<HelpSettings> answer)
    {
        if (answer.Result is not { IsEnabled: true } settings)
        {
            Log.Info(Tag.FAQ, "The help service gives no articles: " + answer.Error);
            return false;
        }
        LocalizationHandler.ReadData(translationsFile, settings.Locale);
        HelpCenterProvider = new ZendeskHelpCenterProvider(settings);
        LinkHandler = new ZendeskLinkHandler(new Uri(settings.Address).Host + "/", faqHelpCenter.LoadIndividualArticle);
        HtmlHandler = new ZendeskHtmlHandler(LinkHandler.IsInternalLink, LocalizationHandler.GetText("usdk_help_center_article_view_media"));
        return true;
    }
}
