using System;

namespace Tervin.Quassel.Tools;

/// <summary>Dates are written as one number, in quotes, that also tells whether they are local or universal.</summary>
sealed class DateType : JsonType<DateTime>
{
    public override void Write(QuasselJson.Serializer output, DateTime value)
    {
        output.Add('"');
        output.Add(value.ToBinary());
        output.Add('"');
    }

    public override void Read(JsonTree tree, int node, ref DateTime value)
    {
        try
        {
            value = DateTime.FromBinary(tree.ToJsonObject(node).LongValue);
        }
        catch (ArgumentException)
        {
            // A number that is no date.
            value = default;
        }
    }
}
