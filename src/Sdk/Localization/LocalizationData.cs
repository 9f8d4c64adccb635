using System.Collections.Generic;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>The languages that have texts, and where those are.</summary>
public sealed class LocalizationData : Dictionary<Language, TextTable>;
