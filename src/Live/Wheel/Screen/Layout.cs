using System.Numerics;
using Tervin.Engine;

namespace Velk.FortuneWheel;

/// <summary>Where the parts of the wheel stand. Wheel and button stay together in the middle of every window.</summary>
public sealed class Layout : Component
{
    const double ButtonFade = 0.2;

    static readonly Vector2 WheelPlace = new(0, 51.5f);

    public static readonly Template<Layout> Template = new("FortuneWheelLayout", static (layout, ui) =>
    {
        layout.Transform.Fill();
        layout.Transform.Turns = false;
        layout.FadeHolder = ui.Inside("Fade").Parent.Transform.Fill();
        var panel = ui.Inside("Panel");
        layout.HolderRectTransform = panel.Parent.Transform.Fill();
        layout.OuterFrameHolder = Holder("OuterFrame", WheelPlace);
        layout.RotatorHolder = Holder("Rotator", WheelPlace);
        layout.InnerFrameHolder = Holder("InnerFrame", WheelPlace);
        layout.CenterHolder = Holder("Center", WheelPlace);
        layout.ButtonHolder = Holder("Button", new(0, -214.5f));
        layout.ButtonHolder.Object.Add<Group>();
        layout.InfoButtonHolder = Holder("InfoButton", new(147.5f, -113.5f));
        layout.PopupHolder = ui.Inside("Popup").Parent.Transform.Fill();

        Transform Holder(string name, Vector2 place) => panel.Inside(name).Parent.Transform.Pin(new(0.5f), place, default);
    });

    /// <summary>What slides in: everything but the night and the popups.</summary>
    public Transform HolderRectTransform { get; private set; } = null!;

    public Transform OuterFrameHolder { get; private set; } = null!;

    public Transform RotatorHolder { get; private set; } = null!;

    public Transform InnerFrameHolder { get; private set; } = null!;

    public Transform CenterHolder { get; private set; } = null!;

    public Transform ButtonHolder { get; private set; } = null!;

    public Transform FadeHolder { get; private set; } = null!;

    public Transform InfoButtonHolder { get; private set; } = null!;

    public Transform PopupHolder { get; private set; } = null!;

    /// <summary>Takes the button away while a gift is opened: that has one of its own in the same place.</summary>
    public void ShowButton(bool isShown) => ButtonHolder.Object.Get<Group>()!.FadeTo(isShown ? 1 : 0, ButtonFade).TiedTo(Object);

    /// <summary>Moves the wheel to a part of its way, from above the screen at 0 to its place at 1.</summary>
    public void Slide(float progress) =>
        HolderRectTransform.AnchoredPosition = new(0, Transform.Size.Y * (1 - WheelMoves.PopupOpen.Ease(progress)));
}
