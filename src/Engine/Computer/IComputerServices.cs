using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>The computer as a host offers it: the real one, or a record of what was asked.</summary>
interface IComputerServices
{
    string Clipboard { get; set; }

    float? Battery { get; }

    IReadOnlyList<Vector2Int> Displays { get; }

    IReadOnlyList<string> Languages { get; }

    bool OpenUrl(string url);

    int Ask(string title, string message, string[] buttons);

    void Notify(string title, string text);

    void MinimizeWindow();
}
