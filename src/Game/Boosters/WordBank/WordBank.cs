/*
 * Registers the bank's events, settings, tracker and popup in the context it is given, so that
 * menu and level share one setup. The two differ only in isMenu, which goes into
 * WordBankViewConfig and nowhere else here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;

namespace Velk.Boosters.WordBank;

/// <summary>What the bank needs wherever it is shown.</summary>
static class WordBank
{
    /// <summary>Where its video is watched, for the reports.</summary>
    public static readonly ScreenInternal Screen = ScreenName.ExtraWord;

    public static void Install(Context context, bool isMenu)
    {
        context.RegisterEvent<WordBankOpenCommand>();
        context.RegisterEvent<WordBankClaimedEvent>();
        context.RegisterEvent<WordBankObjectiveCompletedEvent>();
        context.Register<WordBankViewConfig>().FromInstance(new WordBankViewConfig(isMenu));
        // Read at each installation, with a fresh WordBankConfig as the default.
        context.Register<WordBankConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.word_bank_config, new WordBankConfig()));
        context.Register<WordBankTracker>().FromNew().NonLazy();
        context.Register<WordBankAdmin>().FromNew().NonLazy();
        context.Register<WordBankViewController>().FromNew().NonLazy();
        context.RegisterFactory(WordBankTemplate.Popup).To<IViewSource<WordBankView>>();
    }
}
