using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.WordList;

namespace Velk.Modes.Bonus;

/// <summary>The ticket, and the coins that fly to it. It stands before the board does, which takes the room that is left.</summary>
public sealed class BonusWordListInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<BonusWordListViewController>().FromNew().To<IWordListController>().ToSelf().NonLazy();
        context.RegisterFactory(BonusWordListTemplate.View).To<IViewSource<BonusWordListView>>();
        context.Register<BonusWordCoinRewardController>().FromNew().NonLazy();
        context.RegisterFactory<BonusWordCoinRewardView, BonusWordCoinRewardView.Factory>(BonusWordListTemplate.Coins);
    }
}
