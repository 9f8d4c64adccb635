/*
 * Keeps the top objects of one scene, which Scenes builds, wakes and later clears.
 */
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>A loaded scene with the objects at its top.</summary>
public sealed class Scene
{
    internal Scene(string name, int buildIndex)
    {
        Name = name;
        BuildIndex = buildIndex;
    }

    public string Name { get; }

    /// <summary>
    /// Place among the scene definitions; -1 without one, and then Unloaded is not raised.
    /// </summary>
    public int BuildIndex { get; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>
    /// True while the recipe runs; Scenes wakes the roots after clearing it.
    /// </summary>
    internal bool IsBuilding { get; set; }

    public SceneObject Add(string name) => new(name);
}
