using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Backgrounds;

/// <summary>The player's place as it is, behind the menu.</summary>
public sealed class MenuBackgroundInstaller : Installer
{
    public override void Install(Context context) => GameBackgroundInstaller.Install(context, rise: 0);
}
