/*
 * Builds the table that maps each abstract service type to the class that answers it on the
 * running platform. PlatformLocator.Find picks a subclass by platform, creates it and calls Init,
 * which reads ServiceTypes once and keeps the result. A subclass overrides the properties of those
 * services it can offer; the rest stay with their placeholders. ReflectionHelper then looks up a
 * type by its base type, or has the class created through its parameterless constructor, which
 * need not be public.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the classes behind the SDK's own services; what a platform lacks, a placeholder answers.</summary>
abstract class BaseAssemblyLocator : PlatformLocator
{
    /// <summary>
    /// An override returns a plain Type, so the compiler does not check that it fits. The class has
    /// to derive from the base type it is listed under in ServiceTypes and have a parameterless
    /// constructor, otherwise creating or casting it fails only when the service is first asked
    /// for.
    /// </summary>
    protected virtual Type AutoRotationDetector => typeof(AutoRotationDetectorPlaceholder);

    protected virtual Type BatteryTelemetryProvider => typeof(BatteryTelemetryProviderPlaceholder);

    protected virtual Type CountryTierTracker => typeof(CountryTierTrackerPlaceholder);

    protected virtual Type CpuUtilizationProvider => typeof(CpuUtilizationProviderPlaceholder);

    protected virtual Type InAppRating => typeof(InAppRatingPlaceholder);

    /// <summary>
    /// Inside this class and its subclasses the simple name Log means this property, not the
    /// logging class that Initializer calls.
    /// </summary>
    protected virtual Type Log => typeof(LogPlaceholder);

    protected virtual Type MailSender => typeof(MailSenderPlaceholder);

    protected virtual Type MonoManager => typeof(MonoManagerPlaceholder);

    protected virtual Type NativeData => typeof(NativeDataPlaceholder);

    protected virtual Type NativePopup => typeof(NativePopupPlaceholder);

    protected virtual Type DeviceClassifier => typeof(DeviceClassifierPlaceholder);

    protected virtual Type BottomAreaBlocker => typeof(BottomAreaBlockerPlaceholder);

    protected virtual Type NativeGallery => typeof(NativeGalleryPlaceholder);

    protected virtual Type SocialMediaManager => typeof(SocialMediaManagerPlaceholder);

    protected virtual Type CrossPromotionManager => typeof(CrossPromotionManagerPlaceholder);

    protected virtual Type NotificationManager => typeof(NotificationManagerPlaceholder);

    protected virtual Type QuickActionManager => typeof(QuickActionManagerPlaceholder);

    protected virtual Type PreciseLocale => typeof(PreciseLocalePlaceholder);

    protected virtual Type NativeConsent => typeof(NativeConsentPlaceholder);

    protected virtual Type NativeConsentBeggar => typeof(NativeConsentBeggarPlaceholder);

    protected virtual Type GameCenterManager => typeof(GameCenterManagerPlaceholder);

    protected virtual Type GdprManager => typeof(GdprManagerPlaceholder);

    protected virtual Type UserDataSynchronizer => typeof(UserDataSynchronizerPlaceholder);

    protected virtual Type UserIdentification => typeof(UserIdentificationPlaceholder);

    /// <summary>
    /// Sealed, so that a platform can change single entries through the properties but cannot drop
    /// a key. A new service needs both a property and an entry here: GetServiceType indexes the
    /// dictionary directly and throws for a base type that is not listed. Each read builds a new
    /// dictionary, so later lookups use the one that Init has kept.
    /// </summary>
    protected sealed override Dictionary<Type, Type> ServiceTypes => new()
    {
        [typeof(BaseAutoRotationDetector)] = AutoRotationDetector,
        [typeof(BaseBatteryTelemetryProvider)] = BatteryTelemetryProvider,
        [typeof(BaseCountryTierTracker)] = CountryTierTracker,
        [typeof(BaseCpuUtilizationProvider)] = CpuUtilizationProvider,
        [typeof(BaseInAppRating)] = InAppRating,
        [typeof(BaseLog)] = Log,
        [typeof(BaseMailSender)] = MailSender,
        [typeof(BaseMonoManager)] = MonoManager,
        [typeof(BaseNativeData)] = NativeData,
        [typeof(BaseNativePopup)] = NativePopup,
        [typeof(BaseDeviceClassifier)] = DeviceClassifier,
        [typeof(BaseBottomAreaBlocker)] = BottomAreaBlocker,
        [typeof(BaseNativeGallery)] = NativeGallery,
        [typeof(BaseSocialMediaManager)] = SocialMediaManager,
        [typeof(BaseCrossPromotionManager)] = CrossPromotionManager,
        [typeof(BaseNotificationManager)] = NotificationManager,
        [typeof(BaseQuickActionManager)] = QuickActionManager,
        [typeof(BasePreciseLocale)] = PreciseLocale,
        [typeof(BaseNativeConsent)] = NativeConsent,
        [typeof(BaseNativeConsentBeggar)] = NativeConsentBeggar,
        [typeof(BaseGameCenterManager)] = GameCenterManager,
        [typeof(BaseGdprManager)] = GdprManager,
        [typeof(BaseUserDataSynchronizer)] = UserDataSynchronizer,
        [typeof(BaseUserIdentification)] = UserIdentification,
    };
}
