using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Fade;

/// <summary>Darkens the screen beneath another view.</summary>
public class FadeViewController : ViewController<FadeView, FadeViewController.Model>
{
    /// <summary>Wakes the button in the corner, or lets it sleep.</summary>
    public void SetButtonInteractable(bool isInteractable)
    {
        if (isOpen)
            view.IsButtonInteractable = isInteractable;
    }

    protected override void Build(Model model)
    {
        view.Build(model.Color, model.OnClick, model.UseFadeButton, model.HasCloseButton, model.ButtonIcon);
        var sheet = view;
        viewOperator!.OpeningDuration = model.OpeningDuration;
        viewOperator.ClosingDuration = model.ClosingDuration;
        viewOperator.WhileOpening += Show;
        viewOperator.WhileClosing += Show;
        viewOperator.OnCompletedClosing += sheet.Clear;

        void Show(float progress) => sheet.Alpha = model.Curve(progress);
    }

    /// <summary>How a sheet looks, comes and goes, and what a tap on it does.</summary>
    public sealed class Model : ViewModel
    {
        public Model(bool forceOpen, int priority) : base(forceOpen, priority)
        {
        }

        public Model(ViewController parentViewController, Transform parentTransform) : base(parentViewController, parentTransform)
        {
        }

        public float OpeningDuration { get; init; }

        public float ClosingDuration { get; init; }

        /// <summary>From the progress of the opening to how much is seen.</summary>
        public Ease Curve { get; init; } = Eases.Linear;

        public Color Color { get; init; }

        public Action? OnClick { get; init; }

        public bool UseFadeButton { get; init; }

        public bool HasCloseButton { get; init; }

        /// <summary>What the button says: a cross closes, an arrow leads back.</summary>
        public string ButtonIcon { get; init; } = Icons.Close;
    }
}
