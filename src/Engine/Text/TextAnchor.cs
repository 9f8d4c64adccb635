/*
 * Chooses where TextLayout sets the block of lines in the box's height.
 */
namespace Tervin.Engine;

public enum TextAnchor
{
    Top,
    Middle,
    Bottom,
}
