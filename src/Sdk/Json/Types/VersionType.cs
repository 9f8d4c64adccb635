/*
 * Keeps a version as text in JSON; text that Version.TryParse refuses, such as "7", reads as 0.0.
 */
using System;

namespace Tervin.Quassel.Tools;

sealed class VersionType : JsonType<Version>
{
    public override void Write(QuasselJson.Serializer output, Version value) => output.AddText(value.ToString());

    public override void Read(JsonTree tree, int node, ref Version? value) =>
        value = Version.TryParse(tree.ToJsonObject(node).StringValue, out var version) ? version : new Version(0, 0);
}
