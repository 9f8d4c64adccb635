using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Dates written as text in a format of their own.</summary>
sealed class DateTextType(JsonDate format) : JsonType<DateTime>
{
    public override void Write(QuasselJson.Serializer output, DateTime value) =>
        output.AddText(value.ToString(format.GetFormat(), CultureInfo.InvariantCulture));

    public override void Read(JsonTree tree, int node, ref DateTime value) => value = format.Parse(tree.ToJsonObject(node).StringValue);
}
