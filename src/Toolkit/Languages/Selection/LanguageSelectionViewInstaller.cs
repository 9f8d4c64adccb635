using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>The screen with the languages, for every scene that may ask for it.</summary>
public sealed class LanguageSelectionViewInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<LanguageSelectionViewController>().FromNew().NonLazy();
        context.RegisterFactory(LanguageSelectionView.Template).To<IViewSource<LanguageSelectionView>>();
        context.RegisterPool(LanguageSelectionItemView.Template);
    }
}
