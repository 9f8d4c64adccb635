/*
 * Builds a level in mid-play from the game's own layout, word list and board, without running the
 * game. Add loads the level, renders the list and fits the board into the room left over. It then
 * marks the first three words as found and draws the fourth as a word still being dragged. Find
 * and Draw both lay their capsules through Lay, on the run that RunOf derives from a word's
 * placement.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Look;
using Velk.Board.Dragging;
using Velk.Board.Filling;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Views;
using Velk.Board.WordList;
using Velk.Board.Words;

namespace Velk.Gallery.Specimens;

/// <summary>A level half way through, made of the pieces that the game plays with.</summary>
sealed class GameScreen : Specimen
{
    // Its English words run in all eight directions.
    const int Number = 238;

    /// <summary>
    /// Index 3 is the first word after the three that Add marks as found. The level needs at least
    /// four words, or this fails.
    /// </summary>
    static readonly WordPlacement Dragged = new LevelDataLoader().WithServices(new OneLanguage()).GetLevel(Number).Words[3];

    /// <summary>The word that is being drawn on the board.</summary>
    public static string DraggedWord => Dragged.Word;

    public override void Build(Ui ui) => Add(ui);

    /// <summary>Where its first and last letter stand.</summary>
    public static (Vector2 From, Vector2 To) WayOfDrag(BoardView board)
    {
        var run = RunOf(Dragged);
        return (board.GetCellCenterLocalPosition(run.StartCell), board.GetCellCenterLocalPosition(run.EndCell));
    }

    public static GameUILayout Add(Ui ui)
    {
        ui.Place(Journey.Here).Rise = 1;
        var level = new LevelDataLoader().WithServices(new OneLanguage()).GetLevel(Number);
        var screen = GameUILayoutInstaller.Layout.Instantiate(ui.Parent);
        AddButtons(screen);

        var list = WordListTemplates.List.Instantiate(screen.TargetHolder.Object);
        // The list is rendered before the board is fitted, because its content height decides how
        // much room the board gets.
        list.Render(level.CategoryName!, [.. level.Words.Select(word => word.Word)], new Fresh<WordListWordView>(WordListTemplates.Word));
        var board = BoardTemplates.Board.Instantiate(screen.InputHolder.Object);
        board.Render(Fit(level, board, screen.GameComponentsHolder.Size, list.ContentHeight), new Fresh<LetterView>(BoardTemplates.Letter));
        // Needs the final heights of both, so it comes after the two renders.
        screen.Arrange(list.ContentHeight, board.Transform.SizeDelta.Y);

        var colors = new HighlightColorRotator();
        foreach (var word in level.Words.Take(3))
            Find(word, board, list, colors.GetNext().Color);
        // Uses the same rotator as the found words, so the drag takes the fourth colour in turn.
        Draw(Dragged, board, screen, colors.GetNext().Color);
        return screen;
    }

    static BoardLayout Fit(LevelData level, BoardView board, Vector2 room, float listHeight)
    {
        var letters = new BoardBuilder().WithServices(new PlacedWordPoolFillerProvider().WithServices(new DictionaryService())).Build(level);
        // Only the height is reduced: the board shares it with the list and the gap between them.
        // Padding and largest cell size come from the board view itself.
        return new BoardResizer().Compute(letters, room - new Vector2(0, listHeight + GameUILayout.Gap), board.Padding, board.MaxCellSize);
    }

    static void Find(WordPlacement word, BoardView board, WordListView list, Color color)
    {
        Lay(RunOf(word), board, color);
        // A word that is not in the list keeps its capsule on the board; only the marking in the
        // list is left out.
        if (!list.TryGetWordView(word.Word, out var listed))
            return;
        listed.SetFoundColor(color);
        listed.SetFound(true);
    }

    static void Draw(WordPlacement word, BoardView board, GameUILayout screen, Color color)
    {
        // One letter short, as if the finger had not yet reached the end. The pill is cut to the
        // same length: for a word of six letters, capsule and pill both cover the first five.
        var run = RunOf(word) with { Length = word.Length - 1 };
        Lay(run, board, color).Body.IsDragged = true;
        new Ui(screen.PreviewHolder.Object).WordPill(color, word.Word[..run.Length]);
    }

    /// <summary>
    /// Returns the capsule so that Draw can mark it as dragged; Find leaves it as it is.
    /// </summary>
    static HighlightView Lay(DragPathSnap.Path run, BoardView board, Color color)
    {
        var capsule = BoardTemplates.Highlight.Instantiate(board.HighlightOverlay.Object);
        capsule.SetColor(color);
        board.ShowFound(capsule, run);
        return capsule;
    }

    /// <summary>
    /// Length counts letters, the first one included.
    /// </summary>
    static DragPathSnap.Path RunOf(WordPlacement word) => new(new(word.X, word.Y), word.Direction.ToVector(), word.Length);

    static void AddButtons(GameUILayout screen)
    {
        On(screen.TopLeftButtonHolder).Counter(Icons.Coin, "1 250").At(6, 0);
        On(screen.TopCenterButtonHolder).Text("Level", Lettering.Label with { Size = 13 }).At(0, 10.5f);
        On(screen.TopCenterButtonHolder).Text($"{Number}", Lettering.LevelNumber).At(0, -8);
        On(screen.TopRightSecondButtonHolder).RoundButton(Icons.Butterfly, 32);
        On(screen.TopRightButtonHolder).RoundButton(Icons.Gear, 32);

        AddBooster(screen.BottomMiddleSlot0, Icons.Flip);
        AddBooster(screen.BottomMiddleSlot1, Icons.Hint).PriceTag(Icons.Coin, "60");
        AddBooster(screen.BottomMiddleSlot2, Icons.Magnet).Badge("1");
        var bank = On(screen.BottomRightButtonHolder).RoundButton(Icons.WordBank, 48, 27);
        // The ring is laid around the word bank button just made, filled to 0.62.
        On(screen.BottomRightButtonHolder).Corner(bank, Corner.Middle).Ring(41, Hue.Saffron, 0.62f);
    }

    /// <summary>
    /// Returns a builder tied to the new button, with which the caller adds a price or a badge; the
    /// first booster goes without.
    /// </summary>
    static Ui AddBooster(Transform holder, string icon) => On(holder).Below(On(holder).RoundButton(icon, 54));

    static Ui On(Transform holder) => new(holder.Object);
}
