using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>Texts by number.</summary>
public sealed class IntStrDict : Dictionary<int, string>;
