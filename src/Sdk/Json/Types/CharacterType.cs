using System;

namespace Tervin.Quassel.Tools;

/// <summary>A character is written as a text of one: bare, a quote or a comma would break everything around it.</summary>
sealed class CharacterType : JsonType<char>
{
    public override void Write(QuasselJson.Serializer output, char value) => output.AddText(new ReadOnlySpan<char>(ref value));

    public override void Read(JsonTree tree, int node, ref char value) => value = tree.Kind(node) switch
    {
        JsonKind.Integer when tree.Integer(node) is >= char.MinValue and <= char.MaxValue and var code => (char)code,
        JsonKind.Text when tree.Characters(node) is [var character] => character,
        _ => default,
    };
}
