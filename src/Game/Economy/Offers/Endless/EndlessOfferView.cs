using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Endless;

/// <summary>The train on its three tracks, the front wagon at the lower left, and the meter below it.</summary>
public sealed class EndlessOfferView : Component
{
    const double LightTime = 25;
    const float LightWay = 165;
    const double WarningFadeIn = 0.3;
    const double WarningLinger = 2;
    const double WarningFadeOut = 0.35;
    const float WarningRise = 40;

    /// <summary>Where the wagons stand, the front one first.</summary>
    public static readonly Vector2[] Holders = [new(-74, -132), new(74, -132), new(74, -2), new(-74, -2), new(-74, 128), new(74, 128)];

    /// <summary>Where a new wagon comes from.</summary>
    public static readonly Vector2 Entry = new(234, 128);

    /// <summary>Where an empty one goes.</summary>
    public static readonly Vector2 Exit = new(-234, -132);

    Sequence? _warning;

    internal Transform[] Lights { get; set; } = [];

    internal Block Warning { get; set; } = null!;

    internal Label WarningText { get; set; } = null!;

    internal Label Countdown { get; set; } = null!;

    internal Label MeterText { get; set; } = null!;

    public PopupCard Card { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    /// <summary>Carries the wagons.</summary>
    public Transform Train { get; set; } = null!;

    public ProgressBarView Meter { get; set; } = null!;

    /// <summary>Where whistles land.</summary>
    public Transform MeterIcon { get; set; } = null!;

    public Transform GiftBoxHolder { get; set; } = null!;

    public void SetCountdown(TimeSpan remaining) => Countdown.SetRemainingTime(remaining);

    public void SetProgressText(int current, int target) => MeterText.SetTextRtl($"{Math.Min(current, target)}/{target}");

    /// <summary>Lights run along the rails for as long as the popup is open.</summary>
    public void PlayLights()
    {
        for (var i = 0; i < Lights.Length; i++)
        {
            var way = i % 2 == 0 ? LightWay : -LightWay;
            var run = Lights[i].MoveXTo(-way, LightTime).From(way).With(Eases.Linear).Repeat(-1);
            run.GoTo(LightTime * i / Lights.Length, andPlay: true);
        }
    }

    /// <summary>Says something beside a wagon; it rises and goes.</summary>
    public void ShowWarning(EndlessOfferWagon wagon, string key)
    {
        _warning?.Kill();
        WarningText.SetLocalized(key);
        var (sign, group) = (Warning.Transform, Warning.Get<Group>()!);
        sign.SizeDelta = new Vector2(WarningText.PreferredSize.X + 32, sign.SizeDelta.Y);
        sign.Position = wagon.GetButton.Transform.Position;
        var start = sign.AnchoredPosition.Y;
        sign.AnchoredPosition = new Vector2(0, start);
        Warning.Object.Active = true;
        _warning = Tweens.Sequence()
            .Append(group.FadeTo(1, WarningFadeIn).From(0))
            .Join(sign.MoveYTo(start + WarningRise, WarningFadeIn).With(Eases.OutCubic))
            .Wait(WarningLinger)
            .Append(group.FadeTo(0, WarningFadeOut))
            .Join(sign.MoveYTo(start + 2 * WarningRise, WarningFadeOut).With(Eases.InCubic))
            .Call(() => Warning.Object.Active = false);
        _warning.TiedTo(Warning.Object);
    }
}
