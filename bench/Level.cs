/*
 * Plays a level with a simulated finger in a headless host, at single and double size, and times
 * its frames. Player's constructor brings the game to the level; Play then draws all words in
 * order, measuring the last two, since the final one ends the level. Measure times a full frame
 * and then a replay of the same drawing commands, and Median condenses a series of such pairs. The
 * exit code depends on the time from finger to picture alone.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Desktop;
using Velk.Tests;

namespace Velk.Bench;

/// <summary>
/// Plays the largest level of the game and measures the way from the finger to the picture, and each frame beside a bare
/// loop that only repeats its drawing: while a word is drawn, while it flies and while the end is celebrated.
/// </summary>
static class Level
{
    const int Number = 531;
    const double FingerLimit = 8;
    const int Steps = 30;

    public static int Run(string[] arguments)
    {
        var isGood = true;
        foreach (var scale in new[] { 1, 2 })
        {
            using var host = new HeadlessHost(Composition.Create(), new AppOptions(), 375 * scale, 667 * scale);
            isGood &= new Player(host, scale).Play();
        }
        return isGood ? 0 : 1;
    }

    sealed class Player
    {
        readonly HeadlessHost _host;
        readonly int _scale;
        readonly SKSurface _surface;

        public Player(HeadlessHost host, int scale)
        {
            (_host, _scale) = (host, scale);
            _surface = SKSurface.Create(new SKImageInfo(375 * scale, 667 * scale));
            // Get resolves through a Viewer in a scene, so the host has to run before the first
            // call.
            host.Run(4);
            // The level is chosen before the Game scene loads, because Play takes its words from
            // the session there.
            Get<ProgressTracker>().SkipToLevel(Number);
            Lessons.Skip();
            Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
            // The rockets land first.
            host.Run(6);
        }

        public bool Play()
        {
            var words = Get<LevelSessionTracker>().Level.Words;
            // All but the last two words are drawn unmeasured, a second apart. The level needs at
            // least two words.
            foreach (var word in words.SkipLast(2))
            {
                Draw(word);
                _host.Run(1);
            }
            var drag = Draw(words[^2]);
            // Follows the release at once, so these 30 frames show the word in flight; the two
            // seconds after it let the flight finish.
            var flight = Watch(0.5);
            _host.Run(2);
            Draw(words[^1]);
            _host.Run(1);
            var celebration = Watch(2);

            Console.WriteLine($"level at {_scale}x: finger to picture {drag.Frame:F2} ms (goal {FingerLimit}), bare {drag.Bare:F2}; "
                + $"a word flies: {flight.Frame:F2}, bare {flight.Bare:F2}; the end: {celebration.Frame:F2}, bare {celebration.Bare:F2}");
            return drag.Frame < FingerLimit;
        }

        static T Get<T>() => Tervin.Engine.Scenes.Find<Viewer>()!.Resolve<T>();

        (double Frame, double Bare) Draw(WordPlacement word)
        {
            var board = Get<BoardViewController>();
            var run = Get<PlacementCellMapper>().RunOf(word);
            var (from, to) = (board.WorldPosOf(run.StartCell), board.WorldPosOf(run.EndCell));
            _host.Press(from);
            _host.Frames();
            // Step 15 of 30 is halfway and step 30 is exactly the end cell. ToList forces the
            // moves to happen now; a lazy query would run them only after the release.
            var times = Enumerable.Range(1, Steps).Select(step => Measure(() => _host.Move(Vector2.Lerp(from, to, (float)step / Steps)))).ToList();
            _host.Release(to);
            return Median(times);
        }

        (double Frame, double Bare) Watch(double seconds) =>
            Median(Enumerable.Range(0, (int)(seconds * 60)).Select(_ => Measure(static () => { })).ToList());

        /// <summary>One frame, and the same drawing once more without anything else.</summary>
        (double Frame, double Bare) Measure(Action finger)
        {
            var start = Stopwatch.GetTimestamp();
            finger();
            _host.Frames();
            _host.Draw(_surface.Canvas);
            var frame = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

            // Recording happens between the two timings. The replay goes to the same surface and
            // repeats the drawing without input, scene update or the walk through the scene.
            using var recorder = new SKPictureRecorder();
            _host.Draw(recorder.BeginRecording(SKRect.Create(375 * _scale, 667 * _scale)));
            using var drawing = recorder.EndRecording();
            start = Stopwatch.GetTimestamp();
            _surface.Canvas.DrawPicture(drawing);
            return (frame, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        /// <summary>
        /// Frame and bare times are sorted apart, so the pair may come from different frames. Of 30
        /// values this takes index 15, the upper middle one; an empty list would throw.
        /// </summary>
        static (double Frame, double Bare) Median(List<(double Frame, double Bare)> times) =>
            (times.Select(time => time.Frame).Order().ElementAt(times.Count / 2), times.Select(time => time.Bare).Order().ElementAt(times.Count / 2));
    }
}
