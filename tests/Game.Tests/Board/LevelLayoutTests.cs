using System;
using Tervin.Engine;
using Velk.Board.Layouts;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class LevelLayoutTests
{
    // Words and board are 506 high; a window of 667 leaves 532 for them.
    [Theory]
    [InlineData(375, 667, "100 % from 0")]
    [InlineData(375, 603, "92 % from 0")]       // an advertising strip has come
    [InlineData(375, 767, "100 % from 50")]     // as far down as the place behind
    [InlineData(1200, 667, "100 % from 0")]
    public void A_window_that_changes_moves_words_and_board_as_one(float width, float height, string expected)
    {
        using var program = new HeadlessProgram();
        var window = new SceneObject("Window");
        window.Transform.Size = Screen.Reference;
        var layout = GameUILayoutInstaller.Layout.Instantiate(window);
        layout.Arrange(listHeight: 100, boardHeight: 400);
        program.Host.Frames();

        window.Transform.Size = new(width, height);
        program.Host.Frames();

        var block = layout.GameComponentsHolder;
        Assert.Equal(expected, $"{MathF.Round(block.Scale.X * 100)} % from {MathF.Abs(block.AnchoredPosition.Y):0}");
    }
}
