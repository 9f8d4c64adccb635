/*
 * Registers the flight gate, its controller and the animator's factory; the gate goes in under its
 * own type too, since WordFoundFlightController needs the counting methods that IWordFlightGate
 * leaves out.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Board.Flights;

public sealed class WordFoundFlightInstaller : Installer
{
    static readonly Template<WordFoundFlightAnimator> Overlay = new("WordFlights", static (view, _) => view.Transform.Fill());

    public override void Install(Context context)
    {
        context.Register<WordFlightGate>().FromNew().To<IWordFlightGate>().ToSelf();
        context.Register<WordFoundFlightController>().FromNew().NonLazy();
        context.RegisterFactory<WordFoundFlightAnimator, WordFoundFlightAnimator.Factory>(Overlay).To<IViewSource<WordFoundFlightAnimator>>();
    }
}
