/*
 * Answers each request at once through the callbacks of BaseCMP, so that whoever waits for one
 * goes on.
 */
namespace Tervin.Quassel.Monetization;

/// <summary>Asks nobody.</summary>
sealed class CMPPlaceholder : BaseCMP
{
    public override string Name => "placeholder";

    public override long Id => -1;

    public override void Load() => onLoadCompleted?.Invoke(TCFStatus.NotNeeded);

    public override void Show() => onClosed?.Invoke();

    public override void ForceShow() => onClosed?.Invoke();
}
