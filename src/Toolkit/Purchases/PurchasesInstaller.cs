using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Purchases;

/// <summary>Opens the store and delivers what is bought, from wherever it is bought.</summary>
static class PurchasesInstaller
{
    public static void AddTo(Context context)
    {
        context.RegisterEvent<IAPProductDeliveredEvent>();
        context.Register<IAPAttemptRegistry>().FromNew();
        context.Register<PendingIAPRewardStore>().FromNew();
        context.Register<PaidGoods>().FromNew();
        context.Register<IAPStatsRecorder>().FromNew().NonLazy();
        context.Register<TestStoreCustomer>().FromNew().NonLazy();
        context.Register<IAPController>().FromNew().NonLazy();
    }
}
