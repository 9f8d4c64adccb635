using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

public static class ViewerContextExtensions
{
    /// <summary>
    /// Gives views a canvas of their own in a sub-context: above those of the scene, or for the whole program. Say next what the
    /// context offers of it.
    /// </summary>
    /// <param name="context">Where the sub-context belongs.</param>
    /// <param name="name">Its name in messages.</param>
    /// <param name="order">One of <see cref="DrawingOrders"/>.</param>
    public static PrefabObjectContextInitializer RegisterViewer<TInstaller>(this Context context, string name, short order) where TInstaller : Installer =>
        context.RegisterContext().FromPrefab(new Template<Context>(name, (own, _) =>
        {
            own.HasViewer = true;
            own.ViewerProperties = new ViewerProperties { sortingOrder = order };
            own.Installers.Add(typeof(TInstaller));
        })).WithParent(context.Transform);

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
