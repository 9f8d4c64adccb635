using System;

namespace Tervin.Palvo.Quassel;

/// <summary>Finds the app SDK's answers by name, so that the framework runs with and without it.</summary>
static class Bridge
{
    const string Assembly = "Palvo.Quassel, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";

    /// <summary>The SDK's side of an interface, or the placeholder when the SDK is not part of the program.</summary>
    public static TWrapper Find<TWrapper, TPlaceholder>() where TPlaceholder : TWrapper, new()
    {
        var type = Type.GetType($"Tervin.Palvo.Quassel.{typeof(TWrapper).Name[1..]}, {Assembly}");
        return type == null ? new TPlaceholder() : (TWrapper)Activator.CreateInstance(type)!;
    }
}
