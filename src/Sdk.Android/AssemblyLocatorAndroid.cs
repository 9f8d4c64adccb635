/*
 * Maps the services that the base locator asks for to the classes that provide them on Android.
 * Each override only returns a Type through typeof and creates nothing, so whoever takes the Type
 * must build the instance. A service without an override here keeps what the base class names for
 * it. As the classes are named in code and not as text, renaming or removing one shows when
 * compiling, not on the phone.
 */
using System;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the classes that ask a phone; where there is none yet, the placeholder stays.</summary>
sealed class AssemblyLocatorAndroid : BaseAssemblyLocator
{
    protected override Type AutoRotationDetector => typeof(AutoRotationDetectorAndroid);

    /// <summary>
    /// This class has a second constructor that takes a folder; the one without parameters lets it
    /// be created from the Type alone.
    /// </summary>
    protected override Type BatteryTelemetryProvider => typeof(BatteryTelemetryProviderAndroid);

    protected override Type CpuUtilizationProvider => typeof(CpuUtilizationProviderAndroid);

    protected override Type BottomAreaBlocker => typeof(BottomAreaBlockerAndroid);

    protected override Type DeviceClassifier => typeof(DeviceClassifierAndroid);

    protected override Type GameCenterManager => typeof(GameCenterManagerAndroid);

    protected override Type GdprManager => typeof(GdprManagerAndroid);

    protected override Type InAppRating => typeof(InAppRatingAndroid);

    protected override Type MailSender => typeof(MailSenderAndroid);

    protected override Type NativeConsent => typeof(NativeConsentAndroid);

    protected override Type NativeConsentBeggar => typeof(NativeConsentBeggarAndroid);

    protected override Type NativeData => typeof(NativeDataAndroid);

    protected override Type NativePopup => typeof(NativePopupAndroid);

    protected override Type CrossPromotionManager => typeof(CrossPromotionManagerAndroid);

    protected override Type SocialMediaManager => typeof(SocialMediaManagerAndroid);

    protected override Type NativeGallery => typeof(NativeGalleryAndroid);

    protected override Type NotificationManager => typeof(NotificationManagerAndroid);

    protected override Type QuickActionManager => typeof(QuickActionManagerAndroid);

    protected override Type PreciseLocale => typeof(PreciseLocaleAndroid);

    protected override Type UserDataSynchronizer => typeof(UserDataSynchronizerAndroid);

    protected override Type UserIdentification => typeof(UserIdentificationAndroid);
}
