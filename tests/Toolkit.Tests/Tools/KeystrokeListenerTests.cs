/*
 * Checks that a chord of keys calls its listener once per press, and only in a development run.
 * Key events are posted to Input, and a frame is run so that the listener sees them.
 */
using Tervin.Engine;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Tools;

public sealed class KeystrokeListenerTests
{
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void A_chord_counts_once_when_its_last_key_goes_down_and_only_for_developers(bool isDevelopment, int expected)
    {
        using var run = new ToolkitRun(isDevelopment: isDevelopment);
        var count = 0;
        run.Get<KeystrokeListener>().AddKeystrokeListener(this, () => count++, Key.A, Key.Z);

        Press(InputKind.KeyDown, Key.A);
        Press(InputKind.KeyDown, Key.Z);
        // Holding the chord for more frames must not count again.
        run.Host.Frames(3);
        Press(InputKind.KeyUp, Key.A, Key.Z);
        Press(InputKind.KeyDown, Key.A, Key.Z);
        // Z is still down, so pressing A again would complete the chord a third time if the
        // listener were left.
        run.Get<KeystrokeListener>().RemoveKeystrokeListeners(this);
        Press(InputKind.KeyUp, Key.A);
        Press(InputKind.KeyDown, Key.A);

        Assert.Equal(expected, count);

        void Press(InputKind kind, params Key[] keys)
        {
            // Keys of one call arrive in the same frame.
            foreach (var key in keys)
                Input.Post(new InputEvent(kind) { Key = key });
            run.Host.Frames();
        }
    }
}
