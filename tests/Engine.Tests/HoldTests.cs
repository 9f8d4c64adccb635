/*
 * Checks what stops and what goes on while a Hold or a minimised window holds the game. AddCanvas
 * makes places in the world that can be tapped, and Listener counts what the pointer does to them.
 * The tests then step the host and compare clock, delayed calls, sounds, movement and keys. A Hold
 * is in force from being added until its object is destroyed, so the order of these steps matters.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class HoldTests
{
    [Fact]
    public void Under_a_cover_the_game_waits_and_only_the_cover_hears_the_player()
    {
        using var program = new HeadlessProgram();
        var host = program.Host;
        var game = AddCanvas("Game").Add<Listener>();
        // Pressed and not released, so that the cover appears in the middle of a press. The game
        // must then get its release, but no click.
        host.Press(Vector2.Zero);
        host.Frames();
        Assert.Equal((1, 0), (game.Downs, game.Ups));

        var cover = AddCanvas("Cover");
        // Moved aside, so a tap at zero would still meet the game if the hold let it through.
        cover.Transform.Position = new Vector3(300, 0, 0);
        var hold = cover.Add<Hold>();
        var button = cover.Add<Listener>();
        host.Frames();
        Assert.Equal((0, 1), (game.Clicks, game.Ups));

        var time = Clock.Time;
        var (isOver, isOverInRealTime) = (false, false);
        Tweens.Call(0.02, () => isOver = true);
        Tweens.Call(0.02, () => isOverInRealTime = true).InRealTime();
        host.Tap(Vector2.Zero);
        host.Tap(new Vector2(300, 0));
        Input.Post(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        host.Frames();
        Assert.Equal((1, 1), (game.Downs, button.Clicks));
        Assert.Equal((true, false), (hold.IsPressed(Key.Escape), Input.IsPressed(Key.Escape)));
        // Neither delayed call has come due while the cover stands, not even the one in real time.
        // Both must arrive after it is gone.
        Assert.Equal((true, time, false, false), (App.IsHeld, Clock.Time, isOver, isOverInRealTime));

        // The key that closes the cover is not heard by the game in the same frame.
        cover.DestroyNow();
        Assert.False(Input.IsPressed(Key.Escape));
        host.Tap(Vector2.Zero);
        // The tap adds the second press and the first click, since the earlier press was ended
        // without one.
        Assert.Equal((2, 1), (game.Downs, game.Clicks));
        Assert.Equal((true, true, true), (Clock.Time > time, isOver, isOverInRealTime));
    }

    [Fact]
    public void Two_quick_strokes_of_Escape_close_one_thing()
    {
        using var program = new HeadlessProgram();
        var cover = AddCanvas("Cover").Add<Hold>();
        Assert.True(Escape(() => cover.IsPressed(Key.Escape)));
        Assert.False(Escape(() => cover.IsPressed(Key.Escape)));

        cover.Object.DestroyNow();
        // The pause after a heard stroke outlasts the cover, so the stroke meant for the cover
        // does not reach the game as well. After 0.4 seconds a new one is heard.
        Assert.False(Escape(static () => Input.IsPressed(Key.Escape)));
        program.Host.Run(0.4);
        Assert.True(Escape(static () => Input.IsPressed(Key.Escape)));
        Assert.False(Escape(static () => Input.IsPressed(Key.Escape)));

        bool Escape(Func<bool> isHeard)
        {
            program.Host.Press(Key.Escape);
            return isHeard();
        }
    }

    [Fact]
    public void What_holds_the_game_moves_and_is_heard_until_the_window_is_minimised()
    {
        using var program = new HeadlessProgram();
        var (game, cover) = (AddCanvas("Game"), AddCanvas("Cover"));
        cover.Add<Hold>();
        SceneObject[] objects = [game, cover];
        Assert.All(objects, static place => place.Transform.MoveTo(new Vector2(60, 0), 1).With(Eases.Linear));
        var sounds = Array.ConvertAll(objects, static place => place.Add<SoundSource>());
        Assert.All(sounds, static sound => sound.PlayOnce(Sounds.Silence(seconds: 1)));
        Assert.Equal([false, true], sounds.Select(static sound => sound.IsPlaying));

        program.Host.Run(0.5);
        // Half of a linear move by 60 is 30 for the cover, while the game's object has not left 0.
        Assert.Equal([0, 30], objects.Select(static place => (int)MathF.Round(place.Transform.AnchoredPosition.X)));

        program.Host.Pause(true);
        program.Host.Run(1);
        // The clip lasts 1 second, and 0.5 had passed before the pause. It would be over by now if
        // the minimised window did not hold the cover too.
        Assert.True(sounds[1].IsPlaying);
        Assert.Equal(30, cover.Transform.AnchoredPosition.X, 1f);
    }

    [Fact]
    public void A_minimised_window_holds_the_game_too()
    {
        using var program = new HeadlessProgram();
        var source = new SceneObject("Source").Add<SoundSource>();
        source.Clip = Sounds.Silence(seconds: 1);
        source.Play();

        program.Host.Pause(true);
        program.Host.Run(3);
        // No frame ran before the pause, so the clock must still stand at 0, and a clip of 1
        // second must survive a run of 3.
        Assert.Equal((0, true), (Clock.Time, source.IsPlaying));

        program.Host.Pause(false);
        program.Host.Run(2);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// Standing in the world, a canvas keeps the place and size it is given, here from -50 to 50
    /// around its position. The Shape gives the pointer something to meet.
    /// </summary>
    static SceneObject AddCanvas(string name)
    {
        var canvas = new SceneObject(name).Add<Canvas>();
        canvas.StandsInWorld = true;
        canvas.Transform.Size = new Vector2(100);
        canvas.Object.Add<Shape>();
        return canvas.Object;
    }

    /// <summary>
    /// Release and click are counted apart, because a press that is broken off gives the first
    /// without the second.
    /// </summary>
    sealed class Listener : Component, IPointerPress, IPointerClick
    {
        public int Downs { get; private set; }

        public int Ups { get; private set; }

        public int Clicks { get; private set; }

        public void OnPointerDown(PointerEvent pointer) => Downs++;

        public void OnPointerUp(PointerEvent pointer) => Ups++;

        public void OnPointerClick(PointerEvent pointer) => Clicks++;
    }
}
