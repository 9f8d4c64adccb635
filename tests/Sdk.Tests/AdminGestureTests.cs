/*
 * Draws strokes with a pretend finger on a headless screen and checks when they make someone a
 * super user. Start puts the code into the remote parameters before the program begins, and Draw
 * turns a text of strokes into presses and releases. SuperUser is then asked what the strokes have
 * changed.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AdminGestureTests
{
    /// <summary>
    /// Two diagonals through the middle. For the code "x" this is the code itself, so the same
    /// strokes drawn again then turn on the verbose mode.
    /// </summary>
    const string Cross = "0.2 0.8 0.8 0.2, 0.8 0.8 0.2 0.2";

    /// <summary>Each stroke is the place where the finger comes down and the one where it goes up.</summary>
    [Theory]
    [InlineData("12", "0.1 0.9 0.2 0.8, 0.5 0.9 0.5 0.9")]
    [InlineData("9", "0.9 0.1 0.8 0.2")]
    [InlineData("-", "0.2 0.5 0.7 0.1")]
    [InlineData("=", "0.1 0.9 0.9 0.9, 0.1 0.1 0.9 0.1")]
    [InlineData("x", Cross)]
    [InlineData("!", "0.5 0.9 0.5 0.1, 0.5 0.1 0.5 0.2")]
    [InlineData("#", "0.5 0.9 0.5 0.1, 0.1 0.5 0.9 0.5")]
    public void Whoever_draws_the_code_is_let_in_and_a_cross_more_turns_on_every_log_line(string code, string strokes)
    {
        using var run = Start(code);
        // The window that counts is the one that there is now.
        run.Host.Resize(900, 500);
        // A stroke that fits no code comes first: it must let nobody in, and it must not spoil the
        // right strokes that follow.
        Draw(run.Host, "0.6 0.4 0.4 0.6");
        Assert.False(SuperUser.IsActive());

        Draw(run.Host, strokes);
        Assert.Equal((true, false), (SuperUser.IsActive(), SuperUser.VerboseModeActive()));

        Draw(run.Host, Cross);
        Assert.True(SuperUser.VerboseModeActive());
    }

    [Theory]
    [InlineData("")]
    [InlineData("lockdown")]
    public void Without_a_code_nobody_is_let_in(string code)
    {
        using var run = Start(code);

        Draw(run.Host, "0.5 0.9 0.5 0.1, 0.1 0.5 0.9 0.5");

        Assert.False(SuperUser.IsActive());
    }

    static ProgramRun Start(string code) => new(beforeStart: () => RemoteConfigPanel.ModifiedParametersDict["QZL_admin_key"] = code);

    /// <summary>
    /// Four numbers make a stroke, x and y of the start and then of the end. The frames after the
    /// press and after the release let the program see both as separate moments.
    /// </summary>
    static void Draw(HeadlessHost host, string strokes)
    {
        foreach (var stroke in strokes.Split(", "))
        {
            var numbers = System.Array.ConvertAll(stroke.Split(' '), static number => float.Parse(number, System.Globalization.CultureInfo.InvariantCulture));
            host.Press(In(numbers[0], numbers[1]));
            host.Frames();
            host.Release(In(numbers[2], numbers[3]));
            host.Frames();
        }
    }

    /// <summary>
    /// Turns fractions of the window into distances from its middle: 0.2 and 0.8 in a window of 900
    /// by 500 give -270 and 150. The size is read at each call, so a resize counts for later
    /// strokes.
    /// </summary>
    static Vector2 In(float x, float y) => new Vector2(x - 0.5f, y - 0.5f) * Screen.Size;
}
