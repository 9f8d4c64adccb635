using System;
using System.IO;
using System.Linq;

namespace Tervin.Quassel.Tools;

/// <summary>Types themselves as values: their full names, looked up near the type that was asked for.</summary>
sealed class TypeNameType : JsonType<Type>
{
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

    /// <summary>The type of that name in a module, or none, whatever the names look like.</summary>
    public static Type? Find(string name, string module, bool ignoreCase = false)
    {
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
