using System;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Settings;

/// <summary>A line in the settings of the menu that leads somewhere.</summary>
/// <param name="Order">Its place from above: the language stands at 0, what was bought at 100, the deletion of everything at 1000.</param>
/// <param name="Open">What a press does. In the name of the settings it may send commands and ask for services.</param>
public sealed record SettingsRow(int Order, string Icon, string TextKey, Action<SettingsViewController> Open)
{
    /// <summary>Asked each time the settings open.</summary>
    public Func<SettingsViewController, bool> IsShown { get; init; } = static _ => true;

    /// <summary>For a line whose press takes its time to be answered.</summary>
    public Action<Button>? Prepare { get; init; }

    /// <summary>Whether the settings leave first, so that what comes has their place.</summary>
    public bool ClosesSettings { get; init; } = true;
}
