using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Tutorials;

/// <summary>The player has been through a tutorial; it never comes again.</summary>
public sealed class TutorialCompletedEvent(string key) : Event
{
    public string Key => key;
}
