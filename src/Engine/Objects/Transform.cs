using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>
/// Where an object is and how large: a rectangle tied to its parent's by anchors. Units have y up and the
/// rectangle's origin is its pivot. The world's units are those of the reference screen, from its middle.
/// Where one reads from the right, what stands at the left of a layout that turns is at its right, and only there:
/// whoever places something goes on thinking from the left.
/// </summary>
public sealed class Transform
{
    const float Degree = MathF.PI / 180;

    readonly SceneObject _object;
    Vector2 _anchorMin = new(0.5f);
    Vector2 _anchorMax = new(0.5f);
    Vector2 _pivot = new(0.5f);
    Vector2 _anchoredPosition;
    Vector2 _sizeDelta;
    Vector3 _scale = Vector3.One;
    Vector3 _angles;
    float _depth;
    bool? _turns;

    bool _isStale = true;
    bool _isTurned;
    bool _turnsInside;
    Vector2 _size;
    Vector2 _lastSize = new(float.NaN);
    Vector2 _localPosition;
    Matrix3x2 _toWorld;

    internal Transform(SceneObject owner) => _object = owner;

    public SceneObject Object => _object;

    /// <summary>The point of the parent's rectangle (0 to 1) that the lower left corner follows.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    /// <summary>The point of the parent's rectangle (0 to 1) that the upper right corner follows.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The point of this rectangle (0 to 1) around which it is placed, turned and scaled.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>The pivot's place, measured from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Change(ref _anchoredPosition, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value);
    }

    /// <summary>The lower left corner, measured from the lower anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, measured from the upper anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return _size;
        }
        set => SizeDelta = value - ParentSize * (_anchorMax - _anchorMin);
    }

    /// <summary>The rectangle in the object's own units, with the pivot at zero.</summary>
    public Rect Rect
    {
        get
        {
            Refresh();
            return new Rect(-TurnedPivot * _size, _size);
        }
    }

    /// <summary>Whether what lies inside changes sides where one reads from the right; as around it while nothing is said.</summary>
    public bool? Turns
    {
        get => _turns;
        set
        {
            if (_turns == value)
                return;
            _turns = value;
            MarkChanged();
        }
    }

    /// <summary>Whether what lies inside has changed sides now.</summary>
    public bool IsTurnedInside
    {
        get
        {
            Refresh();
            return _turnsInside && Screen.ReadsFromRight;
        }
    }

    public Vector3 Scale
    {
        get => _scale;
        set => Change(ref _scale, value);
    }

    /// <summary>Rotation in degrees, anticlockwise around z; x and y tip the object out of the screen.</summary>
    public Vector3 Angles
    {
        get => _angles;
        set => Change(ref _angles, value);
    }

    public Quaternion Rotation
    {
        get => Quaternion.CreateFromYawPitchRoll(_angles.Y * Degree, _angles.X * Degree, _angles.Z * Degree);
        set => Angles = ToAngles(value);
    }

    /// <summary>The pivot's place in the parent's units, from the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return new Vector3(_localPosition, _depth);
        }
        set
        {
            Refresh();
            _depth = value.Z;
            var way = new Vector2(value.X, value.Y) - _localPosition;
            AnchoredPosition += _isTurned ? way with { X = -way.X } : way;
        }
    }

    /// <summary>The pivot's place in the world.</summary>
    public Vector3 Position
    {
        get => new(ToWorldMatrix.Translation, _depth);
        set
        {
            var local = _object.Parent?.Transform.ToLocal(new Vector2(value.X, value.Y)) ?? new Vector2(value.X, value.Y);
            LocalPosition = new Vector3(local, value.Z);
        }
    }

    public Matrix3x2 ToWorldMatrix
    {
        get
        {
            Refresh();
            return _toWorld;
        }
    }

    /// <summary>The pivot as it lies on screen.</summary>
    Vector2 TurnedPivot => _isTurned ? _pivot with { X = 1 - _pivot.X } : _pivot;

    Vector2 ParentSize => _object.Parent?.Transform.Size ?? Vector2.Zero;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, ToWorldMatrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(ToWorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    public bool Contains(Vector2 world) => Matrix3x2.Invert(ToWorldMatrix, out var inverse) && Rect.Contains(Vector2.Transform(world, inverse));

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public void WorldCorners(Span<Vector2> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new Vector2(rect.Left, rect.Bottom));
        corners[1] = ToWorld(new Vector2(rect.Left, rect.Top));
        corners[2] = ToWorld(new Vector2(rect.Right, rect.Top));
        corners[3] = ToWorld(new Vector2(rect.Right, rect.Bottom));
    }

    /// <summary>Fills the parent, with a margin on every side.</summary>
    public Transform Fill(float margin = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        SetOffsets(new Vector2(margin), new Vector2(-margin));
        return this;
    }

    /// <summary>Ties the object to one point of its parent (0 to 1), at a distance from it.</summary>
    public Transform Pin(Vector2 anchor, Vector2 position, Vector2 size)
    {
        _anchorMin = _anchorMax = anchor;
        _sizeDelta = size;
        _anchoredPosition = position;
        MarkChanged();
        return this;
    }

    /// <summary>Tells that this object must be measured and drawn again, with all below it.</summary>
    internal void MarkChanged()
    {
        Screen.Redraw();
        MarkStale();
    }

    /// <summary>Whether the size changed since the last call.</summary>
    internal bool TakeResized()
    {
        var size = Size;
        if (size == _lastSize)
            return false;
        _lastSize = size;
        return true;
    }

    internal Matrix3x2 Snapshot() => ToWorldMatrix;

    /// <summary>Puts the object back where it was on screen before its parent changed.</summary>
    internal void Restore(Matrix3x2 world)
    {
        var above = _object.Parent?.Transform.ToWorldMatrix ?? Matrix3x2.Identity;
        if (!Matrix3x2.Invert(above, out var inverse))
            return;
        var local = world * inverse;
        var scaleX = MathF.Sqrt(local.M11 * local.M11 + local.M12 * local.M12);
        if (scaleX > 0 && _angles is { X: 0, Y: 0 })
        {
            _scale = new Vector3(scaleX, local.GetDeterminant() / scaleX, _scale.Z);
            _angles = new Vector3(0, 0, MathF.Atan2(local.M12, local.M11) / Degree);
        }
        LocalPosition = new Vector3(local.Translation, _depth);
        MarkChanged();
    }

    // An object that is stale has only stale objects below it, so the walk ends early.
    void MarkStale()
    {
        if (_isStale)
            return;
        _isStale = true;
        var children = _object.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.MarkStale();
    }

    void Refresh()
    {
        if (!_isStale)
            return;

        var parent = _object.Parent?.Transform;
        parent?.Refresh();
        var parentSize = parent?._size ?? Vector2.Zero;
        var corner = parent == null ? Vector2.Zero : -parent.TurnedPivot * parentSize;
        _size = parentSize * (_anchorMax - _anchorMin) + _sizeDelta;
        var anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
        _localPosition = corner + parentSize * anchor + _anchoredPosition;
        _turnsInside = _turns ?? parent is { _turnsInside: true };
        _isTurned = parent is { _turnsInside: true } && Screen.ReadsFromRight;
        if (_isTurned)
            _localPosition.X = 2 * corner.X + parentSize.X - _localPosition.X;

        var local = LocalMatrix();
        _toWorld = parent == null ? local : local * parent._toWorld;
        _isStale = false;
    }

    Matrix3x2 LocalMatrix()
    {
        if (_angles == Vector3.Zero)
            return new Matrix3x2(_scale.X, 0, 0, _scale.Y, _localPosition.X, _localPosition.Y);

        var right = Vector3.Transform(Vector3.UnitX, Rotation) * _scale.X;
        var up = Vector3.Transform(Vector3.UnitY, Rotation) * _scale.Y;
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, _localPosition.X, _localPosition.Y);
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        _anchoredPosition = min + _sizeDelta * _pivot;
        MarkChanged();
    }

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkChanged();
    }

    static Vector3 ToAngles(Quaternion q)
    {
        var pitch = MathF.Asin(Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1));
        var yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new Vector3(pitch, yaw, roll) / Degree;
    }
}
