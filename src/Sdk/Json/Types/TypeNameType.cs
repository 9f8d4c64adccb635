using System;
using System.IO;
using System.Linq;

namespace Tervin.Quassel.Tools;

/// <summary>Types themselves as values: their full names, looked up near the type that was asked for.</summary>
sealed class TypeNameType : JsonType<Type>
{
    const int LongestName = 300;

    public override void Write(QuasselJson.Serializer output, Type value) => output.AddText(value.ToString());

    public override void Read(JsonTree tree, int node, ref Type? value)
    {
        value = null;
        if (tree.Home == null || tree.ToJsonObject(node).StringValue is not { Length: > 0 } name)
            return;
        value = tree.Home.GetReferencedAssemblies()
            .Prepend(tree.Home.GetName())
            .Select(module => Find(name, module.FullName, ignoreCase: true))
            .FirstOrDefault(type => type != null);
    }

    /// <summary>
    /// Whether a name is that of a simple type or module. Others are descriptions of types within types, and the search for one that
    /// is deep enough ends the program.
    /// </summary>
    public static bool IsPlain(string name) =>
        name.Length <= LongestName && name.All(static character => char.IsLetterOrDigit(character) || character is '.' or '+' or '_' or '`');

    /// <summary>The type of that name in a module, or none, whatever the names look like.</summary>
    public static Type? Find(string name, string module, bool ignoreCase = false)
    {
        if (!IsPlain(name))
            return null;
        try
        {
            return Type.GetType($"{name}, {module}", throwOnError: false, ignoreCase);
        }
        catch (Exception exception) when (exception is ArgumentException or IOException or TypeLoadException or BadImageFormatException)
        {
            return null;
        }
    }
}
