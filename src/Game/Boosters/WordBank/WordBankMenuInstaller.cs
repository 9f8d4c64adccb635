using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Boosters.WordBank;

/// <summary>The word bank in the menu, where a full one opens by itself.</summary>
public sealed class WordBankMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        WordBank.Install(context, isMenu: true);
        context.Register<WordBankMenuButton>().FromNew().NonLazy();
        context.RegisterAutoOpener<WordBankAutoOpener>();
    }
}
