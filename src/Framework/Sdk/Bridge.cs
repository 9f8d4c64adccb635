using System;

namespace Tervin.Palvo.Quassel;

/// <summary>Finds the app SDK's answers by name, so that the framework runs with and without it.</summary>
static class Bridge
{
    const string Assembly = "Palvo.Quassel, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";

    /// <summary>The implementation of that name, or the placeholder when the SDK is not part of the program.</summary>
    public static T Find<T>(string name, Func<T> placeholder) where T : class =>
        Type.GetType($"Tervin.Palvo.Quassel.{name}, {Assembly}") is { } type ? (T)Activator.CreateInstance(type)! : placeholder();
}
