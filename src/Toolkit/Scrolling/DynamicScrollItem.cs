using System;
using Tervin.Engine;

namespace Tervin.Trellan.Scrolling;

/// <summary>One row of a long list: how its view is made and given back, and how much room it takes along the list.</summary>
public readonly record struct DynamicScrollItem(Func<Transform?> SpawnAndConfigure, Action<Transform> Despawn, float Size);
