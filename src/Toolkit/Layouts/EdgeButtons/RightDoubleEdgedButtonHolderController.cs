/*
 * Mirrors the left column: UnitX is (1, 0), so only x differs.
 */
using System.Numerics;

namespace Tervin.Trellan.Layouts;

public sealed class RightDoubleEdgedButtonHolderController : DoubleEdgedButtonHolderController, IRightDoubleEdgedButtonHolder
{
    protected override Vector2 PivotAnchor => Vector2.UnitX;
}
