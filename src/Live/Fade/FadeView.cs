using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Look;

namespace Velk.Fade;

// Below the namespace, so that our types win over the system's.
using Tervin.Palvo.ServiceLocator;

/// <summary>A tinted sheet over the whole screen, which a view opens beneath itself. A tap on it or its button may lead away.</summary>
public sealed class FadeView : Shade
{
    /// <summary>Reaches beyond whatever keeps free of the window's edges.</summary>
    const float Overhang = -200;

    const float WideFrom = 560;

    public static readonly Template<FadeView> Template = new(nameof(FadeView), static (view, ui) =>
    {
        view.Transform.Fill();
        view._group = view.Add<Group>();
        // The sheet is as large as the window, and little lies on it.
        view._group.FadesAsOne = false;
        view._sheet = ui.Form(Color.Black, 0, 0);
        view._sheet.Transform.Fill(Overhang);
        view._fadeButton = view._sheet.Add<Button>();
        // Keys have the button in the corner, and Escape.
        view._fadeButton.IsPastime = true;
        view._closeButton = ui.RoundButton(Icons.Close, 32, 18);
    });

    [Resolve] readonly ButtonClicks _clicks = null!;
    Group _group = null!;
    Shape _sheet = null!;
    Button _fadeButton = null!;
    Button _closeButton = null!;

    public float Alpha
    {
        set => _group.Alpha = value;
    }

    protected override float Strength => _sheet.Color.A;

    /// <summary>Whether the button in the corner can be pressed now.</summary>
    public bool IsButtonInteractable
    {
        set => _closeButton.interactable = value;
    }

    /// <summary>Without an action the sheet only darkens, and touches pass it by.</summary>
    public void Build(Color color, Action? onClick, bool useFadeButton, bool hasCloseButton, string buttonIcon = Icons.Close)
    {
        Clear();
        _closeButton.Object.GetInChildren<Picture>(includeInactive: true)!.Source = Icons.Load(buttonIcon);
        _sheet.Color = color;
        _group.BlocksInput = onClick != null;
        _closeButton.Object.Active = onClick != null && hasCloseButton;
        if (onClick == null)
            return;
        if (useFadeButton)
            _clicks.Bind(_fadeButton, onClick);
        _clicks.Bind(_closeButton, onClick);
    }

    /// <summary>Forgets everything before the next use.</summary>
    public void Clear()
    {
        Alpha = 0;
        _group.BlocksInput = false;
        _sheet.Color = Color.Black;
        _closeButton.Object.Active = false;
        _fadeButton.ResetAllListeners();
        _closeButton.ResetAllListeners();
        _closeButton.interactable = true;
    }

    // In a wide window it keeps more distance, as everything in the corners does.
    protected override void OnResized()
    {
        var margin = Transform.Size.X >= WideFrom ? 42 : 28;
        _closeButton.At(Corner.TopRight, -margin, -margin - 2);
    }
}
