using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

public static class AutoOpenerContextExtensions
{
    /// <summary>
    /// Lets a service look, whenever its scene begins, whether there is something to show unasked. The store's pictures are to show
    /// the scene itself, and whoever takes them has not seen what opened in the meantime.
    /// </summary>
    public static void RegisterAutoOpener<TOpener>(this Context context) where TOpener : class, IInitializable
    {
        if (!ScreenShotCapturer.IsAtWork)
            context.Register<TOpener>().FromNew().NonLazy();
    }
}
