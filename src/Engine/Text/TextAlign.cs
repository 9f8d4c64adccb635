/*
 * Chooses where TextLayout sets each line across the box's width.
 */
namespace Tervin.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
