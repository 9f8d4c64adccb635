using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Popups;

/// <summary>What a notice says. It waits for its turn behind other notices.</summary>
public abstract class PopupModel(string? message, string? okButtonText) : ViewModel(forceOpen: false, queuePriority: 0)
{
    public string? Message => message;

    public string OkButtonText { get; } = okButtonText ?? Localization.GetText("OkeyButtonText");
}

public sealed class SimplePopupModel(string? message = null, string? okButtonText = null) : PopupModel(message, okButtonText);

public sealed class TitledPopupModel(string title, string message, string? okButtonText = null) : PopupModel(message, okButtonText)
{
    public string Title => title;
}

/// <summary>A question with a picture, before something that cannot be taken back; only the button below means yes.</summary>
public sealed class VisualPopupModel(IPictureSource? sprite, string title, string message, string? okButtonText = null, Action? onConfirm = null)
    : PopupModel(message, okButtonText)
{
    public IPictureSource? Sprite => sprite;

    public string Title => title;

    public Action? OnConfirm => onConfirm;
}
