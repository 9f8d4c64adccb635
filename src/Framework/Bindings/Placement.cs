/*
 * Copies a template below an optional parent and, only if a pose is set, then overwrites the
 * Position and Rotation that the copy came with.
 */
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Where the copy of a template goes.</summary>
struct Placement
{
    public Transform? Parent;
    public (Vector3 Position, Quaternion Rotation)? Pose;

    public readonly Component Instantiate(Template template)
    {
        var copy = template.InstantiateRoot(Parent?.Object);
        if (Pose is { } pose)
        {
            copy.Transform.Position = pose.Position;
            copy.Transform.Rotation = pose.Rotation;
        }
        return copy;
    }
}
