using Tervin.Engine;

namespace Tervin.Quassel.Core;

/// <summary>Finds the settings that a game has registered as resources under the names of their types.</summary>
static class Settings
{
    /// <summary>The game's own settings, or the defaults when it brings none.</summary>
    public static T Find<T>() where T : class, new()
    {
        var name = typeof(T).Name;
        if (Resources.Load<T>(name) is { } settings)
            return settings;
        settings = new T();
        Resources.Register(name, settings);
        return settings;
    }
}
