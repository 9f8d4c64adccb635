/*
 * Plays a round of the example game in a headless program, from the first word to the popups after
 * its end. Board and Popup search the scenes anew at each use, so they follow views that come and
 * go; Popup is null when none is shown.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Example;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class ExampleGameTests : IDisposable
{
    readonly HeadlessProgram _program;

    public ExampleGameTests()
    {
        var program = new AppDefinition { Scenes = [ExampleGame.Scene] };
        program.BeforeFirstScene.Add(ExampleGame.LoadContexts);
        _program = new HeadlessProgram(program, new AppOptions { IsDevelopment = true });
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_round_counts_words_until_the_time_is_up_and_shows_its_popups_one_by_one()
    {
        _program.Host.Frames(2);
        Assert.Equal("20 s", Board.Time.Text);
        for (var i = 0; i < 8; i++)
            _program.Host.Tap(Board.Find);
        Assert.Equal("40 coins", Board.Coins.Text);
        // Eight words were found, but the list shows six rows.
        Assert.Equal(
            ["orchard", "violet", "canyon", "meadow", "pebble", "willow"],
            Board.List.Object.AllInChildren<WordRow>().Select(row => row.Word.Text));

        // One second more than the 20 the board showed, so that the round is surely over.
        _program.Host.Run(21);
        Assert.Equal("8 words found", Popup!.Text.Text);
        CloseWith("A new record!");
        CloseWith(null);

        _program.Host.Run(1);
        Assert.Equal("19 s", Board.Time.Text);
    }

    static BoardView Board => Scenes.Find<BoardView>()!;

    static PopupView? Popup => Scenes.Active.Roots.SelectMany(root => root.AllInChildren<PopupView>()).FirstOrDefault();

    void CloseWith(string? next)
    {
        _program.Host.Tap(Popup!.Close);
        // Gives the closed popup time to go and the next one time to come.
        _program.Host.Run(0.7);
        Assert.Equal(next, Popup?.Text.Text);
    }
}
