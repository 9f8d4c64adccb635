using System;

namespace Tervin.Platform.Android;

/// <summary>Where something is to be found: a page, a file, a program.</summary>
sealed class Address(Uri uri)
{
    public Uri Uri => uri;

    public static Address Parse(string text) => new(new Uri(text));

    public static Address FromParts(string scheme, string part, string? fragment) => new(new Uri($"{scheme}:{part}{(fragment == null ? "" : "#" + fragment)}"));

    public override string ToString() => uri.AbsoluteUri;
}
