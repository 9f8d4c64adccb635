/*
 * Plans one product for each drawing, and a postcard and a poster cut from each place. The
 * products carry their work as functions, so planning itself neither reads nor cuts a drawing.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Pictures;

/// <summary>Turns drawings into the compact form that the engine draws directly.</summary>
public sealed class PictureStep : IContentStep
{
    /// <summary>Popups show postcards 299 wide.</summary>
    const float PostcardCorner = 20f / 299;

    public IEnumerable<Product> Plan(ContentSource source) =>
        source.Files("pictures", "*.svg").Select(file => new Product(file.Name + ".picture", [file], () => new SvgReader(file).Read().ToBytes()))
            .Concat(source.Files("pictures/places", "*.svg").SelectMany(place => new[]
            {
                Part(place, "postcards/", () => PlaceView.Cut(place, "postcard", PostcardCorner)),
                Part(place, "posters/", () => PlaceView.Cut(place, "poster", 0)),
            }));

    /// <summary>
    /// The folder within the name is exchanged: places/harbour becomes postcards/harbour.picture or
    /// posters/harbour.picture.
    /// </summary>
    static Product Part(SourceFile place, string folder, Func<Drawing> cut) =>
        new(place.Name.Replace("places/", folder) + ".picture", [place], () => cut().ToBytes());
}
