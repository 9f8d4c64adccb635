using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Gives a scene its background. That has a canvas of its own: it never closes, and would keep all popups waiting.</summary>
public sealed class BackgroundContextInstaller : Installer
{
    static readonly Tervin.Engine.Template<Context> Background = new("BackgroundContext", static (context, _) =>
    {
        context.HasViewer = true;
        context.ViewerProperties = new ViewerProperties { sortingOrder = DrawingOrders.Background, hasRaycaster = false };
        context.Installers.Add(typeof(BackgroundInstaller));
    });

    public override void Install(Context context) =>
        context.RegisterContext().FromPrefab(Background).WithParent(context.Transform).Expose<BackgroundViewController>();
}
