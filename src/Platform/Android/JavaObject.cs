using System;

namespace Tervin.Platform.Android;

/// <summary>
/// A handle of something on a phone's Java side: an object, or a class with its static members. Whoever gets one releases it.
/// Here classes of our own answer, and a name that none of them has is a failure, as on a phone.
/// </summary>
public sealed class JavaObject : IDisposable
{
    readonly Type _type;
    readonly object? _target;
    bool _isReleased;

    /// <param name="type">The class that answers.</param>
    /// <param name="target">The object; none for the class itself.</param>
    JavaObject(Type type, object? target) => (_type, _target) = (type, target);

    /// <summary>The class of a name such as "android.net.Uri".</summary>
    public static JavaObject Class(string name) => new(JavaClasses.Find(name), null);

    /// <summary>A new object of a class.</summary>
    public static JavaObject Create(string className, params object?[] arguments) =>
        Of(Activator.CreateInstance(JavaClasses.Find(className), Unwrap(arguments)))!;

    public void Call(string method, params object?[] arguments) => Ask(method, arguments);

    /// <summary>Calls a method for its result. What is no number, truth value or text comes as a handle; null stays null.</summary>
    public T Call<T>(string method, params object?[] arguments) => As<T>(Ask(method, arguments));

    public T Get<T>(string field) => As<T>(JavaMembers.Get(_type, Target, field));

    public void Dispose() => _isReleased = true;

    public override string ToString() => $"{Target}";

    internal static JavaObject? Of(object? target) => target == null ? null : new JavaObject(target.GetType(), target);

    object? Target => _isReleased ? throw new ObjectDisposedException(_type.Name) : _target;

    static T As<T>(object? result) => (T)(typeof(T) == typeof(JavaObject) ? Of(result) : result)!;

    static object?[] Unwrap(object?[] arguments) => Array.ConvertAll(arguments, static argument => argument is JavaObject handle ? handle.Target : argument);

    object? Ask(string method, object?[] arguments) => JavaMembers.Call(_type, Target, method, Unwrap(arguments));
}
