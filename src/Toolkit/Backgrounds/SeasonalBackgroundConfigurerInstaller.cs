using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Adds the season to a scene that has a background.</summary>
public sealed class SeasonalBackgroundConfigurerInstaller : Installer
{
    const string ResourcePathTemplate = "pictures/seasons/{season}";

    public override void Install(Context context) =>
        context.Register<SeasonalBackgroundConfigurer>().FromNew().WithArguments(ResourcePathTemplate).NonLazy();
}
