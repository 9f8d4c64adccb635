/*
 * Registers the reveal events, the commands and the payment in the context it is given, then adds
 * one context each for flip, hint and magnet. Each of those comes from a template that names the
 * installer to run inside it.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Dragging;

namespace Velk.Boosters;

/// <summary>The helpers that every level has, each in a room of its own.</summary>
public sealed class BoostersInstaller : Installer
{
    static readonly Template<Context> Flip = new("FlipContext", static (context, _) => context.Installers.Add(typeof(FlipInstaller)));

    static readonly Template<Context> Hint = new("HintContext", static (context, _) => context.Installers.Add(typeof(HintInstaller)));

    static readonly Template<Context> Magnet = new("MagnetContext", static (context, _) => context.Installers.Add(typeof(MagnetInstaller)));

    public override void Install(Context context)
    {
        context.RegisterEvent<HintRevealGrantedEvent>();
        context.RegisterEvent<MagnetRevealGrantedEvent>();
        context.RegisterEvent<HintCommand>();
        context.RegisterEvent<MagnetCommand>();
        // Registered beside the helpers' contexts, not within one, so that it belongs to no single
        // helper.
        context.Register<BoosterPayment>().FromNew();
        context.RegisterContext().FromPrefab(Flip);
        // The exposed interfaces are the ones meant for use outside the helper's own context.
        context.RegisterContext().FromPrefab(Hint).Expose<IHintColorService>().Expose<IHintButtonAnchor>();
        context.RegisterContext().FromPrefab(Magnet).Expose<IMagnetButtonAnchor>();
    }
}
