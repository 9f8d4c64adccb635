/*
 * Binds the flip button to FlipCommand and counts it as busy while FlipCommandHandler blocks the
 * Turning key.
 */
using Tervin.Engine;

namespace Velk.Boosters;

public sealed class FlipViewController : BoosterButtonController<FlipView, FlipCommand>
{
    protected override Transform Place => layout.BottomMiddleSlot0;

    protected override bool IsBusy => base.IsBusy || interaction.IsBlocked(FlipCommandHandler.Turning);

    protected override bool TryUnlock() => settings.TryUnlock("FlipItem", settings.Flip.MinimumLevel);

    protected override void Build() => Bind(view.Button);
}
