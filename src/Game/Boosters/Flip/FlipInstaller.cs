/*
 * Registers the flip's sounds, command, handler, button controller and pooled view; the handler
 * and controller are NonLazy, as they act on events and nothing here asks for them.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Boosters;

/// <summary>The flip in a level.</summary>
public sealed class FlipInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<FlipAudioSource>().FromNew();
        context.RegisterEvent<FlipCommand>();
        context.Register<FlipCommandHandler>().FromNew().NonLazy();
        context.Register<FlipViewController>().FromNew().NonLazy();
        context.RegisterPool<FlipView, FlipView.Pool>(FlipTemplate.Button).To<IViewSource<FlipView>>();
    }
}
