using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Overlay;
using Tervin.Trellan.StandIns;

namespace Velk.Gallery.Specimens;

/// <summary>A question about privacy, where there is a policy to read.</summary>
abstract class Privacy : Specimen
{
    public sealed override void Build(Ui ui)
    {
        ui.Place(Sceneries.Lake);
        // Whoever was shown before may have answered.
        Preferences.Delete("QXP.GDPRStatus");
        QuasselData.Instance.PrivacyPolicy = "https://example.com/privacy";
        Show(ui.Parent);
    }

    protected abstract void Show(SceneObject screen);

    /// <summary>Presses one of its buttons as soon as it stands.</summary>
    protected static void Turn(DefaultGdprPopup popup, Action<DefaultGdprPopup> press) => popup.Add<Presser>().Press = () => press(popup);

    sealed class Presser : Component
    {
        public Action? Press { get; set; }

        protected override void OnStarted() => Press?.Invoke();
    }
}

sealed class PrivacyQuestion : Privacy
{
    protected override void Show(SceneObject screen) => PrivacyTemplates.Panel.Instantiate(screen);
}

sealed class PrivacyFacts : Privacy
{
    protected override void Show(SceneObject screen) => Turn(PrivacyTemplates.Panel.Instantiate(screen), static popup => popup.LearnMore());
}

sealed class PrivacyChoices : Privacy
{
    protected override void Show(SceneObject screen) => Turn(PrivacyTemplates.Panel.Instantiate(screen), static popup => popup.OpenSettings());
}

/// <summary>From the settings, after a no.</summary>
sealed class PrivacyInSettings : Privacy
{
    protected override void Show(SceneObject screen)
    {
        GdprManager.RevokeConsent();
        DeveloperData.Instance.LoadingScenes = 0;
        PrivacyTemplates.Panel.Instantiate(screen);
    }
}

/// <summary>Only a game without ads shows it.</summary>
sealed class PrivacyNotice : Privacy
{
    protected override void Show(SceneObject screen) => PrivacyTemplates.Notice.Instantiate(screen);
}

/// <summary>Only a system that asks by itself leads to it.</summary>
sealed class TrackingReminder : Privacy
{
    protected override void Show(SceneObject screen) => PrivacyTemplates.Reminder(
        Localization.GetText("EnableTrackingTitle").ToUpperInvariant(),
        Localization.GetText("EnableTrackingText"),
        static () => { },
        static () => { }).Instantiate(screen);
}

sealed class NewVersion : Privacy
{
    protected override void Show(SceneObject screen) => AnnouncementTemplates.Update.Instantiate(screen);
}

/// <summary>Only another store shows it.</summary>
sealed class OtherGame : Privacy
{
    protected override void Show(SceneObject screen) => AnnouncementTemplates.OtherGame.Instantiate(screen);
}

/// <summary>The advertisers' own question, where the law of Europe holds.</summary>
sealed class ConsentForm : Specimen
{
    public override void Build(Ui ui) => TestConsent.Draw(ui.CoverSheet(), static _ => { });
}
