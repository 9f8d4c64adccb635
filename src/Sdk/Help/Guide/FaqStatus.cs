namespace Tervin.Quassel.Tools;

/// <summary>How far the guide has come with the service behind it.</summary>
public enum FaqStatus
{
    NotInitialised = 0,
    InProgress = 1,
    Initialised = 2,
    Failed = 3,
}
