/*
 * What Computer hands its calls on to, so that game code works alike with a real desktop or a
 * recording. Some nulls are answers and not errors: a null Battery means that no charge is known,
 * and a null folder that the system could not ask.
 */
using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>The computer as a host offers it: the real one, or a record of what was asked.</summary>
interface IComputerServices
{
    string Clipboard { get; set; }

    float? Battery { get; }

    BatteryStatus BatteryStatus { get; }

    IReadOnlyList<Vector2Int> Displays { get; }

    IReadOnlyList<string> Languages { get; }

    string Region { get; }

    bool IsDark { get; }

    long Memory { get; }

    string Model { get; }

    GraphicsProcessor GraphicsProcessor { get; }

    string PicturesFolder { get; }

    bool OpenUrl(string url);

    int Ask(string title, string message, string[] buttons);

    Task<string?> ChooseFolderAsync(string start);

    void Notify(string title, string text, Action? clicked);

    void TakeBackNotices();

    Task<byte[]> AskServerAsync(string host, int port, byte[] question, int milliseconds);

    void MinimizeWindow();

    void RaiseWindow(string token);
}
