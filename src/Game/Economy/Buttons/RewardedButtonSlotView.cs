using Tervin.Engine;

namespace Velk.Economy.Buttons;

/// <summary>One of the times that something can be had: a light that goes out when it is used. The feature draws it.</summary>
public sealed class RewardedButtonSlotView : Component
{
    const double FadeTime = 0.3;

    Tween? _fade;

    /// <summary>What is seen only while the slot is filled.</summary>
    public Group Light { get; set; } = null!;

    public bool IsFilled { get; private set; } = true;

    /// <summary>Lights the slot or puts it out. Turned round on the way, it takes as long back as it had come.</summary>
    public void Fill(bool isFilled, bool isInstant)
    {
        if (IsFilled == isFilled)
            return;
        IsFilled = isFilled;
        var duration = isInstant ? 0 : _fade is { IsAlive: true } ? _fade.Elapsed : FadeTime;
        _fade?.Kill();
        _fade = Light.FadeTo(isFilled ? 1 : 0, duration).With(isFilled ? Eases.OutSine : Eases.InSine).TiedTo(Object, WhenDisabled.Complete);
    }
}
