using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Boosters.WordBank;

/// <summary>The word bank in the menu, where a full one opens by itself.</summary>
public sealed class WordBankMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        WordBank.Install(context, isMenu: true);
        context.Register<WordBankMenuButtonViewController>().FromNew().NonLazy();
        context.RegisterFactory<WordBankMenuButtonView, WordBankMenuButtonView.Factory>(BoosterTemplates.WordBankMenu).To<IViewSource<WordBankMenuButtonView>>();
        context.Register<WordBankAutoOpener>().FromNew().NonLazy();
    }
}
