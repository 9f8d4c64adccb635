namespace Tervin.Quassel.Tools;

/// <summary>How a fetch from the cloud ended.</summary>
public enum CloudFetchStatus
{
    Empty = 0,
    Success = 1,
    Fail = -1,
    NotActivated = -2,
    AlreadyFetching = -3,
    NotVerified = -4,
    AlreadySynced = -5,
    NoData = -6,
    NewDataSchema = -7,
}
