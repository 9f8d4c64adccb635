using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Flights;

namespace Velk.Boosters.WordBank;

/// <summary>The word bank in a level, where it fills.</summary>
public sealed class WordBankGameInstaller : Installer
{
    static readonly Template<Context> Room = new("WordBankContext", static (context, _) => context.Installers.Add(typeof(WordBankLevelInstaller)));

    // A room of its own: flights to the list and to the bank are made from different templates.
    public override void Install(Context context) => context.RegisterContext().FromPrefab(Room);
}

sealed class WordBankLevelInstaller : Installer
{
    static readonly Template<WordFoundFlightAnimator> Flights = new("BonusWordFlights", static (view, _) =>
    {
        view.Transform.Fill();
        view.ArrivalAlpha = 1;
    });

    public override void Install(Context context)
    {
        WordBank.Install(context, isMenu: false);
        context.Register<WordBankButtonController>().FromNew().To<IWordBankButtonAnchor>().ToSelf().NonLazy();
        context.RegisterPool<WordBankButtonView, WordBankButtonView.Pool>(WordBankButtonTemplate.Button).To<IViewSource<WordBankButtonView>>();
        context.Register<BonusWordFlightController>().FromNew().NonLazy();
        context.RegisterFactory(Flights).To<IViewSource<WordFoundFlightAnimator>>();
        context.Register<WordBankUnlockTutorial>().FromNew().NonLazy();
    }
}
