using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Fonts;

/// <summary>Takes the fonts along as they are, each with its licence.</summary>
public sealed class FontStep : IContentStep
{
    public IEnumerable<Product> Plan(ContentSource source) =>
        source.Files("fonts", "*.ttf").Concat(source.Files("fonts", "OFL-*.txt")).Select(file => new Product(file.Path, [file], file.Bytes));
}
