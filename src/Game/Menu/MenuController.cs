/*
 * Puts up the title screen by instantiating its template on initialisation.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Title;

namespace Velk.Menu;

public sealed class MenuController : IInitializable
{
    public void Initialize() => TitleScreen.Template.Instantiate();
}
