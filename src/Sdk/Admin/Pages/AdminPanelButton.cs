using System.Globalization;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Opens and closes the makers' tool. It lies where it was dragged to; held for a second, it becomes an invisible strip along the
/// upper edge, and back.
/// </summary>
public sealed class AdminPanelButton : Component, IPointerPress, IPointerDrag
{
    const string POSITION_KEY = "QZL.SuperUser.ButtonPosition";
    const float LongPress = 1;
    const float Side = 42;
    const float StripHeight = 14;

    Vector2 _holdingPointDiff;
    Vector2 _startingPoint;

    /// <summary>Where it was left; a smaller window shows it further in.</summary>
    Vector2 _place;
    double _downInitTime;
    bool _invisible;
    bool _isDragging;

    /// <summary>What is seen of the button.</summary>
    public SceneObject Face { get; set; } = null!;

    /// <summary>The place in the parent, from its middle.</summary>
    static Vector2 LoadPosition()
    {
        var parts = Preferences.GetText(POSITION_KEY, "0,0").Split(',');
        return parts.Length == 2 && Read(parts[0]) is { } x && Read(parts[1]) is { } y ? new Vector2(x, y) : Vector2.Zero;

        static float? Read(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;
    }

    static void SavePosition(Vector2 position) =>
        Preferences.Set(POSITION_KEY, string.Create(CultureInfo.InvariantCulture, $"{position.X},{position.Y}"));

    public void OnPointerDown(PointerEvent pointer)
    {
        _downInitTime = Clock.RealTime;
        _startingPoint = Transform.AnchoredPosition;
        _holdingPointDiff = _startingPoint - PlaceOf(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer) => _isDragging = true;

    public void OnDrag(PointerEvent pointer)
    {
        if (_invisible)
            return;
        _place = Inside(PlaceOf(pointer) + _holdingPointDiff);
        StayInside();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!_isDragging && Clock.RealTime - _downInitTime > LongPress)
            Become(invisible: !_invisible);
        else if (_invisible || Vector2.DistanceSquared(Transform.AnchoredPosition, _startingPoint) < 1e-10f)
            Core.UIElements.AdminPanel.Active = !Core.UIElements.AdminPanel.Active;
        _isDragging = false;
        SavePosition(_place);
    }

    protected override void OnCreated()
    {
        Become(invisible: false);
        _place = LoadPosition();
    }

    protected override void OnEnabled()
    {
        Screen.Resized += StayInside;
        StayInside();
    }

    protected override void OnDisabled() => Screen.Resized -= StayInside;

    void Become(bool invisible)
    {
        _invisible = invisible;
        Face.Active = !invisible;
        Transform.AnchorMin = invisible ? Vector2.UnitY : new Vector2(0.5f);
        Transform.AnchorMax = invisible ? Vector2.One : new Vector2(0.5f);
        Transform.Pivot = invisible ? new Vector2(0.5f, 1) : new Vector2(0.5f);
        Transform.SizeDelta = invisible ? new Vector2(0, StripHeight) : new Vector2(Side);
        Transform.AnchoredPosition = _place = Vector2.Zero;
    }

    void StayInside() => Transform.AnchoredPosition = _invisible ? Vector2.Zero : Inside(_place);

    Vector2 Inside(Vector2 position)
    {
        var reach = Vector2.Max((Object.Parent!.Transform.Size - new Vector2(Side)) / 2, Vector2.Zero);
        return Vector2.Clamp(position, -reach, reach);
    }

    Vector2 PlaceOf(PointerEvent pointer) => pointer.In(Object.Parent!.Transform);
}
