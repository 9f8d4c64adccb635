/*
 * Reads the computer's dark setting once, when an instance is built; a later change needs a new
 * one.
 */
using Tervin.Engine;

namespace Tervin.Platform.Android;

sealed class Configuration
{
    public const int UI_MODE_NIGHT_MASK = 48;
    public const int UI_MODE_NIGHT_YES = 32;
    const int UI_MODE_NIGHT_NO = 16;

    public readonly int UiMode = Computer.IsDark ? UI_MODE_NIGHT_YES : UI_MODE_NIGHT_NO;
    public readonly float FontScale = 1;
}
