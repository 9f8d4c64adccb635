using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Economy.Buttons;

/// <summary>A button with a light for each time that it can be used. A sign tells when the next time costs a video.</summary>
public class RewardedButtonView : Component
{
    const float SlotGap = 3;
    const float StripMargin = 9;
    const float StripHeight = 19;

    /// <summary>More lights than usual get smaller, so that they stay on the button.</summary>
    const float WidestStrip = 200;

    const double SlideTime = 0.3;

    readonly List<RewardedButtonSlotView> _slots = [];

    LoadingIndicator _arc = null!;
    Block _strip = null!;
    string _text = "";
    bool _isInteractable = true;
    bool _needsVideo;
    Tween? _slide;

    public Button Button { get; private set; } = null!;

    /// <summary>A video is on its way. The button keeps its colour, but another tap changes nothing.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>For the template of a feature's own button.</summary>
    public void Draw(Ui ui)
    {
        Button = ui.PrimaryButton("", width: 216, height: 68, textSize: 29);
        _arc = ui.In(Button).Waiting(30, Hue.Paper);
        _strip = ui.Corner(Button, Corner.Top).Paper(0, StripHeight, StripHeight / 2, depth: 1.5f);
        _strip.Edge.Shadow = null;
        Refresh();
    }

    public void SetButtonText(string text)
    {
        _text = text;
        Refresh();
    }

    /// <summary>Shows how often the button can be used, and how often it was.</summary>
    public void Build(IViewSource<RewardedButtonSlotView> slots, int slotCount, int emptySlotCount)
    {
        _slots.ForEach(slots.Despawn);
        _slots.Clear();
        var width = -SlotGap;
        for (var i = 0; i < slotCount; i++)
        {
            var slot = slots.Spawn(_strip.Transform);
            slot.Fill(i >= emptySlotCount, isInstant: true);
            width += slot.Transform.SizeDelta.X + SlotGap;
            _slots.Add(slot);
        }
        width += 2 * StripMargin;
        _strip.Transform.SizeDelta = new(width, StripHeight);
        _strip.Transform.Scale = new(MathF.Min(1, WidestStrip / width));
        for (var i = 0; i < slotCount; i++)
            _slots[i].At((i - (slotCount - 1) / 2f) * (_slots[i].Transform.SizeDelta.X + SlotGap), 0);
    }

    public void EmptySlots(int count)
    {
        for (var i = 0; i < count && i < _slots.Count; i++)
            _slots[i].Fill(false, isInstant: false);
    }

    public void SetInteractable(bool isInteractable)
    {
        _isInteractable = isInteractable;
        Refresh();
    }

    public void SetLoading(bool isLoading)
    {
        IsLoading = isLoading;
        Refresh();
    }

    public void ShowRewardedIcon(bool isShown)
    {
        _needsVideo = isShown;
        Refresh();
    }

    void Refresh()
    {
        Button.interactable = _isInteractable;
        _arc.Object.Active = IsLoading;
        var caption = Button.Get<Caption>()!;
        caption.Text = IsLoading ? "" : _text;
        // While nothing can be pressed, nothing has to be paid either.
        ShowIcon(caption, _needsVideo && !IsLoading && _isInteractable ? Icons.Video : null);
    }

    /// <summary>The sign comes in with the word, which makes room for it or takes its place back.</summary>
    void ShowIcon(Caption caption, string? icon)
    {
        if (icon == caption.Icon)
            return;
        _slide?.Kill();
        var (word, sign) = (caption.Label.Transform, caption.Picture.Transform);
        var start = word.AnchoredPosition;
        caption.Icon = icon;
        if (caption.Text == "")
            return;
        var way = word.AnchoredPosition - start;
        _slide = Tweens.Sequence()
            .Insert(0, word.MoveTo(word.AnchoredPosition, SlideTime).From(start).With(Eases.InOutSine))
            .Insert(0, sign.MoveTo(sign.AnchoredPosition, SlideTime).From(sign.AnchoredPosition - way).With(Eases.InOutSine))
            .Insert(0, caption.Picture.FadeTo(1, SlideTime).From(0).With(Eases.InOutSine))
            .TiedTo(Object, WhenDisabled.Complete);
    }
}
