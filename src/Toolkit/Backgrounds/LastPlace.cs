using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Backgrounds;

/// <summary>The scenery that the player saw last. The loading screen shows it before the journey itself is known.</summary>
public sealed class LastPlace
{
    const string DOMAIN = "System";
    const string KEY = "LastPlace";

    /// <summary>Where every journey begins.</summary>
    const string First = "bled";

    [Resolve] readonly PersistentDataManager _persistentData = null!;

    public string Scenery
    {
        get => _persistentData.Get(KEY, DOMAIN, First)!;
        set
        {
            if (value != Scenery)
                _persistentData.Set(KEY, DOMAIN, value);
        }
    }
}
