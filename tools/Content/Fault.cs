using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Content;

/// <summary>A mistake in a file, worded for whoever edits it and written so that the build shows it as an error.</summary>
public sealed record Fault(string File, int Line, int Column, string Message)
{
    public override string ToString() => $"{File}({Line},{Column}): error VELK001: {Message}";
}

/// <summary>Says that a product cannot be made before the faults are put right.</summary>
public sealed class ContentException(IReadOnlyList<Fault> faults) : Exception(string.Join(Environment.NewLine, faults))
{
    public ContentException(Fault fault) : this([fault]) { }

    public IReadOnlyList<Fault> Faults => faults;

    public static void ThrowIfAny(IReadOnlyCollection<Fault> faults)
    {
        if (faults.Count > 0)
            throw new ContentException(faults.ToList());
    }
}
