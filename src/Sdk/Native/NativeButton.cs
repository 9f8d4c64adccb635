using System;

namespace Tervin.Quassel.Native;

/// <summary>A button of a system dialog.</summary>
public sealed record NativeButton(string Label, Action? Action = null);
