/*
 * Registers StorePictures as non-lazy, since it works through listeners it attaches itself.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Board.Showcase;

public sealed class StorePicturesInstaller : Installer
{
    public override void Install(Context context) => context.Register<StorePictures>().FromNew().NonLazy();
}
