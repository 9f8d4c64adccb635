using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The untyped side of <see cref="Lazy{TService}"/>.</summary>
public abstract class Lazy
{
    private protected Lazy(Context callerContext, Type resolverType, string? id)
    {
        CallerContext = callerContext;
        ResolverType = resolverType;
        Id = id;
    }

    private protected Context CallerContext { get; }

    private protected Type ResolverType { get; }

    private protected string? Id { get; }

    /// <summary>Answers the search before it has begun.</summary>
    internal abstract void Settle(object service);
}

/// <summary>A service that is looked for at its first use, for a field marked with <see cref="ResolveAttribute"/>.</summary>
public sealed class Lazy<TService> : Lazy
{
    TService? _value;
    bool _isResolved;

    Lazy(Context callerContext, Type resolverType, string? id) : base(callerContext, resolverType, id)
    {
    }

    public TService Value => GetValue(throwIfNotFound: true)!;

    public static implicit operator TService(Lazy<TService> lazy) => lazy.Value;

    /// <summary>The service, or nothing where there is none; the answer is kept either way.</summary>
    public TService? GetValue(bool throwIfNotFound = true)
    {
        if (_isResolved)
            return _value;
        _value = CallerContext.Resolve<TService>(ResolverType, Id, throwIfNotFound);
        _isResolved = true;
        return _value;
    }

    internal override void Settle(object service)
    {
        _value = (TService)service;
        _isResolved = true;
    }
}
