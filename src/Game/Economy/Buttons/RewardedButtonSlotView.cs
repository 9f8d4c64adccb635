using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Economy.Buttons;

/// <summary>One of the times that something can be had: a light that goes out when it is used.</summary>
public sealed class RewardedButtonSlotView : Component
{
    const double FadeTime = 0.3;

    public static readonly Template<RewardedButtonSlotView> Template = new(nameof(RewardedButtonSlotView), static (slot, ui) =>
    {
        slot.Transform.SizeDelta = new(14);
        ui.Form(Palette.Track, 14, 14, 7);
        slot._light = ui.Form(Hue.Fern.Face, 14, 14, 7);
        slot._light.Stroke = new Stroke(Hue.Fern.Edge, 1.5f, 0.75f);
    });

    Shape _light = null!;
    Group? _group;
    Tween? _fade;

    public bool IsFilled { get; private set; } = true;

    /// <summary>Lights the slot or puts it out. Turned round on the way, it takes as long back as it had come.</summary>
    public void Fill(bool isFilled, bool isInstant)
    {
        if (IsFilled == isFilled)
            return;
        IsFilled = isFilled;
        var duration = isInstant ? 0 : _fade is { IsAlive: true } ? _fade.Elapsed : FadeTime;
        _fade?.Kill();
        _group ??= _light.Add<Group>();
        _fade = _group.FadeTo(isFilled ? 1 : 0, duration).With(isFilled ? Eases.OutSine : Eases.InSine).TiedTo(Object, WhenDisabled.Complete);
    }
}
