using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Reports players from countries in which advertising pays well, where the platform wants to know.</summary>
public static class CountryTierTracker
{
    static BaseCountryTierTracker? _instance;

    static CountryTierTracker() => App.Ended += static () => _instance = null;

    static BaseCountryTierTracker Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseCountryTierTracker>();

    internal static void Init() => Instance.Init();
}
