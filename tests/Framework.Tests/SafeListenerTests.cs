/*
 * Checks how delegates are invoked when some of their listeners throw. The constructor puts an
 * ErrorLog in the place of the static log wrapper, so messages about broken listeners land in a
 * list, while the exceptions themselves are looked for in the log of the headless program. Healthy
 * listeners leave their trace in the call list. Dispose must put the former wrapper back, because
 * it is shared by the whole process.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.Tools;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class SafeListenerTests : IDisposable
{
    readonly TestProgram _program = new();
    /// <summary>
    /// Field initializers run before the constructor body, so this still reads the wrapper that the
    /// constructor is about to replace.
    /// </summary>
    readonly ILogWrapper _before = Log.Wrapper;
    readonly ErrorLog _log = new();
    readonly List<string> _calls = [];

    public SafeListenerTests() => Log.Wrapper = _log;

    public void Dispose()
    {
        Log.Wrapper = _before;
        _program.Dispose();
    }

    [Fact]
    public void Every_listener_is_called_and_the_failing_ones_are_named_and_dropped()
    {
        Action<string> listeners = First;
        listeners += Break;
        listeners += BreakStatic;
        listeners += Last;

        var healthy = listeners.CleanInvoke("x");

        Assert.Equal(["first x", "last x"], _calls);
        // An instance method is named with the type of its target, a static one only by its method
        // name.
        Assert.Equal(["CTX Velk.Tests.Framework.SafeListenerTests/Break is broken.", "CTX BreakStatic static method is broken."], _log.Lines);
        // Only the inner exception is reported, not the one wrapped around it.
        Assert.Contains("the cause", _program.Log);
        Assert.DoesNotContain("around it", _program.Log);
        // Delegates are equal when they hold the same targets and methods in the same order, so
        // this proves that exactly the two failing listeners were taken out.
        Assert.Equal((Action<string>)First + Last, healthy);
        // When the only listener fails nothing remains, and an empty delegate is null.
        Assert.Null(((Action<string>)Break).CleanInvoke("x"));
    }

    [Fact]
    public void A_failing_function_gives_the_empty_value()
    {
        Func<int> broken = () => throw new InvalidOperationException("broken on purpose");

        Assert.Equal(0, broken.SafeInvoke());
        Assert.Equal(3, ((Func<string, int>)(text => text.Length)).SafeInvoke("abc"));
        Assert.Null(((Func<string>?)null).SafeInvoke());
    }

    void First(string text) => _calls.Add($"first {text}");

    void Break(string text) => throw new InvalidOperationException("around it", new ArgumentException("the cause"));

    static void BreakStatic(string text) => throw new InvalidOperationException("broken on purpose");

    void Last(string text) => _calls.Add($"last {text}");

    /// <summary>
    /// Only Error records. The other levels throw, so they cannot be used in silence.
    /// </summary>
    sealed class ErrorLog : ILogWrapper
    {
        public List<string> Lines { get; } = [];

        public void Error(string tag, object message) => Lines.Add($"{tag} {message}");

        public void Any(string tag, object message) => throw new NotSupportedException();

        public void AnySilent(string tag, object message) => throw new NotSupportedException();

        public void Info(string tag, object message) => throw new NotSupportedException();

        public void InfoSilent(string tag, object message) => throw new NotSupportedException();

        public void Warning(string tag, object message) => throw new NotSupportedException();

        public void WarningSilent(string tag, object message) => throw new NotSupportedException();

        public void ErrorSilent(string tag, object message) => throw new NotSupportedException();

        public void CriticalError(string tag, object message) => throw new NotSupportedException();

        public void Exception(string tag, Exception exception) => throw new NotSupportedException();
    }
}
