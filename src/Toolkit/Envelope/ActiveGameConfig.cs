using System;
using Tervin.Engine;

namespace Tervin.Trellan.Envelope;

/// <summary>Says which game this program is. The game registers it among the resources before its contexts are made.</summary>
public sealed class ActiveGameConfig(GameRuntimeConfig runtimeConfig)
{
    public static ActiveGameConfig Instance => Resources.Load<ActiveGameConfig>(nameof(ActiveGameConfig))
        ?? throw new InvalidOperationException($"No game has registered its {nameof(ActiveGameConfig)} among the resources.");

    public GameRuntimeConfig RuntimeConfig { get; private set; } = runtimeConfig;

    public void SetRuntimeConfig(GameRuntimeConfig config) => RuntimeConfig = config;
}
