/*
 * Shows an inked mark that shrinks from 1.6 times its size while it fades in. The picture is made
 * once, but the fall plays each time the object is enabled, which is how RewardItem triggers it as
 * its claiming effect.
 */
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>Falls on a stamp whose reward has been taken.</summary>
sealed class Postmark : Component
{
    const float FallTime = 0.18f;

    Picture _ink = null!;

    protected override void OnCreated()
    {
        _ink = Add<Picture>();
        _ink.Source = Resources.Load<VectorPicture>("pictures/rewards/postmark");
        _ink.IsHittable = false;
        Transform.SizeDelta = _ink.Source?.Size ?? Vector2.Zero;
        Transform.Angles = new Vector3(0, 0, 12);
    }

    protected override void OnEnabled()
    {
        _ink.FadeTo(1, FallTime).From(0);
        Transform.ScaleTo(1, FallTime).From(new Vector3(1.6f, 1.6f, 1)).With(Eases.InQuad);
    }
}
