using SkiaSharp;

namespace Tervin.Platform;

/// <summary>What a social network answers to a question.</summary>
/// <param name="Json">The answer; empty when there is none.</param>
/// <param name="Picture">For questions about pictures.</param>
/// <param name="Error">What went wrong; none when nothing did.</param>
public sealed record SocialAnswer(string Json, SKImage? Picture = null, string? Error = null);
