using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.Json;
using Tervin.Quassel.GameData.Internal;

namespace Velk.Content.Defaults;

/// <summary>
/// Puts the settings that the features ship with into the one table that the remote configuration falls back on. A second one holds
/// what is otherwise where the game shows itself as on a phone, and a list names the conditions by which a setting may differ.
/// </summary>
public sealed class DefaultsStep : IContentStep
{
    /// <summary>Neither a key nor a value may hold it.</summary>
    const char Separator = KeyValueText.KEY_VALUE_SEPARATOR;

    public IEnumerable<Product> Plan(ContentSource source)
    {
        foreach (var (folder, product) in ((string, string)[])[("defaults", "QuasselRemoteDefaults"), ("phone", "QuasselPhoneDefaults")])
        {
            var files = source.Files(folder, "*.json");
            yield return new Product(product + ".txt", files, () => Table(files));
        }
        var conditions = source.Files("conditions", "*.json");
        yield return new Product("QuasselRemoteConfigConditions.txt", conditions, () => Conditions(conditions));
    }

    static byte[] Conditions(IReadOnlyList<SourceFile> files)
    {
        var entries = JsonEntries.Merge(files);
        ContentException.ThrowIfAny(entries
            .Where(static entry => !entry.Value.Contains("app.id", StringComparison.Ordinal))
            .Select(static entry => entry.Fault($"\"{entry.Key}\" never holds: begin with app.id == 'velk' &&"))
            .ToList());
        return JsonSerializer.SerializeToUtf8Bytes(entries.Select(static entry => new { name = entry.Key, expression = entry.Value }), JsonText.Compact);
    }

    static byte[] Table(IReadOnlyList<SourceFile> files)
    {
        var entries = JsonEntries.Merge(files);
        ContentException.ThrowIfAny(entries
            .Where(entry => entry.Key.Contains('\n') || entry.Key.Contains(Separator) || entry.Value.Contains(Separator))
            .Select(entry => entry.Fault($"\"{entry.Key}\" holds the sign {Separator} or a line break in its key, which the table cannot keep."))
            .ToList());
        return Encoding.UTF8.GetBytes(string.Join('\n', entries.Select(entry => $"{entry.Key}{Separator}{entry.Value}")));
    }
}
