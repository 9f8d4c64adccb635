using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Bars;

/// <summary>A bar inside another view that fills in portions, such as that of the loading screen.</summary>
public class ProgressBarViewController : ViewController<ProgressBarView>, IInitializable
{
    [Resolve] readonly IProgressBarHolder _progressBarHolder = null!;
    protected float totalProgress;

    public void Initialize() => Open(_progressBarHolder.ViewController, _progressBarHolder.ParentHolder);

    public virtual void AddProgress(float percentage)
    {
        totalProgress = Math.Clamp(totalProgress + percentage, 0, 1);
        view.Value = totalProgress;
    }

    protected override void Build() => view.Value = totalProgress;
}
