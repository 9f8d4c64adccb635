/*
 * Ignores changes to shortcuts and only writes a line to the console on Init, so Actions stays
 * empty and GetQuickAction finds nothing.
 */
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>The program's icon has no shortcuts.</summary>
sealed class QuickActionManagerPlaceholder : BaseQuickActionManager
{
    public override void Init() => ConsoleLog.Write("QuickActionManagerPlaceholder Init");

    public override void AddQuickAction(QuickAction quickAction)
    {
    }

    public override void UpdateQuickAction(QuickAction quickAction)
    {
    }

    public override void RemoveQuickAction(string id)
    {
    }

    public override void RemoveAllQuickActions()
    {
    }
}
