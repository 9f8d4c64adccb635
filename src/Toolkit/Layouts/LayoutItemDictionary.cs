using System.Collections.Generic;

namespace Tervin.Trellan.Layouts;

/// <summary>The pieces of a layout by the names that popups know.</summary>
public sealed class LayoutItemDictionary : Dictionary<string, LayoutItemConfig>;
