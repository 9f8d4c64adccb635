using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>The column that event buttons stand in.</summary>
public sealed class DoubleEdgedButtonHolder : Component
{
    public static readonly Template<DoubleEdgedButtonHolder> Template = new(nameof(DoubleEdgedButtonHolder));
}
