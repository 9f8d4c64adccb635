/*
 * Registers one preview controller, reachable both as itself and as the flight source, and a view
 * factory whose template gives each PreviewView that it builds a white word pill.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Board.Preview;

public sealed class PreviewInstaller : Installer
{
    static readonly Template<PreviewView> Preview = new("Preview", static (view, ui) => view.Pill = ui.WordPill(Color.White));

    public override void Install(Context context)
    {
        context.Register<PreviewViewController>().FromNew().ToSelf().To<IPreviewFlightSource>().NonLazy();
        context.RegisterFactory<PreviewView, PreviewView.Factory>(Preview).To<IViewSource<PreviewView>>();
    }
}
