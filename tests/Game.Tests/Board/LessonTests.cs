/*
 * Plays real levels and checks that the lessons shown over them do not get in the way. The first
 * test lays each lesson in each language over each board size and compares rectangles in world
 * units, collecting all faults before it fails. The others press through the text of a lesson, and
 * check when the word bank lesson appears. Whether a lesson is done is kept in PersistentData
 * under "Tutorial", so the tests set that mark before they enter a level.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Tutorials;
using Velk.Board.Lessons;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Boosters.WordBank;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Game.Board;

public sealed class LessonTests
{
    /// <summary>What a capital letter takes of its cell, from its middle.</summary>
    const float LetterReach = 0.23f;

    [Theory]
    [InlineData("")]
    [InlineData("US")]   // with a strip of advertising
    public void While_the_board_can_be_played_no_lesson_covers_a_letter_or_the_word_bank(string phone)
    {
        using var level = new PlayedLevel(phone: phone);
        var levels = level.Get<LevelDataLoader>();
        // Keeps the first level of each board size, since the size decides where the letters lie.
        // Level 1 is among them, which the lesson about swiping relies on.
        var boards = Enumerable.Range(1, level.Get<GamePropertiesService>().TotalLevelCount)
            .DistinctBy(number => (levels.GetLevel(number).Width, levels.GetLevel(number).Height)).ToList();
        var faults = new List<string>();
        foreach (var number in boards)
        {
            // Progress has to be moved before Enter, which opens the level the player has reached.
            level.Get<ProgressTracker>().SkipToLevel(number);
            // How a word is drawn is shown on the first board only, as soon as it stands.
            PersistentData.Set("swipe", number > 1, "Tutorial");
            level.Enter();
            level.Program.Host.Run(3);
            var lessons = level.Get<TutorialRegistry>().All.Where(lesson => lesson is not SwipeTutorial || number == 1).ToList();
            // Takes away whatever came up on entering, so that Look sees one lesson at a time.
            lessons.ForEach(level.Get<ITutorialService>().Hide);
            // Look is lazy. AddRange runs it to its end, which is what shows and hides the lesson
            // in each language.
            foreach (var lesson in lessons)
                faults.AddRange(Look(level, lesson).Select(fault => $"{fault} in level {number}"));
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(Scene.DailyGame, "daily-sun")]
    [InlineData(Scene.BonusGame, "bonus_level")]
    public void Nobody_presses_a_button_through_the_words_of_a_lesson(Scene scene, string lesson)
    {
        using var level = new PlayedLevel(level: 57, scene: scene);
        var host = level.Program.Host;
        // Marks the lesson as not done, so that entering the scene brings it up.
        PersistentData.Set(lesson, false, "Tutorial");
        level.Enter();
        host.Run(3);
        var shown = Scenes.Find<TutorialOverlayView>()!;
        var (low, high) = Around(shown.TextHolder, 0.5f);
        // Tries a grid of points 8 units apart over the whole text, starting 4 units inside its
        // edge.
        for (var x = low.X + 4; x < high.X; x += 8)
        {
            for (var y = low.Y + 4; y < high.Y; y += 8)
            {
                host.Press(new Vector2(x, y));
                host.Frames();
                var pressed = Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Button>())
                    .FirstOrDefault(static button => button.CurrentState == ControlState.Pressed);
                // The close button may lie within the text. Any other pressed button means that
                // the touch went through.
                Assert.True(pressed == null || pressed == shown.CloseButton, $"{pressed?.Object.Parent?.Name} is pressed through the lesson.");
                // The finger leaves the button before it is lifted, so the press does not count as
                // a click and the lesson stays for the next point.
                host.Move(new Vector2(0, 5000));
                host.Release(new Vector2(0, 5000));
                host.Frames();
            }
        }

        // The first key finds the way on.
        host.Press(Key.Tab);
        // Enter works the button that Tab selected, and the lesson must then be stored as
        // completed.
        host.Press(Key.Enter);
        host.Run(1);
        Assert.True(level.Get<ITutorialPersistence>().IsCompleted(lesson));
    }

    [Fact]
    public void The_word_bank_is_explained_with_the_next_bonus_word_if_another_lesson_was_in_the_way()
    {
        using var level = new PlayedLevel();
        PersistentData.Set("word-bank", false, "Tutorial");
        PersistentData.Set("swipe", false, "Tutorial");
        level.Enter();
        // The swiping lesson is still open, so this bonus word cannot bring up the word bank
        // lesson.
        level.Session.SendEvent(new BonusWordFoundEvent("ALSO", []));
        // This ends the lesson about how words are drawn.
        level.Find(level.Session.Level.Words[0]);
        level.Program.Host.Run(1);
        // The missed lesson is not queued. It waits for another bonus word, sent below.
        Assert.Null(Scenes.Find<TutorialOverlayView>());

        level.Session.SendEvent(new BonusWordFoundEvent("THEN", []));
        level.Program.Host.Run(1);
        Assert.NotNull(Scenes.Find<TutorialOverlayView>());
    }

    /// <summary>
    /// Shows one lesson in each language and returns a description for each fault. A lesson that
    /// does not appear in this level gives none.
    /// </summary>
    static IEnumerable<string> Look(PlayedLevel level, BaseTutorial lesson)
    {
        foreach (var language in Localization.GetAvailableLanguages())
        {
            Localization.SetLanguage(language);
            // Without this the lesson could count as done after an earlier round.
            PersistentData.Set(lesson.Key, false, "Tutorial");
            level.Get<ITutorialService>().TryRun(lesson);
            // Until its arrow is there, furthest from what it points at.
            level.Program.Host.Run(1.3);
            if (Scenes.Find<TutorialOverlayView>() is not { } shown)
                continue;
            var lines = shown.Text.Layout.Lines;
            // A last line under a quarter of the widest counts as a lone word: with a widest line
            // of 400, anything below 100.
            if (lines[^1].Width < lines.Max(static line => line.Width) / 4)
                yield return $"A word alone at the end of {lesson.Key} in {language}";
            // In most levels there is nothing to point at.
            var isPointing = lesson.BuildModel().Arrow?.Anchor != null;
            if (isPointing && Meet(Around(shown.TextHolder, 0.5f), Around(shown.Arrow.Transform, 0.5f)))
                yield return $"The arrow touches the text of {lesson.Key} in {language}";
            // With the blocker active the board cannot be played, so covering letters does no harm
            // then.
            if (!shown.Blocker.Active)
            {
                // A reach of 0.23 to each side leaves the middle 46 percent of a cell, so a lesson
                // may overlap the empty rim around a letter.
                var needed = level.Board.LetterRects.Select(static letter => Around(letter, LetterReach)).ToList();
                // The word bank button has to stay visible only for the lesson that explains it.
                if (Scenes.Find<WordBankButtonView>() is { } bank && lesson is WordBankUnlockTutorial)
                    needed.Add(Around(bank.Button.Transform, 0.5f));
                if (needed.Any(place => Meet(place, Around(shown.TextHolder, 0.5f))))
                    yield return $"{lesson.Key} in {language}";
                if (isPointing && needed.Any(place => Meet(place, Around(shown.Arrow.Transform, 0.5f))))
                    yield return $"The arrow of {lesson.Key} in {language}";
            }
            // Clears the overlay before the next language, or the next search could find this one.
            level.Get<ITutorialService>().Hide(lesson);
            level.Program.Host.Frames();
        }
    }

    /// <summary>
    /// The reach is a share of the full size, measured from the centre to each side, so 0.5 gives
    /// the whole piece.
    /// </summary>
    static (Vector2 Low, Vector2 High) Around(Transform piece, float reach) =>
        (piece.ToWorld(piece.Rect.Center - piece.Size * reach), piece.ToWorld(piece.Rect.Center + piece.Size * reach));

    /// <summary>
    /// Two rectangles meet only if they overlap on both axes. Edges that merely touch do not count.
    /// </summary>
    static bool Meet((Vector2 Low, Vector2 High) one, (Vector2 Low, Vector2 High) other) =>
        one.Low.X < other.High.X && other.Low.X < one.High.X && one.Low.Y < other.High.Y && other.Low.Y < one.High.Y;
}
