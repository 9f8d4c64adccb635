using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Gives every link of an article a short key for its tag, and knows where it leads.</summary>
/// <param name="host">Where the articles live, with a slash at its end.</param>
/// <param name="openArticle">Opens an article by its number and language.</param>
sealed class ZendeskLinkHandler(string host, Action<long, string?> openArticle)
{
    const int LocalePart = 4;

    static readonly string[] ArticleFolders = ["knowledge/", "hc/"];

    readonly List<string> _links = [];

    /// <summary>Lets go of the links of an article that nobody sees any more.</summary>
    public void Clear() => _links.Clear();

    public string AddLink(string address)
    {
        _links.Add(address);
        return (_links.Count - 1).ToString("x2", CultureInfo.InvariantCulture);
    }

    public bool IsInternalLink(string address) =>
        Array.Exists(ArticleFolders, folder => address.Contains(host + folder, StringComparison.OrdinalIgnoreCase));

    /// <summary>Opens an article within the guide, and everything else outside.</summary>
    public void HandleLink(string key)
    {
        if (!int.TryParse(key, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var index) || index >= _links.Count)
            return;
        var address = _links[index];
        if (!IsInternalLink(address))
        {
            Computer.OpenUrl(address);
            return;
        }
        var parts = address.Split('/');
        var isArticle = address.Contains("articles", StringComparison.OrdinalIgnoreCase);
        var id = isArticle && long.TryParse(parts[^1].Split('-')[0], CultureInfo.InvariantCulture, out var number) ? number : 0;
        openArticle(id, parts.Length > LocalePart ? parts[LocalePart] : null);
    }
}
