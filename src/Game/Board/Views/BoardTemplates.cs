/*
 * Builds the object trees of the board, a letter and a capsule, and fills the properties that
 * their views rely on. Sizes, letters and colours that depend on the level are set later, by
 * Render, SetCell and SetSpan among others.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Board.Views;

/// <summary>How the board looks.</summary>
public static class BoardTemplates
{
    public static readonly Template<BoardView> Board = new("Board", static (view, ui) =>
    {
        view.Padding = new Vector2(21.5f, 14);
        view.MaxCellSize = 58;
        view.CanvasGroup = view.Add<Group>();

        var flipped = ui.Inside("FlipRoot");
        view.FlipRoot = flipped.Parent.Transform.Fill();
        view.Card = flipped.Board(Vector2.Zero);
        // The order of these layers matters: found capsules lie lowest, then dots and the finger's
        // capsule, then the letters.
        view.FoundOverlay = flipped.Inside("Found").Parent.Transform;
        view.HighlightOverlay = flipped.Inside("Highlights").Parent.Transform;
        view.LetterGrid = flipped.Inside("Letters").Parent.Transform;
        view.MagnetOverlayAnchor = flipped.Inside("Magnet").Parent.Transform;
        view.ButterflyOverlayAnchor = flipped.Inside("Butterfly").Parent.Transform;

        // On top, so that the finger meets nothing else; it draws nothing.
        var surface = flipped.Add<Shape>("Input");
        surface.Color = Color.Clear;
        surface.Transform.Fill();
        view.InputView = surface.Add<BoardInputView>();
        view.InputView.PointerSpace = view.LetterGrid;
    });

    public static readonly Template<LetterView> Letter = new("Letter", static (view, _) =>
    {
        view.LetterText = view.Add<Label>();
        // Touches are for the input surface, not for single letters.
        view.LetterText.IsHittable = false;
    });

    public static readonly Template<HighlightView> Highlight = new("Highlight", static (view, ui) =>
    {
        view.Fading = view.Add<Group>();
        view.Fading.FadesAsOne = false;
        // Only a start: SetColor and SetSpan give each capsule its colour, thickness and ends.
        view.Body = ui.Capsule(Color.White, 0);
    });
}
