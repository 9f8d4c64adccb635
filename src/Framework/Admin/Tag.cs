/*
 * Holds short log marks as constants, which are compiled into their users, so a changed mark needs
 * those rebuilt.
 */
namespace Tervin.Palvo.ServiceLocator;

/// <summary>The marks of the framework's log lines.</summary>
public static class Tag
{
    public const string CONTEXT = "CTX";
    public const string SERVICE_LOCATOR = "SVLOC";
    public const string EVENT_BUS = "EBUS";
    public const string STREAM_BUS = "SBUS";
    public const string TIMER_BUS = "TBUS";
    public const string INVENTORY = "INV";
}
