namespace Velk.Tests.Framework;

/// <summary>A plain service, so that a test can speak through its context.</summary>
sealed class Speaker;
