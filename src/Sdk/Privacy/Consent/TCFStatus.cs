namespace Tervin.Quassel.Monetization;

/// <summary>How far the industry's question has come in this run.</summary>
public enum TCFStatus
{
    None = -100,
    FailedToShow = -3,
    TimedOut = -2,
    FailedToLoad = -1,
    NotNeeded = 0,
    Loading = 1,
    Loaded = 2,
    Showing = 3,
    Completed = 4,
}
