namespace Tervin.Quassel.Tools;

/// <summary>How a request for a package ended, as it is reported.</summary>
enum RequestResult
{
    InProgress = 0,
    Success = 1,
    ConnectionError = 2,
    ProtocolError = 3,
    DataProcessingError = 4,
    UnknownError = 5,
}
