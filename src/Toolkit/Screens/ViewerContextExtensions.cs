using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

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
}
