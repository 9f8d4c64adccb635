namespace Tervin.Engine;

/// <summary>Fades everything on its object and below, or takes it out of the pointer's reach.</summary>
public sealed class Group : Component
{
    float _alpha = 1;
    bool _isInteractable = true;
    bool _blocksInput = true;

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

    /// <summary>Fades everything as one picture, so that nothing shines through what lies above it. Off, each thing fades by itself, which is faster.</summary>
    public bool FadesAsOne { get; set; } = true;

    /// <summary>Whether controls inside react.</summary>
    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            if (_isInteractable == value)
                return;
            _isInteractable = value;
            Selectable.RefreshAll();
        }
    }

    /// <summary>Whether the pointer meets what is inside, or passes through to what lies behind.</summary>
    public bool BlocksInput
    {
        get => _blocksInput;
        set
        {
            if (_blocksInput == value)
                return;
            _blocksInput = value;
            Screen.Redraw();
        }
    }

    /// <summary>The <see cref="Clock.SeenTime"/> before which no press that begins inside becomes a click. Lists can be swiped, and keys are heard.</summary>
    public double ClicksFrom { get; set; }

    protected override void OnEnabled()
    {
        Screen.Redraw();
        Selectable.RefreshAll();
    }

    protected override void OnDisabled()
    {
        Screen.Redraw();
        Selectable.RefreshAll();
    }
}
