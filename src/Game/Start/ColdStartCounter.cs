using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Start;

/// <summary>Counts how often the game has been started.</summary>
public sealed class ColdStartCounter : IInitializable
{
    const string KEY = "QZL.ColdStartCount";

    public void Initialize() => Increment();

    public void Increment() => Preferences.Set(KEY, GetCount() + 1);

    public static int GetCount() => Preferences.GetInt(KEY);
}
