using System;

namespace Tervin.Engine;

/// <summary>The name of a scene and the recipe that fills it.</summary>
public sealed record SceneDefinition(string Name, Action<Scene> Build);
