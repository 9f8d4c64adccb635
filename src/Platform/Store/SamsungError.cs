namespace Tervin.Platform.Store;

/// <summary>How a request went.</summary>
/// <param name="Code">0 for success.</param>
/// <param name="Text">What went wrong, by the store's name for it.</param>
public sealed record SamsungError(int Code, string Text);
