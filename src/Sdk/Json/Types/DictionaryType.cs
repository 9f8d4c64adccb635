using System;
using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>Dictionaries keyed by text. Read into an existing one, entries that the JSON does not name stay.</summary>
sealed class DictionaryType<TDictionary, T>(JsonTypes types) : JsonType<TDictionary> where TDictionary : IDictionary<string, T?>
{
    readonly Place<T> _values = new(types);

    public override void Write(QuasselJson.Serializer output, TDictionary value)
    {
        output.Open('{');
        var isFirst = true;
        foreach (var (key, item) in value)
        {
            if (!isFirst)
                output.Add(',');
            isFirst = false;
            output.AddText(key);
            output.Add(':');
            _values.Write(output, item);
        }
        output.Close('}');
    }

    public override void Read(JsonTree tree, int node, ref TDictionary? value)
    {
        var isNew = value is null;
        value ??= (TDictionary)Activator.CreateInstance(typeof(TDictionary), nonPublic: true)!;
        if (tree.Kind(node) != JsonKind.Object)
            return;

        for (var name = node + 1; name < tree.After(node); name = tree.After(name + 1))
        {
            var key = tree.Text(name);
            // Of a repeated name the last value counts, so it must not fill the one before.
            var item = default(T);
            if (!isNew)
                value.TryGetValue(key, out item);
            _values.Read(tree, name + 1, ref item);
            value[key] = item;
        }
    }
}

/// <summary>JSON has no place for keys that are not text.</summary>
sealed class UnsupportedDictionaryType<TDictionary> : JsonType<TDictionary>
{
    public override void Write(QuasselJson.Serializer output, TDictionary value) => throw Error();

    public override void Read(JsonTree tree, int node, ref TDictionary? value)
    {
        if (tree.Kind(node) == JsonKind.Object && tree.After(node) > node + 1)
            throw Error();
        value ??= (TDictionary)Activator.CreateInstance(typeof(TDictionary), nonPublic: true)!;
    }

    static NotSupportedException Error() => new("Only dictionaries with string keys are supported.");
}
