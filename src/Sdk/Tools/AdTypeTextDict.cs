using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.Tools;

/// <summary>A label for each kind of advertisement.</summary>
public sealed class AdTypeTextDict : Dictionary<AdType, Label>;
