/*
 * Draws a round gear button through its template and keeps it in Button, so that a controller can
 * bind the click.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>The gear in the corner.</summary>
public sealed class SettingsMenuButtonView : Component
{
    public static readonly Template<SettingsMenuButtonView> Template = new(nameof(SettingsMenuButtonView), static (view, ui) =>
        view.Button = ui.RoundButton(Icons.Gear, 32));

    public Button Button { get; private set; } = null!;
}
