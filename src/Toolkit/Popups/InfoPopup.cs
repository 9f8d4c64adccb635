using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Popups;

/// <summary>The parts that all notices share; those that a notice has no use for are not there.</summary>
public abstract class InfoPopup : Component
{
    const float TextWidth = 263;

    public PopupCard Card { get; set; } = null!;

    public Label MessageText { get; set; } = null!;

    public Button OkButton { get; set; } = null!;

    public Caption? TitleText { get; set; }

    /// <summary>The room above the text and below the button.</summary>
    public float HeadHeight { get; set; }

    public void Show(string? title, string message, string okButtonText)
    {
        TitleText?.Label.SetTextRtl(title ?? "");
        OkButton.Get<Caption>()!.Label.SetTextRtl(okButtonText);
        MessageText.SetTextRtl(message);
        MessageText.InEvenRows(TextWidth);
        InfoPopupTemplates.Fit(this);
    }

    /// <summary>The button below answers with one, everything else that closes with the other.</summary>
    public void SetButtonCallbacks(Action onOk, Action onCancel)
    {
        OkButton.ButtonClickEvent += onOk;
        Card.Dim.Tapped += onCancel;
        if (Card.CloseButton != null)
            Card.CloseButton.ButtonClickEvent += onCancel;
    }
}

public sealed class SimplePopup : InfoPopup;

public sealed class TitledPopup : InfoPopup;

public sealed class NoConnectionPopup : InfoPopup;

public sealed class VisualPopup : InfoPopup
{
    public Picture Image { get; set; } = null!;
}
