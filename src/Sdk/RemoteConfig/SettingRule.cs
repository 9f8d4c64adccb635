using System;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>
/// Says beside a setting what it may be, beyond being of its type. With any other value the one counts that the program brings.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class SettingRule : Attribute
{
    public abstract bool Allows(JsonObject value);
}

/// <summary>A number between two others, or one of them. Of a list, each.</summary>
public sealed class Between(double least, double most) : SettingRule
{
    public override bool Allows(JsonObject value) =>
        value.Value is JsonObject[] list ? list.All(Allows) : value.DoubleValue >= least && value.DoubleValue <= most;
}

/// <summary>A list in which places may stay empty: it counts without them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WithGaps : Attribute;

/// <summary>A text or a list with something in it, and so all of a list.</summary>
public sealed class Filled : SettingRule
{
    public override bool Allows(JsonObject value) => value.Value switch
    {
        "" => false,
        JsonObject[] list => list.Length > 0 && list.All(Allows),
        _ => true,
    };
}
