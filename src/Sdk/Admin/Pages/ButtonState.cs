namespace Tervin.Quassel.Tools;

public enum ButtonState
{
    Disabled = 0,

    /// <summary>Pressed, but what it stands for has not followed yet.</summary>
    Pending = 1,
    Enabled = 2,
}
