/*
 * Starts a whole program run and checks how engine and SDK meet: the start-up callback, which log
 * lines arrive, and the screen size.
 */
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class BridgeTests
{
    [Fact]
    public void The_framework_reaches_the_sdk_without_knowing_it()
    {
        using var run = new ProgramRun();
        var hasBegun = false;
        Initializer.AddLoaderHoldCompletedListener(() => hasBegun = true);
        Assert.False(hasBegun);
        // Registering alone must not call the listener; it has four frames to be called.
        run.Host.Frames(4);
        Assert.True(hasBegun);

        Log.Error("CTX", "for developers only");
        Log.Any("CTX", "for everyone");
        Assert.Equal(["QUASSEL/CTX: for everyone"], run.SdkLines(LogKind.Ordinary));
        Assert.Empty(run.SdkLines(LogKind.Error));

        Assert.Equal(new Vector2Int(375, 667), NativeData.ScreenSize);
        Assert.False(SuperUser.IsActive());
    }
}
