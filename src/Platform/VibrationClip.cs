namespace Tervin.Platform;

/// <summary>A vibration composed beforehand, as a file of its own kind.</summary>
public sealed record VibrationClip(byte[] Content);
