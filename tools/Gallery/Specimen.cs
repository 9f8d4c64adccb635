using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Gallery;

/// <summary>Something that can be looked at and played with alone. Every type that derives from this is found by itself.</summary>
abstract class Specimen
{
    /// <summary>What stands in the list: the type's own name.</summary>
    public string Name => GetType().Name;

    /// <summary>The smallest room it needs; it gets more when the window has another shape.</summary>
    public virtual Vector2 Size => Screen.Reference;

    /// <summary>How long it plays before its picture is taken.</summary>
    public virtual double Seconds => 1;

    /// <summary>Whether its English is to be said in the language that was asked for: what only makers see stays as it is.</summary>
    public virtual bool IsTranslated => true;

    public static IReadOnlyList<Specimen> FindAll() =>
    [
        .. typeof(Specimen).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Specimen)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .Select(static type => (Specimen)Activator.CreateInstance(type)!),
    ];

    /// <summary>Fills the room.</summary>
    public abstract void Build(Ui ui);
}
