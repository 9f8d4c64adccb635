namespace Tervin.Platform;

public enum FetchOutcome
{
    Success,
    Failure,

    /// <summary>The service answers, but without one value.</summary>
    Empty,
}
