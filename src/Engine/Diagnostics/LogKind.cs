/*
 * Sorts log lines; ConsoleLog prefixes the kind's name except for Ordinary.
 */
namespace Tervin.Engine;

public enum LogKind
{
    Ordinary,
    Warning,
    Error,
    Exception,
}
