using System;

namespace Tervin.Platform.Android;

/// <summary>Something of ours that the Java side calls, by the names of a Java interface.</summary>
/// <param name="interfaceName">Such as "android.text.TextWatcher".</param>
public abstract class JavaProxy(string interfaceName)
{
    /// <summary>Calls a method of the interface. What is no number, truth value or text is handed over as a handle.</summary>
    internal void Tell(string expectedInterface, string method, params object?[] arguments)
    {
        if (interfaceName != expectedInterface)
            throw new ArgumentException($"{GetType().Name} is a {interfaceName}, but a {expectedInterface} is needed.");
        JavaMembers.Call(GetType(), this, method, Array.ConvertAll(arguments, static argument => argument is null or string or ValueType ? argument : JavaObject.Of(argument)));
    }
}
