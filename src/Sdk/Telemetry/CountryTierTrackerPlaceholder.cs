namespace Tervin.Quassel.GameData.Internal;

/// <summary>Serves platforms that don't want to know.</summary>
sealed class CountryTierTrackerPlaceholder : BaseCountryTierTracker
{
    public override void Init()
    {
    }
}
