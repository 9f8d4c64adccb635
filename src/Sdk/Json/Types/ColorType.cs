using System.Linq;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Colours are written as "#RRGGBBAA"; the short forms with one digit for each part are read too.</summary>
sealed class ColorType : JsonType<Color>
{
    public override void Write(QuasselJson.Serializer output, Color value) => output.AddText("#" + value.ToHex());

    public override void Read(JsonTree tree, int node, ref Color value)
    {
        var digits = tree.ToJsonObject(node).StringValue?.TrimStart('#') ?? "";
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        value = Color.TryParse(digits, out var color) ? color : default;
    }
}
