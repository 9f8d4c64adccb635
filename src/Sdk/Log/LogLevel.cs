namespace Tervin.Quassel.Core;

/// <summary>How much the SDK writes into the console log; a higher level lets more lines through.</summary>
public enum LogLevel
{
    Suppress = 0,
    Error = 1,
    Warning = 2,
    Info = 3,
    Verbose = 4,
}
