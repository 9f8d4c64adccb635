using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>The page with the latest lines of the log, one tab for each kind.</summary>
public sealed class DebugConsolePanel : Component
{
    /// <summary>Longer lines are cut: a whole file of values would cost a picture as much as all the others.</summary>
    const int LongestLine = 1500;

    const double RefreshTime = 0.5;

    /// <summary>What is most often looked for comes first.</summary>
    public static readonly IReadOnlyList<LogKind> Kinds = [LogKind.Error, LogKind.Exception, LogKind.Warning, LogKind.Ordinary];

    int _kind;
    int _shown = -1;
    double _refreshedAt;

    /// <summary>One for each kind.</summary>
    public IReadOnlyList<AdminButton> Tabs { get; set; } = [];

    /// <summary>Draws the lines, the latest first.</summary>
    public Action<string> ShowLines { get; set; } = static _ => { };

    public void Choose(int kind)
    {
        _kind = kind;
        for (var i = 0; i < Tabs.Count; i++)
            Tabs[i].IsChosen = i == kind;
        Show();
    }

    protected override void OnEnabled() => Choose(_kind);

    protected override void OnUpdate()
    {
        if (_shown != DebugConsole.Version && Clock.RealTime - _refreshedAt >= RefreshTime)
            Show();
    }

    void Show()
    {
        _shown = DebugConsole.Version;
        _refreshedAt = Clock.RealTime;
        var lines = DebugConsole.Latest(Kinds[_kind]);
        ShowLines(lines.Length == 0 ? "Nothing yet." : string.Join("\n\n", lines.Select(static line => line.Length > LongestLine ? line[..LongestLine] + " ..." : line)));
    }
}
