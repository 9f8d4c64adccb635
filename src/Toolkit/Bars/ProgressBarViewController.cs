using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Bars;

/// <summary>A bar inside another view that fills in portions, such as that of the loading screen.</summary>
public sealed class ProgressBarViewController : ViewController<ProgressBarView>, IInitializable
{
    [Resolve] readonly IProgressBarHolder _progressBarHolder = null!;
    float _totalProgress;

    public void Initialize() => Open(_progressBarHolder.ViewController, _progressBarHolder.ParentHolder);

    public void AddProgress(float percentage)
    {
        _totalProgress = Math.Clamp(_totalProgress + percentage, 0, 1);
        view.Value = _totalProgress;
    }

    protected override void Build() => view.Value = _totalProgress;
}
