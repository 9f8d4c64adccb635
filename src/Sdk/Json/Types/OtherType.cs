using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Types that have no form in JSON: their text is written, and nothing is read back.</summary>
sealed class OtherType<T> : JsonType<T>
{
    public override void Write(QuasselJson.Serializer output, T value) =>
        output.AddText(Convert.ToString(value, CultureInfo.InvariantCulture));

    public override void Read(JsonTree tree, int node, ref T? value) => value = default;
}
