using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>Texts by key, such as a language's table.</summary>
public sealed class StrStrDict : Dictionary<string, string>;
