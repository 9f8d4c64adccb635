using System;

namespace Tervin.Quassel.Native;

/// <summary>A button that also hands over what was typed.</summary>
public sealed record NativeFormButton(string Label, Action<string>? Action = null);
