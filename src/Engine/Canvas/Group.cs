namespace Tervin.Engine;

/// <summary>Fades everything on its object and below, or takes it out of the pointer's reach.</summary>
public sealed class Group : Component
{
    float _alpha = 1;

    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha == value)
                return;
            _alpha = value;
            Screen.Redraw();
        }
    }

    /// <summary>Whether controls inside react.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the pointer meets what is inside, or passes through to what lies behind.</summary>
    public bool BlocksInput { get; set; } = true;
}
