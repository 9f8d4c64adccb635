/*
 * Checks what becomes of a chain of listeners when the middle one throws. Both tests join First,
 * Broken and Last into one delegate, and the order in _calls shows how far the call got.
 * CleanInvoke in an ordinary run goes on to Last, while SafeInvoke in a development run reports
 * the failure and lets it out to the caller.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ListenerTests
{
    readonly List<string> _calls = [];

    [Fact]
    public void A_failing_listener_is_reported_and_the_others_are_called()
    {
        using var run = new ProgramRun();
        Log.SetLogRate(LogLevel.Error);
        Action<string> listeners = First;
        listeners += Broken;
        listeners += Last;

        var clean = listeners.CleanInvoke("a");

        Assert.Equal(["first a", "broken a", "last a"], _calls);
        // CleanInvoke hands back the chain without the listener that threw, ready for the next
        // call.
        Assert.Equal([First, Last], clean!.GetInvocationList());
        Assert.Equal("QUASSEL/EXEC: Broken method is broken.", run.SdkLines(LogKind.Error)[0]);
        // The logged exception is the inner one; the message of the exception around it must not
        // appear.
        Assert.Contains(run.Lines, line => line.Kind == LogKind.Exception && line.Text.Contains("the cause") && !line.Text.Contains("the wrapping"));
    }

    [Fact]
    public void A_developer_meets_the_first_failure()
    {
        using var run = new ProgramRun(isDevelopment: true);
        Action<string> listeners = First;
        listeners += Broken;
        listeners += Last;

        Assert.Throws<InvalidOperationException>(() => listeners.SafeInvoke("a"));

        Assert.Equal(["first a", "broken a"], _calls);
        Assert.Contains("QUASSEL/EXEC: Broken method is broken.", run.SdkLines(LogKind.Error));
    }

    void First(string value) => _calls.Add("first " + value);

    void Broken(string value)
    {
        _calls.Add("broken " + value);
        throw new InvalidOperationException("the wrapping", new ArgumentException("the cause"));
    }

    void Last(string value) => _calls.Add("last " + value);
}
