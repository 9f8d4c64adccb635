using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Pictures;

/// <summary>Turns drawings into the compact form that the engine draws directly.</summary>
public sealed class PictureStep : IContentStep
{
    public IEnumerable<Product> Plan(ContentSource source) =>
        source.Files("pictures", "*.svg").Select(file => new Product(file.Name + ".picture", [file], () => new SvgReader(file).Read().ToBytes()))
            .Concat(source.Files("pictures/places", "*.svg").Select(place => new Product(
                place.Name.Replace("places/", "postcards/") + ".picture", [place], () => Postcard.Cut(place).ToBytes())));
}
