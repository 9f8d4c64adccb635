using System;
using Tervin.Engine;
using Tervin.Trellan.Rewards;

namespace Velk.FortuneWheel;

/// <summary>
/// The disc that turns, with its slices. Angles grow against the clock and the pointer is at 0: a slice is won while the disc stands
/// between the slice's two borders.
/// </summary>
public sealed class WheelDisc : Component
{
    /// <summary>The wheel never stops nearer to a border, and ticks as far behind it.</summary>
    const float Margin = 5;

    const float GiftBoxScale = 0.3f;

    static readonly Ease SpinCurve = Eases.Bezier(0.12f, 0.5f, 0.2f, 1);

    SliceView[] _slices = [];
    Picture[] _grounds = [];
    SliceInk[] _inks = [];
    Ui _strikes;
    string _groundName = "";
    float _firstBorder;
    Tween? _turn;
    int _tick;

    /// <summary>Hears a border pass the pointer.</summary>
    public Action? Ticked { get; set; }

    public int SliceCount => _slices.Length;

    /// <summary>From 0 to 360.</summary>
    public float CurrentRotation => (Transform.Angles.Z % 360 + 360) % 360;

    float Step => 360f / SliceCount;

    int BorderAtPointer => (int)MathF.Floor((Transform.Angles.Z - _firstBorder - Margin) / Step);

    /// <summary>How far to turn until a slice stands under the pointer: always clockwise, and so many half turns at least.</summary>
    /// <param name="index">The slice.</param>
    /// <param name="halfSpinCount">Half turns.</param>
    /// <param name="place">Where within the slice, from 0 to 1.</param>
    public float WayTo(int index, int halfSpinCount, float place)
    {
        var target = _firstBorder + Step * index + Margin + (Step - 2 * Margin) * place - 360;
        var turned = CurrentRotation - 180 * halfSpinCount;
        var rest = target - turned % 360;
        if (rest > 0)
            rest -= 360;
        return turned + rest - CurrentRotation;
    }

    public void Turn(float degrees, float duration, Action onComplete)
    {
        Transform.Angles = new(0, 0, CurrentRotation);
        _tick = BorderAtPointer;
        _turn = Transform.TurnBy(degrees, duration).With(SpinCurve).TiedTo(Object, WhenDisabled.Complete).OnComplete(onComplete);
    }

    internal void ShowSlice(int index, ItemData item, ItemConfig config, SliceInk ink)
    {
        _grounds[index].Object.Active = _slices[index].Object.Active = true;
        if (_inks[index] != ink)
            _grounds[index].Source = WheelPictures.Load(_groundName, _inks[index] = ink);
        _slices[index].Show(item, config);
        _slices[index].ResetGiftVisibility();
    }

    public void ClearSlices()
    {
        for (var i = 0; i < SliceCount; i++)
            _grounds[i].Object.Active = _slices[i].Object.Active = false;
    }

    public void SetGiftAlpha(int index, float alpha) => _slices[index].SetGiftsAlpha(alpha);

    public void Claim(DeliverSliceRewardCommand command) => _slices[command.SliceIndex].Claim(command);

    public void Present(int index, double seconds, Action callback) => _slices[index].ComeForward(seconds, callback);

    public void Upgrade(int index, float duration, Action show, Action callback) => _slices[index].PlayUpgradeParticle(duration, show, callback);

    /// <summary>Lightning runs from one slice to another and throws out what lies there.</summary>
    public void Strike(int source, int target, float delay, Action show)
    {
        const float strikeTime = 0.6f, flash = 0.12f;
        var from = Transform.ToLocal(_slices[source].IconPlace);
        var way = Transform.ToLocal(_slices[target].IconPlace) - from;
        var bolt = _strikes.WheelPicture("strike").Turned(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        bolt.Transform.Pivot = new(0, 0.5f);
        bolt.Transform.AnchoredPosition = from;
        bolt.Transform.SizeDelta = new(way.Length(), 30);
        bolt.FillDirection = FillDirection.Right;
        bolt.FillAmount = 0;
        var flight = Tweens.Sequence()
            .Insert(delay, bolt.FillTo(1, flash).With(Eases.Linear))
            .Insert(delay + strikeTime - flash, bolt.FadeTo(0, flash))
            .Call(bolt.Object.Destroy);
        flight.TiedTo(bolt.Object, WhenDisabled.Complete);
        _slices[target].ThrowOut(strikeTime, delay, show);
    }

    /// <summary>Puts a closed gift box in the place of a slice's picture.</summary>
    public GiftBoxBase PlaceGiftBox(int index, GiftBox box)
    {
        var slice = _slices[index];
        slice.SetGiftsAlpha(0);
        box.Transform.Position = new(slice.IconPlace, 0);
        box.Transform.Scale = new(GiftBoxScale, GiftBoxScale, 1);
        return box.Turned(Transform.Angles.Z + slice.Transform.Angles.Z);
    }

    /// <param name="ui">Where the disc lies.</param>
    /// <param name="count">How many slices it has.</param>
    /// <param name="firstBorder">Where slice 0 begins.</param>
    /// <param name="ending">What the names of its pictures end with.</param>
    /// <param name="isCut">Whether its picture is a whole ring, of which each slice is a cut.</param>
    /// <param name="slice">What lies on each slice.</param>
    /// <param name="addBorder">Draws a border.</param>
    internal static WheelDisc Add(Ui ui, int count, float firstBorder, string ending, bool isCut, Template<SliceView> slice, Action<Ui> addBorder)
    {
        var disc = ui.Add<WheelDisc>();
        ui = ui.In(disc);
        (disc._firstBorder, disc._groundName) = (firstBorder, "slice" + ending);
        (disc._slices, disc._grounds, disc._inks) = (new SliceView[count], new Picture[count], new SliceInk[count]);
        var step = 360f / count;
        for (var i = 0; i < count; i++)
        {
            var ground = disc._grounds[i] = ui.WheelPicture(disc._groundName).Turned(-firstBorder - step * (isCut ? i : i + 0.5f));
            if (isCut)
                (ground.FillDirection, ground.FillAmount) = (FillDirection.Clockwise, 1f / count);
        }
        for (var i = 0; i < count; i++)
        {
            var border = ui.Inside("Border");
            border.Parent.Transform.Angles = new(0, 0, -firstBorder - step * i);
            addBorder(border);
        }
        disc._strikes = ui.Inside("Strikes");
        for (var i = 0; i < count; i++)
        {
            disc._slices[i] = slice.Instantiate(ui.Parent).Turned(-firstBorder - step * (i + 0.5f));
            disc._slices[i].FitInto(step);
        }
        // Slice 0 stands under the pointer.
        disc.Turned(firstBorder + step / 2);
        disc.ClearSlices();
        return disc;
    }

    protected override void OnUpdate()
    {
        if (_turn is not { IsAlive: true } || BorderAtPointer == _tick)
            return;
        _tick = BorderAtPointer;
        Ticked?.Invoke();
    }
}
