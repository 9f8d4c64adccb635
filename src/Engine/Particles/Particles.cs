/*
 * Moves and draws a pool of particles that holds at most the style's Most. Births go through
 * Burst, which OnUpdate also calls while streaming; OnUpdate then ages and moves the living, and
 * Draw hands the whole pool to Skia in one call. The living fill the first _count slots of
 * _particles, and the other three arrays run parallel to it as buffers that Draw refills. Places
 * are kept in world space with y up.
 */
using System;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// A cloud of small things born anywhere in the object's rectangle. They fly in the world: when the object moves,
/// those already born stay behind.
/// </summary>
public sealed class Particles : Graphic
{
    static readonly SKPaint Paint = new();

    Particle[] _particles = [];
    SKRect[] _sources = [];
    SKRotationScaleMatrix[] _places = [];
    SKColor[] _colors = [];
    ParticleStyle _style = new();
    float _owed;
    int _count;

    public Particles() => IsHittable = false;

    /// <summary>
    /// Gravity, drag, shrinking and fading follow the current style even for particles in the air;
    /// speed, life and size stay as picked at birth. A different Most empties the cloud.
    /// </summary>
    public ParticleStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            // Those in the air fly on, so that colour and size can change from burst to burst.
            if (_particles.Length == value.Most)
                return;
            _count = 0;
            _particles = new Particle[value.Most];
            _sources = new SKRect[value.Most];
            _places = new SKRotationScaleMatrix[value.Most];
            _colors = new SKColor[value.Most];
        }
    }

    public bool IsStreaming { get; private set; }

    /// <summary>Whether anything is still to be seen or to come.</summary>
    public bool IsAlive => IsStreaming || _count > 0;

    public void Stream() => IsStreaming = true;

    /// <summary>Lets no more be born; those in the air fly on.</summary>
    public void StopStreaming() => IsStreaming = false;

    public void Clear()
    {
        _count = 0;
        Screen.Redraw();
    }

    public void Burst(int count)
    {
        // The arrays start empty; setting the style to itself makes the setter allocate them.
        if (_particles.Length == 0)
            Style = _style;
        // A full pool drops the remaining births. A regular burst of 4 over 0 to 360 degrees flies
        // at 0, 90, 180 and 270, so the first direction isn't doubled at 360.
        for (var i = 0; i < count && _count < _particles.Length; i++)
            _particles[_count++] = _style.IsRegular ? Born((float)i / count, i) : Born(Random.Shared.NextSingle(), Random.Shared.Next(_style.Colors.Length));
        Screen.Redraw();
    }

    protected override void OnUpdate()
    {
        if (!IsAlive)
            return;
        var seconds = Hold.DeltaOf(Object);
        if (IsStreaming)
        {
            // Fractions carry over: 30 a second for 0.05 seconds owes 1.5, so one is born and 0.5
            // waits. Births that a full pool refuses are taken off too and don't pile up.
            _owed += _style.Rate * seconds;
            Burst((int)_owed);
            _owed -= (int)_owed;
        }

        // The power makes the loss independent of the frame rate: a Drag of 0.75 leaves 0.25^0.5 =
        // 0.5 of the speed after half a second.
        var drag = MathF.Pow(1 - _style.Drag, seconds);
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last living particle fills the gap. Going backwards, it has already been
                // moved in this update.
                _particles[i] = _particles[--_count];
                continue;
            }
            particle.Velocity = (particle.Velocity + _style.Gravity * seconds) * drag;
            particle.Place += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
        }
        Screen.Redraw();
    }

    protected internal override void Draw(in Brush brush)
    {
        if (_count == 0 || !Matrix3x2.Invert(Transform.ToWorldMatrix, out var toLocal))
            return;

        var image = _style.Sprite.Image(_style.Size.High * brush.PixelScale);
        // The sprite's rim leaves Width - 2 pixels for one unit: in a 64 pixel image, size 6.2
        // gives a scale of 0.1.
        var unit = 1f / (image.Width - 2);
        for (var i = 0; i < _particles.Length; i++)
        {
            // What isn't alive has no size; the arrays keep their length, so that nothing is allocated.
            var scale = i < _count ? _particles[i].Size * MathF.Abs(Shrink(_particles[i])) * unit : 0;
            var (sin, cos) = MathF.SinCos(_particles[i].Turn * MathF.PI / 180);
            var middle = image.Width / 2f;
            var place = _particles[i].Place;
            _sources[i] = new SKRect(0, 0, image.Width, image.Height);
            // The offset subtracts where the turned and scaled middle would land, so the image
            // turns about its middle and that middle lies on the place.
            _places[i] = new SKRotationScaleMatrix(scale * cos, scale * sin,
                place.X - scale * (cos * middle - sin * middle), -place.Y - scale * (sin * middle + cos * middle));
            _colors[i] = i < _count ? (_particles[i].Color * Color).ToSkia(brush.Alpha * Fade(_particles[i])) : default;
        }

        brush.Canvas.Save();
        // World to local, with signs changed because y runs down on the canvas; this cancels the
        // object's own transform.
        brush.Canvas.Concat(new SKMatrix(toLocal.M11, -toLocal.M21, toLocal.M31, -toLocal.M12, toLocal.M22, -toLocal.M32, 0, 0, 1));
        brush.Canvas.DrawAtlas(image, _sources, _places, _colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), Paint);
        brush.Canvas.Restore();
    }

    /// <summary>
    /// An EndSize of -1 reaches 0 at half of life; Draw takes the absolute value, so the particle
    /// then grows again.
    /// </summary>
    float Shrink(in Particle particle) => 1 + (_style.EndSize - 1) * particle.Age / particle.Life;

    float Fade(in Particle particle)
    {
        var share = particle.Age / particle.Life;
        // With FadeFrom 0.6, a share of 0.8 gives 0.2 / 0.4 = 0.5.
        return share <= _style.FadeFrom ? 1 : (1 - share) / (1 - _style.FadeFrom);
    }

    /// <summary>
    /// The way, from 0 to 1, picks the direction within Angle. Life is at least 0.01, so that
    /// Shrink and Fade don't divide by zero.
    /// </summary>
    Particle Born(float way, int color)
    {
        var rect = Transform.Rect;
        var angle = float.Lerp(_style.Angle.Low, _style.Angle.High, way);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new Particle
        {
            Place = Transform.ToWorld(new Vector2(Pick(new Range(rect.Left, rect.Right)), Pick(new Range(rect.Bottom, rect.Top)))),
            Velocity = new Vector2(cos, sin) * Pick(_style.Speed),
            Life = MathF.Max(0.01f, Pick(_style.Life)),
            Size = Pick(_style.Size),
            // Particles turn clockwise, angles of flight anticlockwise.
            Turn = _style.PointsAhead ? -angle : Pick(_style.Turn),
            Spin = Pick(_style.Spin),
            Color = _style.Colors[color % _style.Colors.Length],
        };
    }

    static float Pick(Range range) => range.Low + (range.High - range.Low) * Random.Shared.NextSingle();

    struct Particle
    {
        public Vector2 Place;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
        public float Spin;
        public Color Color;
    }
}
