using Tervin.Engine;

namespace Tervin.Palvo.Inventory;

/// <summary>Writes every change that has a reason to the console.</summary>
public sealed class ConsoleLogger : ItemLogger
{
    public override void Log(string id, int diff, int finalAmount, string? reason)
    {
        if (reason != null)
            ConsoleLog.Write($"{id} is changed by {diff} to {finalAmount} because of {reason}");
    }
}
