namespace Tervin.Platform.Android;

/// <summary>What a program wants to hear of.</summary>
sealed class IntentFilter(string action)
{
    public string Action => action;
}
