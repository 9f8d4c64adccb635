using System.Numerics;

namespace Tervin.Quassel.Tools;

/// <summary>Rotations are written as a quaternion and read from one or from three angles in degrees.</summary>
sealed class RotationType(JsonType<Vector4> parts) : JsonType<Quaternion>
{
    const float Radians = 0.017453292f;

    public override void Write(QuasselJson.Serializer output, Quaternion value) => parts.Write(output, value.AsVector4());

    public override void Read(JsonTree tree, int node, ref Quaternion value) => value = tree.ToJsonObject(node).ArrayValue switch
    {
        [var x, var y, var z, var w] => new Quaternion(x.FloatValue, y.FloatValue, z.FloatValue, w.FloatValue),
        [var x, var y, var z] =>
            Quaternion.CreateFromYawPitchRoll(y.FloatValue * Radians, x.FloatValue * Radians, z.FloatValue * Radians),
        _ => Quaternion.Identity,
    };
}
