using System;
using System.Collections.Generic;

namespace Velk.Content;

/// <summary>
/// One kind of content. A step only says which files it makes out of which; they are made when one of their sources has changed.
/// </summary>
public interface IContentStep
{
    IEnumerable<Product> Plan(ContentSource source);
}

/// <summary>A file of the built content: its path there, what it is made from, and how. Making it must not depend on anything else.</summary>
public sealed record Product(string Path, IReadOnlyList<SourceFile> From, Func<byte[]> Make);
