/*
 * Holds a JSON text as a flat array of nodes that are addressed by index. Whoever fills it adds
 * each value in reading order and calls Close once an array or object has all its contents; From
 * does so for a JsonObject. Reading goes from a container to its first content at node + 1, and
 * from there with After to the next sibling. A text is stored as its place in source, or as an
 * index into _texts when it was kept. The array is rented, so Dispose must follow the last read.
 */
using System;
using System.Buffers;
using System.Collections.Generic;
using System.Reflection;

namespace Tervin.Quassel.Tools;

/// <summary>
/// The values of a JSON text in reading order, each followed by what it holds (in an object a name, then its value).
/// One flat list costs far less than an object for every value.
/// </summary>
sealed class JsonTree(string source, List<string>? kept = null) : IDisposable
{
    /// <summary>
    /// Shared by trees without texts of their own, so nothing may be added to it. Keep adds texts,
    /// but is reached only through From, which brings its own list.
    /// </summary>
    static readonly List<string> NoTexts = [];

    readonly List<string> _texts = kept ?? NoTexts;
    Node[] _nodes = ArrayPool<Node>.Shared.Rent(64);
    int _count;

    /// <summary>The module in which the names of types are looked up first.</summary>
    public Assembly? Home { get; set; }

    public static JsonTree From(JsonObject value)
    {
        var tree = new JsonTree("", []);
        tree.Add(value, 0);
        return tree;
    }

    public void Dispose()
    {
        ArrayPool<Node>.Shared.Return(_nodes);
        // A later read then fails, instead of finding the nodes of whoever rents the array next.
        _nodes = [];
    }

    public JsonKind Kind(int node) => _nodes[node].Kind;

    /// <summary>Where the next value stands after this one and all it holds.</summary>
    public int After(int node) => _nodes[node].After;

    public long Integer(int node) => _nodes[node].Bits;

    public double Float(int node) => BitConverter.Int64BitsToDouble(_nodes[node].Bits);

    /// <summary>How many elements an array has; any other value has none.</summary>
    public int Length(int node)
    {
        if (_nodes[node].Kind != JsonKind.Array)
            return 0;
        var length = 0;
        for (var element = node + 1; element < _nodes[node].After; element = _nodes[element].After)
            length++;
        return length;
    }

    /// <summary>The characters of a text, without making a string where that can be avoided.</summary>
    public ReadOnlySpan<char> Characters(int node) => _nodes[node].IsEscaped ? Text(node) : Raw(node);

    public string Text(int node)
    {
        if (_nodes[node].IsKept)
            return _texts[(int)_nodes[node].Bits];
        var raw = Raw(node);
        if (!_nodes[node].IsEscaped)
            return raw.ToString();

        var buffer = ArrayPool<char>.Shared.Rent(raw.Length);
        var text = new string(buffer, 0, Unescape(raw, buffer));
        ArrayPool<char>.Shared.Return(buffer);
        return text;
    }

    public JsonObject ToJsonObject(int node) => _nodes[node].Kind switch
    {
        JsonKind.True => new JsonObject(true),
        JsonKind.False => new JsonObject(false),
        JsonKind.Integer => new JsonObject(Integer(node)),
        JsonKind.Unsigned => new JsonObject(0L),
        JsonKind.Float => new JsonObject(Float(node)),
        JsonKind.Text => new JsonObject(Text(node)),
        JsonKind.Array => new JsonObject(ToArray(node)),
        JsonKind.Object => new JsonObject(ToMap(node)),
        _ => default,
    };

    public int Add(JsonKind kind, long bits = 0)
    {
        if (_count == _nodes.Length)
            Grow();
        // The whole node is replaced, since a rented array can hold old flags. After is already
        // right for a value that holds nothing; an array or object needs Close to move it.
        _nodes[_count] = new Node { Kind = kind, Bits = bits, After = _count + 1 };
        return _count++;
    }

    public void AddInteger(long value) => Add(JsonKind.Integer, value);

    public void AddUnsigned(ulong value) => Add(JsonKind.Unsigned, unchecked((long)value));

    public void AddFloat(double value) => Add(JsonKind.Float, BitConverter.DoubleToInt64Bits(value));

    public void AddText(int start, int length, bool isEscaped)
    {
        // Start in the upper 32 bits, length in the lower: start 5 and length 3 give 21474836483,
        // which Raw takes apart again.
        var node = Add(JsonKind.Text, (long)start << 32 | (uint)length);
        _nodes[node].IsEscaped = isEscaped;
    }

    /// <summary>Everything added since belongs to this value.</summary>
    public void Close(int node) => _nodes[node].After = _count;

    /// <summary>Forgets a value that turned out to be malformed, with all it holds.</summary>
    public void Withdraw(int node)
    {
        // Cuts off the node and all that came after it. The Absent node takes over its index, so a
        // name in an object still has one value behind it.
        _count = node;
        Add(JsonKind.Absent);
    }

    void Add(JsonObject value, int depth)
    {
        // From begins at 0, so the limit itself is still allowed. The check also stops an array
        // that contains itself.
        if (depth > QuasselJson.DeepestNesting)
            throw new InvalidOperationException($"The JSON values are nested deeper than {QuasselJson.DeepestNesting} levels.");
        switch (value.Value)
        {
            case null:
                Add(JsonKind.Absent);
                break;
            case bool flag:
                Add(flag ? JsonKind.True : JsonKind.False);
                break;
            case long number:
                AddInteger(number);
                break;
            case double number:
                AddFloat(number);
                break;
            case string text:
                Keep(text);
                break;
            case JsonObject[] elements:
                var array = Add(JsonKind.Array);
                foreach (var element in elements)
                    Add(element, depth + 1);
                Close(array);
                break;
            case Dictionary<string, JsonObject> members:
                var map = Add(JsonKind.Object);
                foreach (var (name, member) in members)
                {
                    Keep(name);
                    Add(member, depth + 1);
                }
                Close(map);
                break;
        }
    }

    void Keep(string text)
    {
        var node = Add(JsonKind.Text, _texts.Count);
        _nodes[node].IsKept = true;
        _texts.Add(text);
    }

    ReadOnlySpan<char> Raw(int node)
    {
        var bits = _nodes[node].Bits;
        return _nodes[node].IsKept ? _texts[(int)bits] : source.AsSpan((int)(bits >> 32), (int)bits);
    }

    JsonObject[] ToArray(int node)
    {
        var elements = new JsonObject[Length(node)];
        var element = node + 1;
        for (var i = 0; i < elements.Length; i++, element = After(element))
            elements[i] = ToJsonObject(element);
        return elements;
    }

    Dictionary<string, JsonObject> ToMap(int node)
    {
        var members = new Dictionary<string, JsonObject>();
        // A name takes one node, so its value is at name + 1 and the next name follows that value.
        // Of two equal names the last one counts.
        for (var name = node + 1; name < After(node); name = After(name + 1))
            members[Text(name)] = ToJsonObject(name + 1);
        return members;
    }

    void Grow()
    {
        var larger = ArrayPool<Node>.Shared.Rent(_nodes.Length * 2);
        _nodes.AsSpan(0, _count).CopyTo(larger);
        ArrayPool<Node>.Shared.Return(_nodes);
        _nodes = larger;
    }

    static int Unescape(ReadOnlySpan<char> raw, Span<char> text)
    {
        var length = 0;
        for (var i = 0; i < raw.Length; i++)
        {
            if (raw[i] != '\\')
            {
                text[length++] = raw[i];
                continue;
            }
            // A backslash at the very end is dropped, as is an unknown escape together with its
            // letter.
            if (++i == raw.Length)
                break;
            switch (raw[i])
            {
                case '"' or '\\' or '/':
                    text[length++] = raw[i];
                    break;
                case 'b':
                    text[length++] = '\b';
                    break;
                case 'f':
                    text[length++] = '\f';
                    break;
                case 'n':
                    text[length++] = '\n';
                    break;
                case 'r':
                    text[length++] = '\r';
                    break;
                case 't':
                    text[length++] = '\t';
                    break;
                case 'u':
                    text[length++] = (char)Convert.ToUInt16(raw.Slice(i + 1, 4).ToString(), 16);
                    i += 4;
                    break;
            }
        }
        return length;
    }

    struct Node
    {
        public long Bits;
        /// <summary>
        /// In {"a":[1,2],"b":3} the object is node 0 and the array node 2. After is 5 for the
        /// array, where "b" stands, and 7 for the object, the end of the list.
        /// </summary>
        public int After;
        public JsonKind Kind;
        public bool IsEscaped;
        public bool IsKept;
    }
}
