using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Buttons;

/// <summary>A button with a light for each time that it can be used. A sign tells when the next time costs a video.</summary>
public class RewardedButtonView : Component
{
    const float SlotGap = 3;

    readonly List<RewardedButtonSlotView> _slots = [];

    LoadingIndicator _arc = null!;
    Transform _row = null!;
    bool _isLoading;
    bool _isInteractable = true;
    bool _needsVideo;

    public Button Button { get; private set; } = null!;

    /// <summary>For the template of a feature's own button.</summary>
    public void Draw(Ui ui, float width = 220)
    {
        Button = ui.PrimaryButton("", width: width);
        _arc = ui.In(Button).Waiting(30, Hue.Paper);
        _arc.Object.Active = false;
        _row = ui.Inside("Slots").Parent.Transform;
        _row.AnchoredPosition = new(0, 46);
    }

    public void SetButtonText(string text) => Button.Get<Caption>()!.Label.SetTextRtl(text);

    /// <summary>Shows how often the button can be used, and how often it was.</summary>
    public void Build(int slotCount, int emptySlotCount)
    {
        _slots.ForEach(static slot => slot.Object.Destroy());
        _slots.Clear();
        for (var i = 0; i < slotCount; i++)
        {
            var slot = RewardedButtonSlotView.Template.Instantiate(_row.Object);
            slot.Transform.AnchoredPosition = new((i - (slotCount - 1) / 2f) * (slot.Transform.SizeDelta.X + SlotGap), 0);
            slot.Fill(i >= emptySlotCount, isInstant: true);
            _slots.Add(slot);
        }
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

    /// <summary>A video is on its way.</summary>
    public void SetLoading(bool isLoading)
    {
        _isLoading = isLoading;
        Refresh();
    }

    public void ShowRewardedIcon(bool isShown)
    {
        _needsVideo = isShown;
        Refresh();
    }

    void Refresh()
    {
        Button.interactable = _isInteractable && !_isLoading;
        _arc.Object.Active = _isLoading;
        Button.Get<Caption>()!.Icon = _needsVideo && !_isLoading ? Icons.Video : null;
    }
}
