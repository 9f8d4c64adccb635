/*
 * Reads and writes one scenery name in persistent data, and answers with the scenery of the
 * journey's first set while none is stored.
 */
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;

namespace Tervin.Trellan.Backgrounds;

/// <summary>The scenery that the player saw last. The loading screen shows it before the journey itself is known.</summary>
public sealed class LastPlace
{
    const string DOMAIN = "System";
    const string KEY = "LastPlace";

    [Resolve] readonly PersistentDataManager _persistentData = null!;

    public string Scenery
    {
        get => _persistentData.TryGet<string>(KEY, DOMAIN, out var last) && last != null ? last : FirstOfJourney();
        set
        {
            // Setting the name already stored writes nothing, so callers may repeat it.
            if (!_persistentData.TryGet<string>(KEY, DOMAIN, out var last) || last != value)
                _persistentData.Set(KEY, DOMAIN, value);
        }
    }

    /// <summary>
    /// An empty first section is passed over, but after a first set without an image no later set
    /// is tried.
    /// </summary>
    static string FirstOfJourney()
    {
        var journey = NeededContent.Read<GamePropertiesRoot>("GameData/gameproperties");
        return journey?.Sections.SelectMany(static section => section.Sets).FirstOrDefault()?.BackgroundImage ?? "";
    }
}
