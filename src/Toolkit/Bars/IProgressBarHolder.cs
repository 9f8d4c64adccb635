using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Bars;

/// <summary>A screen that has room for a bar.</summary>
public interface IProgressBarHolder
{
    /// <summary>Must be open before the bar is.</summary>
    ViewController ViewController { get; }

    Transform ParentHolder { get; }
}
