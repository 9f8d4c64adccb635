/*
 * Registers the event, the registry and the service for covering words; the service can be
 * resolved by its interface or by its own type.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Covers;

/// <summary>Lets words of a scene's list be covered.</summary>
public sealed class WordCoverInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<WordCoverChangedEvent>();
        context.Register<WordCoverRegistry>().FromNew();
        context.Register<WordCoverSideEffects>().FromNew().To<IWordCoverSideEffects>().ToSelf();
    }
}
