using System.Numerics;
using Tervin.Engine;

namespace Velk.LevelEnd;

/// <summary>A thin sheet over a poster. It rolls up from below as the way there gets shorter.</summary>
public sealed class Tissue : Component
{
    float _open;

    public Transform Sheet { get; set; } = null!;

    public Transform Roll { get; set; } = null!;

    /// <summary>The share of the poster that can be seen.</summary>
    public float Open
    {
        get => _open;
        set
        {
            _open = value;
            Sheet.AnchorMin = new Vector2(0, value);
            Roll.AnchorMin = Roll.AnchorMax = new Vector2(0.5f, value);
        }
    }

    public Tween OpenTo(float goal, float seconds) => Tweens.Number(Open, goal, seconds, open => Open = open).With(Eases.OutCubic).TiedTo(Object);
}
