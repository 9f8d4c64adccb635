using Velk.Board.Layouts;

namespace Velk.Board.Views;

/// <summary>Where the finger draws.</summary>
public sealed class BoardInputView : PointerSurfaceView;
