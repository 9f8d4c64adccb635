using System;

/// <summary>When the loading screen may end.</summary>
public interface IInitializerWrapper
{
    void AddLoaderHoldCompletedListener(Action? callback);
}
