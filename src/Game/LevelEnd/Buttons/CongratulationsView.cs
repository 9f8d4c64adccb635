/*
 * Holds the caption that the template creates and CongratulationsViewController fills with text.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

public sealed class CongratulationsView : Component
{
    public Caption Text { get; set; } = null!;
}
