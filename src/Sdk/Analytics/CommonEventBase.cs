using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>An analytics event whose parameters are its fields.</summary>
[JsonSerializable]
public abstract class CommonEventBase
{
    public abstract string eventName { get; }
}
