/*
 * Supplies (0, 0) as the left column's pivot and anchor.
 */
using System.Numerics;

namespace Tervin.Trellan.Layouts;

public sealed class LeftDoubleEdgedButtonHolderController : DoubleEdgedButtonHolderController, ILeftDoubleEdgedButtonHolder
{
    protected override Vector2 PivotAnchor => Vector2.Zero;
}
