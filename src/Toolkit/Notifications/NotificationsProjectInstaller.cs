/*
 * Registers both reminder managers as non-lazy, so that they are made without anyone asking for
 * them.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General.Notifications;

public sealed class NotificationsProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<DailyReminderNotificationManager>().FromNew().NonLazy();
        context.Register<InactivityNotificationManager>().FromNew().NonLazy();
    }
}
